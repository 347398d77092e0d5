/** Moves the analysis to another period: from the menu of its periods, or from the calendar. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { choice, type MenuEntry, openMenu, SEPARATOR } from '../../common/menus/entries';
import '../../common/menus/settings';
import { sameKey } from '../../common/values/sameKey';
import { getMultLanFrase } from '../../common/values/translatedNames';
import '../../common/texts/table';
import '../../data/catalogue/periods';
import { popCalendar } from '../../filters/calendar/openCalendar';
import { frameSet } from '../page/frameSet';
import { PERIOD_COLOUR } from '../page/singlePageLayout';
import '../page/sharedValues';
import { EASParams } from '../requests/sameWindow';
import { shownDates } from './shownDates';

const ALL_PERIODS = -99;

/** Periods side by side, by their keys. */
const SEVERAL = [
  [5, 9, 4],
  [5, 2],
  [5, 4],
];

/** The press was on the toolbar, which begins above the tree: the menu opens below it, on this page. */
export function ChangePeriod(press?: MouseEvent | null): void {
  const around = frameSet();
  const treeWidth = (around?.bXShowTree && around.nTreeWidth) || 0;
  const entries = page.IsReport ? periodsOfReport() : periodsOfCube();
  page.jovrelMenuLeftMinus = -treeWidth;
  try {
    openMenu(
      press,
      entries,
      setChangePeriod,
      (press?.clientX ?? 0) < treeWidth ? 0 : undefined,
      page.IsReport ? scrollY : 0,
    );
  } finally {
    page.jovrelMenuLeftMinus = 0;
  }
}

function periodsOfCube(): MenuEntry[] {
  const keys = page.aPeriodKeys[page.nCube] ?? [];
  const names = page.aPeriodDescs[page.nCube] ?? [];
  const nameOf = new Map(keys.map((key, place) => [Number(key), names[place] ?? '']));
  const single = keys.flatMap((key, place) => (sameKey(key, ALL_PERIODS) ? [] : choice(key, names[place] ?? '')));
  if (Number(page.nCubeType) !== 0) single.push(choice(ALL_PERIODS, page.ML[431]));
  if (!page.bNewEas || keys.length === 0) return single;
  const several = SEVERAL.map((parts) =>
    choice(`FM_${parts.join()}`, parts.flatMap((key) => nameOf.get(key) ?? []).join(' - ')),
  );
  return [...single, SEPARATOR, { title: page.ML.multiple, entries: several }];
}

function periodsOfReport(): MenuEntry[] {
  const names = [...page.gaPeriodDescs.map(getMultLanFrase), page.ML[431]];
  return [...page.gaPeriodKeys, ALL_PERIODS].map((key, place) =>
    choice(key, names[place] ?? '', sameKey(key, page.sTBPeriod_Key)),
  );
}

export function setChangePeriod(key: unknown): void {
  EASParams('setChangePeriod', String(key));
}

export function Calendar(press: MouseEvent): void {
  popCalendar(press, setDataDate, shownDates()?.start, 500, page.IsReport ? scrollY : 0);
}

export function setDataDate(date: string): void {
  EASParams('ChangeDate', date);
}

/** Controls for a period name their field, too; an analysis has one period. */
export function SetDataDate(date: string, _field?: string): void {
  setDataDate(date);
}

/** A date beside a list follows what is chosen there. */
export function setInputDate(list: { value: string }, id: string): void {
  const date = GetElementWithId(id);
  if (date) date.textContent = list.value;
}

/** The bar of the period takes its colour from the control. */
export function updateVQFParamDate(colour: string): void {
  GetElementWithId('paramDate_1')?.setAttribute(PERIOD_COLOUR, colour);
}
