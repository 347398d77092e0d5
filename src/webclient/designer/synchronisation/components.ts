/** People choose the components that go together with another one: what a filter reaches, what a button acts on. */
import { type DesignerPage, page } from '../../../page';
import '../../common/texts/table';
import '../../menus/hoverToolbars/toolbar';
import { StgParams } from '../channel/commands';
import { type Continuation, goOn } from '../dialogs/continuation';
import { type Actor, actorOf } from './actor';
import { candidatesFor } from './candidates';
import { openChooser } from './chooser';
import { type Question, questionFor } from './question';
import { ShowList } from './values';

type Kept = readonly [actor: Actor, continuation: Continuation | null, question: Question];

const OF_DASHBOARD = 'editOffline';
/** Buttons that need a table first, and then some of its dimensions or columns. */
const NEXT_LISTS: Readonly<Record<string, number>> = { '21_XWSep_': 21, '24_XWSep_': 24 };

/** The actor is an element, or the type of a component that is being made. */
export function SyncComps(
  component: Element | number | string | null,
  showsBack: boolean,
  continuation: Continuation | null,
  listId?: string,
  mode = 0,
  prefix = '',
  option = 'Components',
): void {
  const actor = actorOf(option === OF_DASHBOARD ? null : component);
  const question = questionFor(actor, { listId: listId ?? actor.id, mode, prefix, option });
  const candidates = candidatesFor(actor, question);
  if (candidates.length === 0 && actor.isNew) {
    if (continuation) goOn(continuation, '');
    return;
  }
  const { current, query, kind, second } = question;
  const more = [false, showsBack, question.option, undefined, kind, second];
  const title = `${page.ML[707]}->${page.ML[577]}`;
  const kept: Kept = [actor, continuation, question];
  openChooser(
    { title, candidates, current, query, more },
    kept,
    dcb_SyncComps_wd_menucomponent,
    nix_SyncComps_wd_menucomponent,
  );
}

export function dcb_SyncComps_wd_menucomponent(answer: string, [actor, continuation, question]: Kept): void {
  const { option, prefix } = question;
  const nextList = NEXT_LISTS[prefix];
  if (nextList && actor.element) {
    ShowList(actor.element, option, nextList, 0, `${prefix}${answer}_XWSep_`);
    return;
  }
  if (!actor.isNew) StgParams(actor.id, option, prefix + answer, 1);
  if (continuation) goOn(continuation, actor.isNew ? prefix + answer : prefix);
}

export function nix_SyncComps_wd_menucomponent([, continuation]: Kept): void {
  if (continuation) goOn(continuation, null);
}

/** Which of its filters the dashboard has without a connection, and how many there can be. */
export function OpenOffLine(chosen: string, count: number): void {
  const { oComponentMenuSet = null } = window as unknown as DesignerPage;
  SyncComps(oComponentMenuSet, false, null, undefined, count, chosen, OF_DASHBOARD);
}
