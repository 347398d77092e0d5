import { bench, describe } from 'vitest';
import { page } from '../../../page';
import { NFT_Dimension, NFT_Indicator } from '../model/codes';
import type { cJovrelTable } from '../model/table';
import { fedTable } from './testFilling';

const REGIONS = 50;
const VALUES = 10;

/** Regions with their products, each with its values; two dimensions and ten indicators are twelve columns. */
function tableWith(products: number): () => cJovrelTable {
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

const small = tableWith(2000);
const half = tableWith(25_000);
const large = tableWith(50_000);

// Goal: a tenth of the time that it takes to show the same cells as plain markup.
describe('2,000 rows of 12 columns, with subtotals and total', () => {
  const cells = small().Table.cells.map(({ Col }) => Col.map(({ Text }) => Text));
  const place = document.createElement('div');
  document.body.append(place);

  bench('fill the grid', () => void small());
  bench('show plain markup', () => {
    const rows = cells.map((texts) => `<tr>${texts.map((text) => `<td>${text}</td>`).join('')}</tr>`);
    place.innerHTML = `<table>${rows.join('')}</table>`;
    place.getBoundingClientRect();
  });
});

// Goal: 2.3 times as long for twice the rows.
describe('rows up to the limit', () => {
  bench('25,000 rows', () => void half(), { iterations: 5, time: 0 });
  bench('50,000 rows', () => void large(), { iterations: 5, time: 0 });
});
