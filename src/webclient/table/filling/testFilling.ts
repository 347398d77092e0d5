/** Tables that are fed by a data frame, for tests. */
import { page } from '../../../page';
import { declareCell, forgetCells } from '../../cells/testCells';
import { answerRequest } from '../../data/dataPage/testFrame';
import type { fillDataPage } from '../../data/dataPage/testPage';
import { getDimFName } from '../../data/filterText/dimensions';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf } from '../model/table/columns';
import { tableOf } from '../model/testTable';

/** Columns as in `tableOf`, of cube 3; the rows and the settings are those of `fillDataPage`. */
export function fedTable(
  columns: readonly Partial<cJovrelTableColumn>[],
  ...data: Parameters<typeof fillDataPage>
): cJovrelTable {
  forgetCells();
  Object.assign(parent, { getDimFName }); // the stage around the data
  const table = Object.assign(tableOf(...columns), { EscId: 'TD1', nCubeKey: 3 });
  table.aColsIdsOriginal = [...table.aCoslIDs];
  for (const id of table.aCoslIDs) declareCell(`TD1Col${id}`).compID = 'TD1';
  answerRequest('TD1', ...data);
  return table;
}

const REGIONS = 50;
const VALUES = 10;

/**
 * Gives a table that it fills anew each time: regions with their products, each with its values. Two dimensions and ten
 * indicators are twelve columns.
 */
export function longTable(products: number): () => cJovrelTable {
  const rows = Array.from({ length: products }, (_, product) => [
    `${product % REGIONS} Region ${product % REGIONS}`,
    `${product} Product ${product}`,
    ...Array.from({ length: VALUES }, (_, value) => product * value + 0.25),
  ]);
  const indicators = Array.from({ length: VALUES }, (_, value) => String(11 + value));
  const settings = { aIndKeys: indicators, aIndFormats: indicators.map(() => '#,##0.00') };
  const dimensions = [1, 2].map((nKey) => ({ nType: NFT_Dimension, nKey }));
  const columns = [...dimensions, ...indicators.map((key) => ({ nType: NFT_Indicator, nKey: Number(key) }))];
  const table = fedTable(columns, rows, settings);
  const { oResult, aDataF } = page;
  return () => {
    Object.assign(page, { ...settings, oResult, aDataF }); // all tables of a test share its page
    table._setcellsoffline();
    return table;
  };
}

/** The yardstick for a table's speed: its texts as one piece of markup, put on the page. */
export function plainMarkup({ Table }: cJovrelTable): () => void {
  const cells = Table.cells.map(({ Col }) => Col.map(({ Text }) => Text));
  const place = document.createElement('div');
  document.body.append(place);
  return () => {
    const rows = cells.map((texts) => `<tr>${texts.map((text) => `<td>${text}</td>`).join('')}</tr>`);
    place.innerHTML = `<table>${rows.join('')}</table>`;
    place.getBoundingClientRect();
  };
}

/** What the visible rows and columns show. */
export function shownRows(table: cJovrelTable): string[] {
  const columns = columnsOf(table).filter((column) => column._Visible());
  return table.Table.cells
    .slice(table.nFirstDataRow)
    .flatMap((row) => (row.bVisible ? columns.map(({ nColumn }) => row.Col[nColumn]?.Text).join(' | ') : []));
}
