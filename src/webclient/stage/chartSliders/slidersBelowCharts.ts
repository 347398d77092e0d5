/** The sliders of a dashboard: each table that asks for one gets it below its chart. */
import { page } from '../../../page';
import { IsThatVersion } from '../../common/device/browser';
import { GetElementWithId } from '../../common/elements';
import { logFailure } from '../../common/log';
import { isInPhoneApp } from '../../common/pageContext';
import { isReadDashboard } from '../../common/pageKind';
import { sameKey } from '../../common/values/sameKey';
import '../../data/stageState/components';
import { movedByTabs } from '../../data/stageState/movedByTabs';
import { isSet, type TableSetting, tableSetting } from '../../data/stageState/tableSettings';
import { tableWithId } from '../../table/model/tablesOfPage';
import { jovrelSlider, type Stops } from './slider';
import { setDIVTitle } from './sliderLook';

const MONTHS = 4;

/** Of all tables, or of this one, whose chart has just been drawn. */
export function initializeSliders(tableId?: string): void {
  setDIVTitle();
  for (const id of tableId === undefined ? Object.keys(page.aMetaTD) : [tableId]) {
    try {
      if (page.aMetaTD[id]) initializeSlider(id, tableId !== undefined);
    } catch (error) {
      logFailure('initializeSliders', error);
    }
  }
}

function initializeSlider(tableId: string, isDrawn: boolean): void {
  if (isSet(tableSetting(tableId, 'hasPeriodSlider'))) {
    makeSlider(tableId, 'time', periodStops(tableId)).showInChart();
    return;
  }
  const table = isDrawn ? tableWithId(tableId) : undefined;
  const hasSlider = table ? table.nZoomStep > 0 : isSet(tableSetting(tableId, 'hasRowSlider'));
  const block = isDrawn ? page.oSliderRanges[tableId]?.divGraphics : undefined;
  if (block) block.style.visibility = hasSlider ? 'visible' : 'hidden';
  if (hasSlider) makeSlider(tableId, 'zoom', rowStops(tableId)).callBack();
}

/** Takes the place of the table's slider, and what somebody has chosen there: only the chart was drawn again. */
function makeSlider(tableId: string, type: 'time' | 'zoom', { keys, names, start, end }: Stops): jovrelSlider {
  const before = page.oSliderRanges[tableId];
  const isKept = before?.isChosen && before.tableinMemory && before.aValuesK.join() === keys.join();
  const { left, top, width } = getPosSlider(tableId);
  const slider = new jovrelSlider(
    tableId,
    left,
    top,
    width,
    isKept ? before.valIni : start,
    isKept ? before.valFin : end,
    keys,
    names,
    type === 'time',
    periodKeyOf(tableId),
    type === 'zoom' || keepsRows(tableId),
    type,
    type === 'zoom' ? Number(tableSetting(tableId, 'zoomStep') ?? 0) : 0,
    isForTouch(),
  );
  slider.isChosen = isKept ?? false;
  page.oSliderRanges[tableId] = slider;
  followChart(tableId);
  return slider;
}

/** After tables were calculated again: those over periods stand as the table does, those over rows at the first ones. */
export function updateSliders(): void {
  for (const tableId of Object.keys(page.aMetaTD)) {
    const slider = page.oSliderRanges[tableId];
    const hasPeriods = isSet(tableSetting(tableId, 'hasPeriodSlider'));
    if (!slider || !(hasPeriods || isSet(tableSetting(tableId, 'hasRowSlider')))) continue;
    slider.isChosen = false;
    slider.periodKey = periodKeyOf(tableId);
    if (hasPeriods) slider.tableinMemory = keepsRows(tableId);
    slider.setStops(hasPeriods ? periodStops(tableId) : { ...rowStops(tableId), start: 0, end: 0 });
    if (!hasPeriods) slider.callBack();
  }
}

function periodKeyOf(tableId: string): unknown {
  return tableSetting(tableId, 'periodKey') ?? MONTHS;
}

function keepsRows(tableId: string): boolean {
  return isSet(tableSetting(tableId, 'keepsRows'));
}

function periodStops(tableId: string): Stops {
  const all = listsOf(tableId);
  const stops = keepsRows(tableId) ? asRowsStand(tableId, checkSliderDates(tableId, all.keys, all.names)) : all;
  const placeOf = (setting: TableSetting) => placeIn(stops.keys, tableSetting(tableId, setting) ?? '');
  const ends = [placeOf('firstStop'), placeOf('lastStop')];
  return { ...stops, start: Math.min(...ends), end: Math.max(...ends) };
}

/** The slider counts the table's rows, and people may have sorted these. */
function asRowsStand(tableId: string, { keys, names }: Lists): Lists {
  const dates = Object.keys(page.oSliderDatesSaved[tableId] ?? {});
  const stops = keys.map((key, place) => ({ key, name: names[place], row: dates.indexOf(String(key)) }));
  stops.sort((one, other) => one.row - other.row);
  return { keys: stops.map(({ key }) => key), names: stops.map(({ name }) => name) };
}

/** While a dashboard is designed, its first rows show. */
function rowStops(tableId: string): Stops {
  const stops = listsOf(tableId);
  const chosen = isReadDashboard() ? placeIn(stops.keys, tableSetting(tableId, 'chosenStop') ?? 0) : 0;
  return { ...stops, start: chosen, end: chosen };
}

/** The first one for a key that isn't there. */
function placeIn(keys: readonly unknown[], key: unknown): number {
  return Math.max(
    keys.findIndex((each) => sameKey(each, key)),
    0,
  );
}

type Lists = Pick<Stops, 'keys' | 'names'>;

function listsOf(tableId: string): Lists {
  const [keys = [], names = []] = (['stops', 'stopNames'] as const).map(
    (setting) => (tableSetting(tableId, setting) ?? []) as readonly unknown[],
  );
  return { keys, names };
}

/** Only the periods that the table has rows of, where it says so. */
export function checkSliderDates(tableId: string, keys: readonly unknown[], names: readonly unknown[]): Lists {
  const dates = page.oSliderDatesSaved[tableId];
  if (!dates) return { keys, names };
  const isInTable = (_: unknown, place: number) => String(keys[place]) in dates;
  return { keys: keys.filter(isInTable), names: names.filter(isInTable) };
}

/** Phones and tablets have no mouse. */
function isForTouch(): boolean {
  return isInPhoneApp() || IsThatVersion('iPad') || IsThatVersion('iPod');
}

/** Fills in where the slider goes: across the lower edge of the chart, which is so wide and high. */
export function getPosSlider(tableId: string, place = { left: 0, top: 0, width: 0, height: 0 }): typeof place {
  const chart = chartInPage(tableId);
  const [left = 0, top = 0, width = 0, height = 0] = chart
    ? [chart.offsetLeft, chart.offsetTop, chart.offsetWidth, chart.offsetHeight]
    : definedPlace(tableId);
  const moved = chart ? 0 : movedByTabs(`D${tableId}_CHART`);
  return Object.assign(place, { left: left + moved, top: top + height, width, height });
}

function definedPlace(tableId: string): number[] {
  const definition = GetElementWithId(`CHART_${tableId}_MAP_MD`)?.textContent ?? tableWithId(tableId)?.GraphMD ?? '';
  const [place = '', ...others] = definition.split('|POS|');
  return others.length > 0 ? place.split(',').map((text) => Number.parseInt(text, 10) || 0) : [];
}

/** The chart, where its definition leaves its place to the page. */
function chartInPage(tableId: string): HTMLElement | null {
  return definedPlace(tableId)[2] ? null : GetElementWithId(`D${tableId}_CHART`);
}

/** Such a chart may change with the window. */
const sizes = new ResizeObserver((entries) => {
  for (const { target } of entries) {
    const slider = page.oSliderRanges[target.id.replace(/^D|_CHART$/g, '')];
    slider?.moveTo(getPosSlider(slider.elemId));
  }
});

function followChart(tableId: string): void {
  const chart = chartInPage(tableId);
  if (chart) sizes.observe(chart);
}
