import { type Dimension, type Indicator, sales } from '../../business/cube';
import { nameOf } from '../../business/periods';
import { call, Finished, globals, html, lines, script } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import {
  type ColumnExtra,
  type ColumnSettings,
  changedDefinition,
  type TableSettings,
  tableDefinition,
  tableExtra,
} from '../tableDefinition';
import type { View } from '../view';
import { cellToFill } from './cellToFill';

const DIMENSION = 4;
const INDICATOR = 1;

interface TableDescription extends Box {
  number: number;
  dimensions: readonly Dimension[];
  indicators: readonly Indicator[];
  settings?: TableSettings;
}

interface Column {
  id: number;
  dimension?: Dimension;
  indicator?: Indicator;
}

/** A table of members and numbers, which the client fills and paints from the data that its columns ask for. */
export function table(description: TableDescription): Component {
  const id = `TD${description.number}`;
  const columns: Column[] = [
    ...description.dimensions.map((dimension) => ({ dimension })),
    ...description.indicators.map((indicator) => ({ indicator })),
  ].map((column, index) => ({ id: index + 1, ...column }));

  const definition = (view: View) => currentDefinition(view, id, description, columns);
  const extra = (view: View) => globals({ [`sEASMoreInfo${id}`]: extraInformation(view, description, columns) });
  const cells = (view: View) =>
    columns.flatMap(({ id: column, indicator }) =>
      indicator ? cellToFill(view, { id: `${id}Col${column}`, indicator, rows: description.dimensions }) : [],
    );

  return {
    id,
    showsData: true,
    declare: (view) =>
      lines([
        script`aMetaTD[${id}] = Object.assign([], ${metadata(view, description, columns)});`,
        extra(view),
        script`function ${new Finished(`hDD${id}`)}() {}`,
        ...cells(view),
      ]),
    // The client puts the table's style sheet behind the first of these, so they stand directly in the body.
    markup: (view) => html`
<div id="${id}" hidden>2,${sales.key},${definition(view)}</div><span id="${id}_Filter" hidden>${view.filter}</span>
<div id="D${id}" style="${styleOf(description)};overflow:auto"></div>`,
    inputs: (view) => ({
      [`${id}Option`]: '',
      [`${id}Value`]: '',
      [`${id}_${view.dashboard.key}`]: '',
      [`${id}Solo_${view.dashboard.key}`]: definition(view),
    }),
    refill: (view) =>
      lines([
        call('UpdateValue', `${id}Solo_${view.dashboard.key}`, definition(view)),
        call('UpdateHtml', `${id}_Filter`, html`${view.filter}`.text),
        extra(view),
        call('initializeJovrelTable', id),
        ...cells(view),
      ]),
  };
}

/** The definition that the page sent back, or the first one; both for the period and filters of this view. */
function currentDefinition(view: View, id: string, description: TableDescription, columns: readonly Column[]): string {
  const { date, period, filter, levels, dashboard, form } = view;
  const chosen: TableSettings = { nPeriodKey: period.key, oFI: date, oFF: date, sFilter: filter, sLevels: levels };
  const posted = form.get(`${id}Solo_${dashboard.key}`);
  if (posted?.includes('#TabMD#')) return changedDefinition(posted, chosen);

  const { left, top, width, height, settings } = description;
  return tableDefinition(
    {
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
      bFreezeDims: false,
      ...settings,
      ...chosen,
    },
    columns.map(columnSettings),
  );
}

/** A mask on a dimension would turn its keys into dates, so only indicators have one. */
function columnSettings({ id, dimension, indicator }: Column): ColumnSettings {
  if (indicator)
    return { nId: id, nType: INDICATOR, nKey: indicator.key, sName: indicator.name, sFormat: indicator.format };
  return { nId: id, nType: DIMENSION, nKey: dimension?.key, sName: dimension?.name };
}

function extraInformation({ period, date, language }: View, { top }: Box, columns: readonly Column[]): string {
  const periodTitle = nameOf(period, language.texts);
  const dates = { dFechaIni: date, dFechaFin: date };
  const columnExtra = ({ indicator }: Column, nColumn: number): ColumnExtra => ({
    ...dates,
    periodTitle,
    nColumn,
    nGroup: 1,
    TempPK: period.key,
    TempFI: date,
    TempFF: date,
    TempAllPeriods: date,
    indicatorName: indicator?.name,
    indicatorFormat: indicator?.format,
    indicatorCubeKey: indicator && sales.key,
    sFormat: indicator?.format,
  });
  return tableExtra(
    { ...dates, periodTitle, sPerFormat: 'mmm yyyy', nTop: top, bEditionMode: false },
    new Map(columns.map((column, index) => [column.id, columnExtra(column, index)])),
  );
}

/** Numbered places that the menus and dialogs of a table read. */
function metadata({ period }: View, { dimensions, indicators }: TableDescription, columns: readonly Column[]) {
  return {
    2: 0, // row subtotals
    37: columns.map(({ id }) => id),
    38: period.key,
    39: 'mmm yyyy',
    43: 0, // pivots
    44: sales.key,
    48: 0, // period column
    55: dimensions.map(({ key }) => key).join(),
    56: dimensions.length,
    57: indicators.length,
  };
}
