/** The analyses that the explorer offers, by their keys there. */
import { amount, cost, product, region, target, units } from '../../business/cube';
import { commanded } from '../../dashboards/tableCommands';
import type { PageRequest } from '../../server/request';
import { analyses, named } from '../analysesAndReports';
import { defined } from './asked';
import { askedKey, type SavedAnalysis, savedBy } from './saving';
import { SINGLE_PAGE } from './singlePage';

/** The page carries out by itself what it can, as if it had filled the table from data. */
export const FILLED_IN_PAGE = 'filled';

/** A new column, as the dialog for formulas answers. */
const MARGIN = ['0', '1', 'Margin', '{(2) Amount} - {(3) Cost}', '#,##0', '0'].join('_XWSep_');

const definitions: Partial<Record<number, () => string>> = {
  21: () => defined([region], [amount, units, target]),
  22: () => commanded(defined([product], [amount, cost]), 'CalcCol', MARGIN),
  23: () => defined([region], [amount, units]),
  24: () => defined([product], [units, amount]),
};
const layouts: Partial<Record<number, string>> = { 23: SINGLE_PAGE, 24: FILLED_IN_PAGE };

export function savedAnalysis(request: PageRequest): Pick<SavedAnalysis, 'name' | 'definition' | 'layout'> | undefined {
  const key = askedKey(request);
  const own = savedBy(request).find((each) => each.key === key);
  if (own) return own;
  const definition = definitions[key]?.();
  const name = named(analyses, request).find((each) => each.key === key)?.name ?? '';
  if (!definition) return undefined;
  return { name, definition, layout: layouts[key] ?? '' };
}
