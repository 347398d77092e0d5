/** Opens tables as a dashboard does, and reads their figures where people see them: in the table, its chart and its CSV. */
import { vi } from 'vitest';
import { formatNumber } from '../../common/masks/formatNumber';
import { columnExtraFields } from '../../table/definition/extraFields';
import { columnJoint, writeFields } from '../../table/definition/fields';
import { fedTable } from '../../table/filling/testFilling';
import type { cJovrelTable } from '../../table/model/table';
import { columnsOf } from '../../table/model/table/columns';
import { readSeriesData } from '../data/seriesData';
import { chartPacketOf } from '../data/tablePacket';
import { getChartDefault } from '../definition/defaults';

/** What the server says of a column, beside what is saved of it. */
export type Sent = Parameters<typeof writeFields<typeof columnExtraFields>>[2];

type Fed = Parameters<typeof fedTable>;

/** A table of a dashboard, fed as in `fedTable`; each column comes with what the server says of it. */
export function openTable(
  columns: readonly (Fed[0][number] & { sent?: Sent })[],
  look: Partial<cJovrelTable>,
  ...data: [Fed[1], Fed[2]?]
): cJovrelTable {
  const table = fedTable(
    columns.map(({ sent: _, ...column }) => column),
    ...data,
  );
  Object.assign(table, { bShowTotal: true, sTotalTitle: 'All', GraphMD: chartOfAllRows() }, look);
  const sent = columns.map((column, place) => {
    return `${writeFields(columnExtraFields, columnJoint, { nColumn: place, ...column.sent }, place + 1)}#ColMD#`;
  });
  Reflect.set(window, 'sEASMoreInfoTD1', `#0.00%${'|'.repeat(15)}0#TabMD#${sent.join('')}#ColsMD##RowsMD##PivsColsMD#`);
  reopen(table);
  return table;
}

/** Saves the table, and opens the dashboard again. */
export function reopen(table: cJovrelTable): void {
  table._restoreFromMD();
  table._setcellsoffline();
  table._refresh();
  table._paintTable();
}

/** The default chart, with subtotals and the total among its points. */
function chartOfAllRows(): string {
  const [position = '', definition = ''] = getChartDefault().split('|POS|');
  const [effects = '', rest = ''] = definition.split('|EFFECTS|');
  return `${position}|POS|${Object.assign(effects.split(','), { 8: '1', 9: '1', 28: '1' }).join()}|EFFECTS|${rest}`;
}

/** The figures in the rows of the table, and in front of them what names the row. */
export function inTable(table: cJovrelTable): string[][] {
  const columns = columnsOf(table).filter((column) => column._Visible());
  const names = columns.filter((column) => column._IsDimensionDesc());
  const values = columns.filter((column) => !column._IsDimensionDesc());
  return table.Table.cells.slice(table.nFirstDataRow).flatMap(({ bVisible, Col }) => {
    const textOf = ({ nColumn }: { nColumn: number }) => Col[nColumn]?.Text ?? '';
    return bVisible ? [[names.map(textOf).filter(Boolean).join(' '), ...values.map(textOf)]] : [];
  });
}

/** The same figures as the values of the chart's points say them, row by row. */
export function inChart(table: cJovrelTable): string[][] {
  const { srcChartData } = chartPacketOf(table);
  const series = srcChartData === '' ? [] : readSeriesData(String(srcChartData));
  return (series[0]?.dataValues ?? []).map((_, point) =>
    series.map(({ dataValues, dataFormat }) => formatNumber(dataValues[point] ?? '', dataFormat[point] ?? '')),
  );
}

/** And as they stand in the file for spreadsheets. */
export async function inFile(table: cJovrelTable): Promise<string[][]> {
  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => {});
  const create = vi.spyOn(URL, 'createObjectURL').mockReturnValue('');
  table._ExportCSV();
  const [file] = create.mock.lastCall ?? [];
  click.mockRestore();
  create.mockRestore();
  const [, ...lines] = (await (file as Blob).text()).trimEnd().split('\n');
  return lines.map((line) => line.split(',').filter((field) => !field.startsWith('=')));
}
