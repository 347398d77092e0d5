/** Moves elements sideways when the tab object switches, and back. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import '../../data/stageState/movedByTabs';
import { tableWithId } from '../../table/model/tablesOfPage';

declare module '../../../page' {
  interface PageState {
    /** Components move at once instead of sliding. */
    bSyncStage: boolean;
    /** How many elements are sliding. */
    countTabObs: number;
  }
}
page.bSyncStage ??= false;
page.countTabObs ??= 0;
takeSwitchesAsTexts('bSyncStage');

const SLIDING_TIME = 400;

/** Moves what carries the positions of these elements, each once: parts of a component may stand in one block. */
export function moveElements(ids: readonly string[]): void {
  const places = new Map<HTMLElement, number>();
  for (const id of ids) {
    const carrier = carrierOf(id);
    if (carrier && !places.has(carrier)) places.set(carrier, leftOf(carrier) ?? definedLeft(id));
  }
  for (const [element, left] of places) moveFrom(element, left);
}

export function moveElementFilter(id: string): void {
  moveElements([id]);
}

/** Moves an element from where it stands by its own style, and others to the same place. */
export function moveElement(element: HTMLElement, companions: Iterable<HTMLElement> = []): void {
  moveFrom(element, leftOf(element), companions);
}

/** Without a known place nothing moves. */
function moveFrom(element: HTMLElement, left = Number.NaN, companions: Iterable<HTMLElement> = []): void {
  if (Number.isNaN(left)) return;
  const distance = Number(page.nTabObjMove);
  const target = page.bTabObjs ? left - distance : left + distance;
  for (const each of [element, ...companions]) slide(each, left, target);
}

function slide(element: HTMLElement, from: number, to: number): void {
  element.style.left = `${to}px`;
  if (page.bSyncStage) return;
  page.countTabObs++;
  const animation = element.animate({ left: [`${from}px`, `${to}px`] }, { duration: SLIDING_TIME, easing: 'ease' });
  const end = () => page.countTabObs--;
  animation.addEventListener('finish', end);
  animation.addEventListener('cancel', end);
}

/** The element itself or the nearest around it that can stand somewhere. An animated image moves with its box. */
function carrierOf(id: string): HTMLElement | null | undefined {
  const kinds = ['div', 'font', 'iframe'];
  if (!id.includes('GIF')) kinds.push('img');
  if (/^PG[BI]/.test(id)) kinds.push('table');
  return GetElementWithId(id)?.closest<HTMLElement>(kinds.join());
}

function leftOf({ style }: HTMLElement): number | undefined {
  const left = Number.parseInt(style.left, 10);
  return Number.isNaN(left) ? undefined : left;
}

/** A chart that is not drawn yet: its definition begins with its place. */
function definedLeft(id: string): number {
  const [, tableId = ''] = /^D(.+?)_CHART/.exec(id) ?? [];
  return Number.parseInt(tableWithId(tableId)?.GraphMD ?? '', 10);
}
