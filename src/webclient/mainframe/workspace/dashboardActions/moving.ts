/** Moves the selected dashboard into another group. Where its name is taken there, people give it another one. */
import { isSet } from '../../../common/values/flags';
import '../../../common/pageContext';
import { fieldWithId } from '../../../common/elements';
import type { Key } from '../../../data/catalogue/cubes';
import { getRenameDash, linesOf, proposedName } from '../../../menus/dashboards/copyQuestions';
import { type CatalogueReply, takeCatalogue } from '../catalogueReply';
import { removeItem, selectedStage, stageGroup, stageOfItem } from '../stageGroup';
import { requestAboutStage, setBusy } from '../stageRequests';

interface MoveReply extends CatalogueReply {
  error?: boolean;
  /** What people read, or the name that is taken. */
  errmsg?: string;
  /** For whom: "User::7". */
  errinfo?: string;
  gpo_dash_key?: Key;
  /** What is no longer in the group that shows. */
  itemDataView?: string;
}

const NAME_TAKEN = 'RENAME_DASH:';

/** Whom the dashboard is for, and its next group. The dialog about the name gives them back in a list of its own. */
type Target = readonly [info: string, group: Key];

/** What is on its way: a double click asks for it twice, and would find its own name taken. */
let underWay: readonly unknown[] = [];
const endMove = () => {
  underWay = [];
};

/** What the open question about a name is for. Before it came, people may have selected another one. */
let unnamed: string | undefined;

export function moveDash(user: Key, group: Key, name?: string | null): void {
  const item = selectedStage();
  if (item !== undefined) move(item, user, group, name);
}

function move(item: string, user: Key, group: Key, name?: string | null): void {
  const asked = [stageGroup().objListDataViewStages, item, String(group), name];
  if (asked.every((value, at) => value === underWay[at])) return;
  underWay = asked;
  const fields = {
    moveDash: '',
    dash_name: name ?? '',
    gpo_dash_key: String(group),
    dash_key: stageOfItem(item),
    BftUser: String(user),
    itemDataView: item,
    ckid: fieldWithId('ckid')?.value ?? '',
  };
  const handler = (reply: MoveReply) => retrieveMoveDash(reply, item);
  const handlerName = 'retrieveMoveDash';
  void requestAboutStage({ name: 'moveDash', address: 'move_dash.php', handler, handlerName, fields, failed: endMove });
}

export function retrieveMoveDash(reply: MoveReply, item = selectedStage()): void {
  const { errmsg = '', errinfo = '', gpo_dash_key = '', itemDataView } = reply;
  const hasFailed = isSet(reply.error);
  setBusy(false);
  endMove();
  if (hasFailed && errmsg.startsWith(NAME_TAKEN)) {
    unnamed = item;
    const name = proposedName(errmsg.slice(NAME_TAKEN.length));
    getRenameDash(name, [errinfo, gpo_dash_key] as const, true, retrieveRenameMoveDash);
    return;
  }
  if (hasFailed) {
    alert(errmsg);
    return;
  }
  if (itemDataView) {
    removeItem(itemDataView);
    takeCatalogue(reply);
  }
  stageGroup().editCancel?.();
}

export function retrieveRenameMoveDash(answer: string | undefined, kept: Target | readonly [Target]): void {
  const [info, group] = kept.flat() as unknown as Target;
  const [name] = linesOf(answer);
  const item = unnamed ?? selectedStage();
  unnamed = undefined;
  if (name?.trim() && item !== undefined) move(item, info.replace('User::', ''), group, name.trim());
}
