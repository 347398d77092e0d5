/**
 * How the dialogs for tables, columns and rows open, and where their answers go. On a dashboard they are about the table
 * whose menu opened last, on the page of an analysis about its only one.
 */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { type DialogAnswer, openWindowDialog } from '../../common/dialogs/opening';
import { fieldWithId } from '../../common/elements';
import { GetPath, getckIdparam } from '../../common/requests/addresses';
import '../../common/menus/settings';
import { isAnalysis, isDesigning } from '../../common/pageKind';
import { isPosting } from '../../common/requests/framePosts';
import { GetTargetName } from '../../stage/posts/updateFrame';
import { aimAt, targetTable } from '../../stage/tableCommands/target';
import { LOADED } from '../../table/model/arrival';
import type { cJovrelTable } from '../../table/model/table';
import { clickedTable } from '../clickedTable';
import { type MenuTarget, menuTarget } from '../menuTarget';

/** What a dialog is about. */
interface Subject extends MenuTarget {
  /** The table that commands go to: whoever opens a dialog aims at it before. */
  commandedId: string;
}

/** Any number of values, which come back with the answer. */
type Continuation = readonly unknown[];

export interface Dialog<Kept extends Continuation, Answer> {
  address: string;
  size: readonly [width: number, height: number];
  /** The page finds each of these by its place. */
  given: readonly unknown[];
  kept: Kept;
  onAnswer: (answer: Answer, kept: Kept) => void;
  onCancel?: (kept: Kept) => void;
}

/** Kept beside what goes along with a dialog: until it answers, another menu may have opened. */
const subjects = new WeakMap<Continuation, Subject>();

/** A page that still loads has no menus, and no dialogs. */
export function isLoading(): boolean {
  return page.bLoading === 0 || page.bLoading === false;
}

export function openDialog<Kept extends Continuation, Answer>(dialog: Dialog<Kept, Answer>): void {
  const { address, size, given, kept, onCancel } = dialog;
  rememberSubject(kept);
  // Which kind of answer a page gives is between it and the caller.
  const onAnswer = dialog.onAnswer as (answer: DialogAnswer, kept: Kept) => void;
  openWindowDialog(withCheckId(address), given, kept, ...size, onAnswer, onCancel);
}

export function rememberSubject(kept: Continuation): void {
  subjects.set(kept, currentSubject());
}

export function subjectOf(kept: Continuation): Subject {
  return subjects.get(kept) ?? currentSubject();
}

function currentSubject(): Subject {
  return { ...menuTarget(), commandedId: targetTable() };
}

/** The dialog's page in the client's own folder. */
export function clientPage(name: string): string {
  return GetPath() + name;
}

/** The server asks for it with each page; a page without a sign-in has none. */
function withCheckId(address: string): string {
  return fieldWithId('ckid') ? address + getckIdparam(address.includes('?') ? '&' : '?') : address;
}

export function holdsData(table: cJovrelTable | undefined): table is cJovrelTable {
  return table?.nDataFromGJD === LOADED;
}

/** The next command is for the table that the dialog was about. */
export function aimAgain(kept: Continuation): void {
  const { commandedId } = subjectOf(kept);
  if (commandedId) aimAt(commandedId);
}

/** A command to the table that the dialog was about. */
export function sendCommand(kept: Continuation, word: string, value: string): void {
  aimAgain(kept);
  call(window, { EASParams: [word, value] });
}

/**
 * A table that has its data carries the command out at once, or hands it on itself; otherwise the server does, which
 * always does so with a design. While an answer is under way that may bring the table anew, the command follows it there.
 */
export function changeTable(kept: Continuation, table: cJovrelTable | undefined, word: string, value: string): void {
  if (holdsData(table) && !isDesigning() && !mayComeAnew()) carryOut(kept, table, word, value);
  else sendCommand(kept, word, value);
}

/** Whether an answer is under way that may bring a dashboard's tables anew, without what was changed meanwhile. */
export function mayComeAnew(): boolean {
  return !isAnalysis() && isPosting(GetTargetName());
}

export function carryOut(kept: Continuation, table: cJovrelTable, word: string, value: string): void {
  aimAgain(kept);
  table._easdrop(word, value);
}

/** The panel beside an analysis shows what has changed. */
export function renewPropertiesPanel(): void {
  call(window, { showEasPropsLayout: ['', '', '', true] });
}

/** On a dashboard the one with this id. */
export function tableOf({ tableId }: Pick<MenuTarget, 'tableId'>): cJovrelTable | undefined {
  return clickedTable(tableId);
}
