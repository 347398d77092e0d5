/** Builds a data page for tests, through the functions that the server's page calls. */
import { page } from '../../../page';
import type { KpiPart } from '../resultSet/cell';
import { JovrelResult, oJovrelDataRows } from '../resultSet/result';
import { AddDCtoRow } from './building';
import type { SourceResult } from './sharedValues';

interface ValueCell {
  value: number | null;
  targets?: (number | null)[];
  parts?: KpiPart[];
  alarmed?: string;
}

/** "1 North" is the member with key 1 and description North; a number is a value, null an empty one. */
export type TestCell = string | number | null | ValueCell;

/** Settings that aren't given are those of a page with two dimensions and two plain indicators. */
export function fillDataPage(rows: readonly (readonly TestCell[])[], settings: Partial<typeof page> = {}): void {
  Object.assign(page, {
    aDataF: [],
    aDims: ['1', '2'],
    aDimsComb: [],
    aIndKeys: ['11', '12'],
    aIndKeysIndex: undefined,
    aIndFormats: ['#,##0', '#,##0.00'],
    aIndTypes: [],
    aIndFormulas: [],
    aIndAlarms: [],
    aCompFormulas: [],
    nOperand: -1,
    bTendencia: 0,
    bComparative: 0,
    bCaseInsensitive: false,
    ...settings,
  });
  page.oResult = resultOf(rows);
}

export function resultOf(rows: readonly (readonly TestCell[])[]): SourceResult {
  const positions = new Map(page.aDataF.map((text, position) => [text, position]));
  const result = new JovrelResult<number | null>();
  for (const cells of rows) {
    const row = new oJovrelDataRows<number | null>();
    row._construct();
    for (const cell of cells) addCell(row, cell);
    result._Add(row);
  }
  return result;

  function addCell(row: oJovrelDataRows<number | null>, cell: TestCell): void {
    if (typeof cell === 'string') {
      const [key = '', description = ''] = cell.split(/ (.*)/);
      const at = positionOf(key);
      AddDCtoRow(row, 1, at, at, positionOf(description), [], 0, false, false, ...lookOf(''), [], []);
    } else {
      const {
        value,
        targets = [],
        parts = [],
        alarmed = '',
      } = cell !== null && typeof cell === 'object' ? cell : { value: cell };
      AddDCtoRow(row, 0, 0, 0, 0, [], value ?? 0, value === null, false, ...lookOf(alarmed), parts, targets);
    }
  }

  function lookOf(alarmed: string) {
    const colour = positionOf('FFFFFF');
    return [alarmed !== '', alarmed, colour, colour, false, false, false, positionOf('Arial'), ''] as const;
  }

  function positionOf(text: string): number {
    const position = positions.get(text) ?? page.aDataF.push(text) - 1;
    positions.set(text, position);
    return position;
  }
}
