/** The step that asks for the period, and for its date. */
import { page } from '../../../page';
import { setFieldValue, textOf } from '../../common/elements';
import '../../common/menus/settings';
import { isSet } from '../../common/values/flags';
import { getMultLanFrase } from '../../common/values/translatedNames';
import { getCubeType } from '../../data/catalogue/cubeList';
import '../../data/catalogue/cubes';
import type { Key } from '../../data/catalogue/cubes';
import { positionOf } from '../../data/catalogue/keyedLists';
import { getCatPeriodDesc } from '../../data/catalogue/periods';
import { ALL_PERIODS } from '../../data/clickedValue';
import { formatDate } from '../../data/periods/periodValue';
import '../../data/periods/settings';
import { showPopMenu } from '../../filters/dateFields/choiceMenu';
import {
  answer,
  chosen,
  chosenBefore,
  chosenInList,
  field,
  fitStep,
  guardBackspace,
  isFor,
  label,
  nameWindow,
  PERIOD_CONTROL,
  withPartOfBar,
} from './step';

declare module '../../../page' {
  interface PageState {
    /** The cube whose periods are offered. */
    nCubeKeyEAS: Key;
  }
}
page.nCubeKeyEAS ??= -1;
Object.assign(page, { bOnlyOne: false, bShowOnlyCalendar: false, CalendarLeft1: 0, CalendarTop: 0 });

const RELATIVE = /ActRel|Actual/;

export function Start(cube: Key, period: Key): void {
  const { ML } = page;
  page.nCubeKeyEAS = cube;
  Object.assign(page, { sActual: ML[71], sActRel: ML[72], sCal: ML[84], sVal: ML[73] });
  nameWindow();
  label({ lbModule: ML[89], lbStep: withPartOfBar(ML[176]), lbComent: ML[175], lbPeriod: ML[83] });
  label({ botBack: ML[174], botOK: ML[171], botCancel: ML[70], okButton: ML[69], cancelButton: ML[70] });
  offerPeriods(cube, period);
  fitStep({ window: 300, dialog: 235, buttonsInApp: 250 });
  field('Period')?.focus();
  GetFormatSelected();
  guardBackspace();
  page.bLoading = 1; // menus open from now on
}

function offerPeriods(cube: Key, chosenPeriod: Key): void {
  const keys = page.aPeriodKeys[cube];
  const list = field('Period');
  if (!keys || !(list instanceof HTMLSelectElement)) return;
  const offer = (key: Key, name: string) => {
    const isChosen = String(key) === String(chosenPeriod);
    list.add(new Option(name, String(key), isChosen, isChosen));
  };
  for (const [at, key] of keys.entries()) offer(key, getMultLanFrase(page.aPeriodDescs[cube]?.[at] ?? ''));
  if (!isFor(PERIOD_CONTROL) && getCubeType(cube) !== 0) offer(ALL_PERIODS, page.ML[431]);
}

/** Shows the date as the chosen period writes it. */
export function GetFormatSelected(): void {
  const period = chosen('Period');
  page.sTBPeriod_CatVar = false;
  if (period !== '') {
    page.sTBPeriod_Key = period;
    if (period === String(ALL_PERIODS)) page.theFormat = 'yyyy-mm-dd';
    else takeFormat(period);
  }
  const date = textOf('realDate1');
  const hasRange = page.sTBPeriod_CatVar && !RELATIVE.test(date);
  setFieldValue('Date1', hasRange ? getCatPeriodDesc(date, page.regexp) : formatDate(date));
}

function takeFormat(period: string): void {
  const { aPeriodKeys, aPeriodFormats, aPeriodCatVars, nCubeKeyEAS: cube } = page;
  const at = positionOf(period, aPeriodKeys[cube]);
  page.theFormat = aPeriodFormats[cube]?.[at] ?? page.theFormat;
  page.sTBPeriod_CatVar = Boolean(Number(aPeriodCatVars[cube]?.[at]));
}

/** Before the page's own form is posted (true), or to end the step. */
export function OnNext(submit: unknown): void {
  const date = textOf('realDate1');
  const value = RELATIVE.test(date) ? date : date.replace(/^(\d{4})(\d\d)(\d\d).*$/, '$1-$2-$3');
  const written = field('paramDate_1');
  if (written) written.value = value;
  if (isSet(submit)) return;
  const before = chosenBefore('Cube', 'sReportType', 'bShowBtBack');
  answer(3, { ...before, Period: chosenInList('Period'), paramDate_1: value });
}

export function OnPrevious(): void {
  answer(1, chosenBefore('Cube', 'sReportType', 'bShowBtBack'));
}

/** What a calendar calls with the day. */
export function SetDate(value: string, id: string): void {
  const element = document.getElementById(id);
  if (element instanceof HTMLInputElement) element.value = value;
  else if (element) element.textContent = value;
}

/** The calendar opens where the menu did. */
export function showPopMenuEAS(_index: number, press: MouseEvent): void {
  page.CalendarLeft1 = press.clientX;
  page.CalendarTop = press.clientY;
  showPopMenu(1, press);
}

export { getCubeType };
