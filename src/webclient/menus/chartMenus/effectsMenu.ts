/** The menu with which a chart on a dashboard gets other series, axes and lines. */
import { page } from '../../../page';
import { changeChartOfMenu } from '../../chart/requests/changeOfMenu';
import { GetElementWithId } from '../../common/elements';
import { choice, type MenuEntry } from '../../common/menus/entries';
import '../../common/texts/table';
import { aimAt } from '../../stage/tableCommands/target';
import { ChartMenu } from './chartChoices';
import './chartOfMenu';
import { type ChartSettings, readChartSettings } from './chartSettings';
import { changeOf, changeOfKind, ownKind } from './effectChanges';
import { axisMenus, type GridLines, gridEntries, seriesMenus } from './effectsEntries';
import { openAboveToolbar } from './openAboveToolbar';

/** Of the chart whose menu was opened last. */
let settings = readChartSettings('');

const DRAGGING = {
  zoomXY: { word: 'ZoomXY', mode: '101', name: 'Zoom XY' },
  multiSelect: { word: 'MultiSelect', mode: '102', name: 'MultiSelect' },
} as const;

export function ShowChartMenuOfEAS(event: MouseEvent, text: string, chartId: string): void {
  aimAt(chartId);
  page.ChartTableID = chartId.replace(/_CHART$/, '');
  settings = readChartSettings(text);
  const isMoving = GetElementWithId(`CHART_${page.TDId}`)?.style.visibility === 'hidden';
  openAboveToolbar(event, isMoving ? [choice('animateStop', page.ML[443])] : entriesFor(chartId), ChartMenuOfEAS);
}

function entriesFor(chartId: string): MenuEntry[] {
  const { 241: grid, 250: series, 251: axis, 339: effects, 415: colours } = page.ML;
  const dragging = Object.entries(DRAGGING).map(([key, { mode, name }]) => choice(key, name, settings.zoom === mode));
  return [
    { title: series, entries: seriesMenus(settings) },
    { title: axis, entries: axisMenus(settings) },
    { title: grid, entries: gridEntries(linesOf(settings)) },
    ...(chartId.startsWith('DTD') ? dragging : []),
    choice('efectos', effects),
    choice('chartColors', colours),
  ];
}

/** A line without colour is none. */
function linesOf({ grid }: ChartSettings): GridLines {
  const [kind, lying = -1, , upright = -1] = grid.split(',').map(Number);
  if (kind === 3 && lying > -1 && upright > -1) return 'GBoth';
  if (kind === 1 && lying > -1) return 'GHor';
  return kind === 2 && upright > -1 ? 'GVer' : 'GNone';
}

export function ChartMenuOfEAS(key: string): void {
  if (key in DRAGGING) {
    setProperties(DRAGGING[key as keyof typeof DRAGGING].word, key);
    return;
  }
  const change = changeOf(key, settings, gallery());
  if (change) setProperties(change.word, change.value);
  else ChartMenu(key); // the wizard, or the end of an animation
}

/** Draws a series, counted from 0, as another kind. */
export function ChartMenuForGalley(series: number | string, kind: string): void {
  const { word, value } = changeOfKind(Number(series), kind, settings.series, gallery());
  setProperties(word, value);
}

/** What a series is drawn as. */
export function getGalleryFor(series: number | string): string {
  return ownKind(settings.series[Number(series)]?.kind ?? '', gallery());
}

function gallery() {
  const isWhole = settings.series.some(({ kind }) => !/bar|gantt|area|line/.test(kind));
  return { isWhole, isStacked: settings.kind.includes('Stack') };
}

/** Changes something about the chart whose menu is open. */
export function setProperties(property: string, value = ''): void {
  changeChartOfMenu(`CHART${property}EffectsMenuScs`, value);
}
