/** Each change sends the whole list of guests. The requests go one after the other, so that the last list is the one that holds. */
import { page } from '../../../../page';
import type { PickList } from '../../../../surroundings/ui/pickList';
import { logFailure } from '../../../common/log';
import '../../../common/texts/table';
import { stageNumber } from '../designedStage';
import { requestAboutStage, setBusy } from '../stageRequests';

export type GuestKind = 'publish_users' | 'publish_rol';

interface GuestsReply {
  /** The server could not save the list. */
  error?: boolean;
}

let former: Promise<void> = Promise.resolve();

/** `invited`: the list of those who are. Other kinds of update have none. */
export function doUpdateProcessRequest(typeupdate: GuestKind | string, invited?: Pick<PickList, 'ids'>): void {
  const isAboutGuests = typeupdate === 'publish_users' || typeupdate === 'publish_rol';
  const fields = {
    clafilter: String(isAboutGuests ? stageNumber() : 0),
    keysupdate: isAboutGuests ? (invited?.ids().join('|') ?? '') : '',
    typeupdate,
  };
  setBusy(true);
  former = former
    .then(() =>
      requestAboutStage({
        ...{ name: 'doUpdateProcessRequest', address: 'processUpdateRequest.php', fields },
        ...{ handler: retrievePURequest, handlerName: 'retrievePURequest' },
      }),
    )
    .catch((error) => logFailure('doUpdateProcessRequest', error));
}

export function retrievePURequest({ error }: GuestsReply): void {
  setBusy(false);
  if (error) alert(page.ML[142]);
}
