import { Is_TD } from '../../../src/webclient/table/model/ids';
import { PICTURE_MASKS } from '../../../src/webclient/table/painting/pictureMasks';
import { sales } from '../../business/cube';
import { formatOf } from '../../business/periods';
import { isBrief } from '../../server/brevity';
import { call, Finished, globals, html, lines, script } from '../../server/markup';
import type { ChartDescription } from '../chartLook';
import { columnPlaces, settingPlaces, valuesForDialogs } from '../columnEditing';
import { type Box, type Component, type Place, sizeOf, styleOf } from '../dashboard';
import { isChanged, savedTables, sentTable } from '../savedTables';
import {
  type ColumnSettings,
  changedDefinition,
  columnsIn,
  type RowSettings,
  rowsIn,
  type TableSettings,
  tableIn,
  withoutKnownLooks,
} from '../tableDefinition';
import type { View } from '../view';

interface TableParts {
  /** As the table starts out. */
  definition(view: View): string;
  /** What the view's period and filters make of it. */
  chosen(view: View, columns: readonly ColumnSettings[], table: TableSettings): TableSettings;
  extra(view: View, columns: readonly ColumnSettings[], rows: readonly RowSettings[], table: TableSettings): string;
  /** The cells that bring the data of its columns. */
  cells(view: View, columns: readonly ColumnSettings[], table: TableSettings, rows: readonly RowSettings[]): Finished[];
  /** Numbered places that menus and dialogs read. */
  metadata(view: View, columns: readonly ColumnSettings[]): Readonly<Record<number, unknown>>;
}

/** Where a table stands, and how its chart looks. */
export interface TablePlace extends Box {
  number: number;
  /** So many months have columns of their own. */
  months?: number;
  /** Columns may set the month against so many before it. */
  comparedMonths?: number;
  chart?: ChartDescription;
  /** In the designer, the chart is in a box of its own. */
  chartStandsAlone?: boolean;
  /** For readers: it stands on another slide than the table. */
  chartIsApart?: boolean;
  /** In the designer: the map that draws the table as a view. */
  view?: string;
  /** As somebody has designed it. */
  definition?: string | undefined;
  /** A click on a row filters the other components. */
  filtersOthers?: boolean;
  /** Only the chart shows, … */
  isHidden?: boolean;
  /** … or a view, which has so much room above it. */
  headOfView?: Place & Partial<Box>;
}

/** What the page has of every table: its definition, the cells that bring its data, and an empty block to paint it in. */
export function tableComponent(place: TablePlace, parts: TableParts): Component {
  const id = `TD${place.number}`;
  /** What the person did to the table: the page sends it back, or it was saved. */
  const changed = (view: View) => {
    const name = `${id}_${view.dashboard.key}`;
    const known = sentTable(view.form, name) || savedTables.get(name) || place.definition;
    return known?.includes('#TabMD#')
      ? changedDefinition(known, parts.chosen(view, columnsIn(known), tableIn(known)))
      : '';
  };
  /** Heads may name what their columns are for: months or years, whichever show. */
  const definition = (view: View) => {
    const written = (changed(view) || parts.definition(view)).replace(
      /DATE_BEGIN\((?:mmm )?yyyy\)/g,
      `DATE_BEGIN(${formatOf(view.period)})`,
    );
    return isBrief() ? withoutKnownLooks(written) : written;
  };
  /** What the menu of its chart offers: to restore the original, to restore what was saved, and to save. */
  const savedState = ({ form, dashboard: { key } }: View) =>
    `${savedTables.has(`${id}_${key}`) ? 'Ro' : ''}${isChanged(form, id, key) ? 'RS' : ''}`;
  const chart = place.chartStandsAlone || place.chartIsApart ? undefined : place.chart;
  /** Lead back from what the person did to the table. The field for its menu tells at once that there is something. */
  const waysBack = ({ dashboard, language }: View) => {
    if (dashboard.isInApp) return undefined; // there, nobody changes tables
    const restore = call('TDEAS', `1,${id}_${dashboard.key}`).text;
    const above = (shown: string, at: Place) =>
      html`<div id="${shown}_Restore" class="wayBack" style="${styleOf(at)};display:var(--restore${id}, none)"><button type="button" onclick="${restore}">${language.texts[51]}</button></div>`;
    const head = place.isHidden ? place.headOfView : place;
    return html`<style>:root:has(#${id}Menu[value$="RS"]) { --restore${id}: flex; --above${id}: calc(var(--least) + 8px); }</style>
${head && above(`D${id}`, head)}${chart && above(`D${id}_CHART`, chart)}`;
  };
  /** It takes its room from what it belongs to. */
  const belowWayBack = (at: Box) => {
    const top = sizeOf(at, 'top');
    const height = sizeOf(at, 'height');
    const room = `var(--above${id}, 0px)`;
    return `${styleOf(at)};top:calc(${top} + ${room});height:calc(${height} - ${room})`;
  };
  const extra = (view: View) => {
    if (isBrief() && Is_TD(id)) return undefined; // the others have their periods only here
    const shown = definition(view);
    return globals({ [`sEASMoreInfo${id}`]: parts.extra(view, columnsIn(shown), rowsIn(shown), tableIn(shown)) });
  };
  const metadata = (view: View) => {
    const columns = columnsIn(definition(view));
    const { sRanges, nTCRowHeight, sShowHideCols, nShowHideCons, ...table } = tableIn(definition(view));
    const { oFI, oFF, sPivotDates } = table;
    const periods = { 40: oFF, 41: sPivotDates || oFI }; // where they end, and those that have columns
    const hasDrawing = place.chartStandsAlone || place.view;
    const beside = hasDrawing ? { 86: place.view ?? '', 87: 1, 88: place.isHidden ? 0 : 1 } : {}; // a chart, and the table itself
    const own = { 26: sShowHideCols, 27: nShowHideCons, 29: nTCRowHeight, 32: sRanges, ...periods, ...beside };
    const settings = { ...settingPlaces(definition(view)), ...own };
    const places = { ...parts.metadata(view, columns), ...settings, ...columnPlaces(columns, view.language) };
    return lines([script`aMetaTD[${id}] = Object.assign([], ${places});`, valuesForDialogs(id, definition(view))]);
  };
  const analysis = (view: View) => `2,${sales.key},${definition(view)}`;
  const cells = (view: View) => {
    const shown = definition(view);
    return parts.cells(view, columnsIn(shown), tableIn(shown), rowsIn(shown));
  };
  return {
    id,
    showsData: true,
    ...(place.filtersOthers && { filters: id }),
    months: place.months ? [place.months] : [1, (place.comparedMonths ?? 0) + 1],
    declare: (view) =>
      lines([
        metadata(view),
        script`aDimsKeysOrig[${id}] = ${sales.dimensions.map(({ key }) => key)};`,
        extra(view),
        script`function ${new Finished(`hDD${id}`)}(event, place, value, column) { setTBDragDrop(event, place, value, column, ${id}); }`,
        ...cells(view),
      ]),
    // The client puts the table's style sheet behind the first of these, so they stand directly in the body.
    markup: (view) => html`
${headingsOfPictures(id, columnsIn(definition(view)))}
<div id="${id}" hidden>${analysis(view)}</div><span id="${id}_Filter" hidden>${view.filter}</span>
<div id="D${id}" style="${belowWayBack(place)};overflow:auto${place.isHidden ? ';display:none' : ''}"></div>
${waysBack(view)}${chart && chartPlace(id, belowWayBack(chart))}`,
    inputs: (view) => ({
      ...(place.filtersOthers && { [`${id}_${view.dashboard.key}_Filter`]: '' }),
      [`${id}Option`]: '',
      [`${id}Value`]: '',
      [`${id}Menu`]: savedState(view),
      [`${id}_${view.dashboard.key}`]: changed(view),
      [`${id}Solo_${view.dashboard.key}`]: definition(view),
    }),
    refill: (view) =>
      lines([
        call('UpdateValue', `${id}Solo_${view.dashboard.key}`, definition(view)),
        call('UpdateValue', `${id}_${view.dashboard.key}`, changed(view)),
        call('UpdateValue', `${id}Menu`, savedState(view)),
        call('UpdateHtml', id, html`${analysis(view)}`.text),
        metadata(view),
        call('UpdateHtml', `${id}_Filter`, html`${view.filter}`.text),
        extra(view),
        ...cells(view),
        call('initializeJovrelTable', id),
      ]),
  };
}

/** Where a table's chart is drawn. The component is so many elements around it. */
export function chartPlace(tableId: string, style: string, depth = 0): Finished {
  return html`<div id="D${tableId}_CHART" sGoPar="${depth}" style="${style}"></div>`;
}

/** They stand in the middle, as the pictures do. */
function headingsOfPictures(tableId: string, columns: readonly ColumnSettings[]): Finished | undefined {
  const shown = columns.filter(({ nMask = 0 }) => PICTURE_MASKS.includes(nMask));
  const ids = shown.map(({ nId }) => `#T${tableId}_${nId}#T${tableId}_${nId}`);
  return ids.length > 0
    ? html`<style>${new Finished(ids.join())} { text-align: center !important }</style>`
    : undefined;
}

/** Where the table stands, and what all tables of the sample have in common. */
export function commonSettings(
  { dashboard }: View,
  { left, top, width, height, chart }: Box & Pick<TablePlace, 'chart'>,
): TableSettings {
  return {
    bChart: Boolean(chart),
    nCubeKey: sales.key,
    nLeft: left,
    nTop: top,
    nWidth: width,
    nHeight: height,
    bShowTotal: true,
    sTotalTitle: 'Total',
    bShowRowSubtotal: false,
    bShowGrid: true,
    nStageW: dashboard.width,
    nStageH: dashboard.height,
    nVersion: 4,
  };
}
