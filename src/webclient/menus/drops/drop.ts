/**
 * What it would mean to drop something on a table. Each rule describes it once: people read it while they drag, and it
 * is carried out when they let go.
 */
import { type ExplorerPage, page, pageWith } from '../../../page';
import { call } from '../../common/attempt';
import '../../common/dragging/moving';
import type { PointerMove } from '../../common/dragging/pointer';
import { isAnalysis } from '../../common/pageKind';
import { parentPage } from '../../common/windows/parentPage';
import '../../stage/lifeCycle/thisStage';

export interface Drop {
  /** What the drop does, for people. */
  title?: string | undefined;
  /** What a rule answers who asks before the drop. Let go, it is carried out all the same: the server may know better. */
  refusal?: Refusal | undefined;
  /** Missing where letting go does nothing. */
  carryOut?: ((drop?: PointerMove) => void) | undefined;
  /** What is ticked in the tree is still needed: a dialog may end without an answer. */
  keepsTicks?: boolean;
}

/** 0 while something is over the table, 1 when it is let go. */
export type Phase = number;
const LET_GO = 1;

/** Behind the id of a column stands, after "|", that of its pivot clone. The table's body is 0, the table itself -1. */
export type DropColumn = number | string;

/** The server's pages tell by the answer and the title around them how clear a refusal is. */
interface Refusal {
  answer?: true;
  restoresTitle?: true;
}

export const REFUSED: Refusal = { answer: true, restoresTitle: true };
export const refused: Drop = { refusal: REFUSED };

/** Tells whether the drop is refused, or carries it out. Nothing is told of what can't be dropped at all. */
export function answer(phase: Phase, drop: Drop | undefined): boolean | undefined {
  if (phase === LET_GO) {
    drop?.carryOut?.();
    return undefined;
  }
  if (!drop) return undefined;
  const { refusal, title } = drop;
  if (refusal?.restoresTitle) showTitle(document.title);
  if (refusal) return refusal.answer;
  if (title) showTitle(title);
  return false;
}

/**
 * The rule as the explorer and the server's pages call it: the phase stands in front. They may write it as a text, and
 * the kind of column too, which is the rule's value at `typeAt`.
 */
export function dropTest<Values extends unknown[]>(rule: (...values: Values) => Drop | undefined, typeAt = -1) {
  return (phase: Phase, ...values: Values): boolean | undefined => {
    if (typeAt >= 0) values[typeAt] = Number(values[typeAt]);
    return answer(Number(phase), rule(...values));
  };
}

/** The title of the page around says what a drop would do, and else what this page shows. */
export function showTitle(title: string): void {
  const around = parentPage();
  if (around && !page.bCompServer) around.document.title = title;
}

export function send(word: string, value: string): void {
  call(window, { EASParams: [word, value] });
}

/** The column itself, without the pivot clone on which something was dropped. */
export function sourceId(column: DropColumn): string {
  return String(column).split('|', 1)[0] ?? '';
}

/** Once something was dropped, the tree it came from starts afresh. */
export function UnCheckItems(phase: Phase): void {
  if (phase !== LET_GO || page.bCompServer) return;
  const around = parentPage();
  const untick = around?.GlobalDrag?.dragObject?.untick;
  if (untick) {
    untick();
    return;
  }
  const isAnalysisTree = Boolean(around?.bTree);
  const tree: unknown = Reflect.get(around ?? {}, isAnalysisTree ? 'frametree' : 'treeFrame');
  pageWith<ExplorerPage>(tree as object, 'UnCheck_All')?.UnCheck_All(isAnalysis() ? 0 : 1);
}
