/** Each change sends the whole list of guests. The requests go one after the other, so that the last list is the one that holds. */
import { page } from '../../../../page';
import type { PickList } from '../../../../surroundings/ui/pickList';
import { logFailure } from '../../../common/log';
import { isSet } from '../../../common/values/flags';
import '../../../common/texts/table';
import type { Key } from '../../../data/catalogue/cubes';
import { stageNumber } from '../designedStage';
import { requestAboutStage, setBusy } from '../stageRequests';

declare module '../../../../page' {
  interface PageState {
    /** Who is invited to the open dashboard. The designer's page brings them. */
    aAssocUsers?: Invited;
    aAssocGroups?: Invited;
  }
}

export type GuestKind = 'publish_users' | 'publish_rol';

interface GuestsReply {
  /** The server could not save the list. */
  error?: boolean;
}

/** By their keys. */
export type Invited = Readonly<Record<Key, unknown>>;

const VALUES = { publish_users: 'aAssocUsers', publish_rol: 'aAssocGroups' } as const;

let former: Promise<void> = Promise.resolve();
const underWay = new Map<GuestKind, { stage: number; invited: Invited }>();

/** As people have them, also while a page of the designer that was made before brings others. */
export function invitedTo(kind: GuestKind): Invited | undefined {
  const latest = underWay.get(kind);
  return latest?.stage === stageNumber() ? latest.invited : page[VALUES[kind]];
}

/**
 * `invited`: the list of those who are. Other kinds of update have none. `failed`: it is not saved, and no later list is on
 * its way.
 */
export function doUpdateProcessRequest(
  typeupdate: GuestKind | string,
  invited?: Pick<PickList, 'ids'>,
  failed?: () => void,
): void {
  const kind = typeupdate === 'publish_users' || typeupdate === 'publish_rol' ? typeupdate : undefined;
  const keys = (kind && invited?.ids()) ?? [];
  const latest = { stage: kind ? stageNumber() : 0, invited: Object.fromEntries(keys.map((key) => [key, true])) };
  const fields = { clafilter: String(latest.stage), keysupdate: keys.join('|'), typeupdate };
  const fail = () => {
    if (!kind || underWay.get(kind) !== latest) return;
    underWay.delete(kind);
    if (latest.stage === stageNumber()) failed?.();
  };
  const answered = (reply: GuestsReply) => {
    if (isSet(reply.error)) fail();
    else if (kind && latest.stage === stageNumber()) page[VALUES[kind]] = latest.invited;
    retrievePURequest(reply);
  };
  if (kind) underWay.set(kind, latest);
  setBusy(true);
  former = former
    .then(() =>
      requestAboutStage({
        name: 'doUpdateProcessRequest',
        address: 'processUpdateRequest.php',
        fields,
        handler: answered,
        handlerName: 'retrievePURequest',
        failed: fail,
      }),
    )
    .catch((error) => logFailure('doUpdateProcessRequest', error))
    .finally(() => {
      if (kind && underWay.get(kind) === latest) underWay.delete(kind);
    });
}

export function retrievePURequest({ error }: GuestsReply): void {
  setBusy(false);
  if (isSet(error)) alert(page.ML[142]);
}
