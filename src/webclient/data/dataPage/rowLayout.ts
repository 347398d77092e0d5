import { page } from '../../../page';
import type { Key } from '../catalogue/cubes';
import { JovrelResult } from '../resultSet/result';
import { AVERAGE, type SourceResult } from './sharedValues';

/** Where the cells of a data page's rows stand: period, dimensions, indicators, weight, compound values. */
export interface RowLayout {
  /** The dimension columns, in order. */
  dimensions: readonly Key[];
  firstDimension: number;
  firstIndicator: number;
  /** How much a row counts in weighted averages. There is such a cell when an indicator is one, and else -1 here. */
  weight: number;
  firstCompound: number;
}

/** A value that a component asks for. */
export interface RequestedValue {
  /** Its column in the page's rows. */
  position: number;
  /** Where rows start with their period: the date that counts. Empty for all. */
  date: string;
}

/** The rows to work with: those for just the dimensions of the combination, "1_2", when the page has such. */
export function rowsFor(combination: string): SourceResult | undefined {
  return page.aDimsComb.length > 0 ? combinedRows(combination) : page.oResult;
}

export function layoutFor(combination: string): RowLayout {
  const combined = page.aDimsComb.length > 0 && combinedRows(combination) !== undefined;
  const dimensions = combined ? combination.split('_').filter(Boolean) : page.aDims;
  const firstDimension = Number(page.bTendencia) + Number(page.bComparative);
  const firstIndicator = firstDimension + dimensions.length;
  const behindIndicators = firstIndicator + page.aIndKeys.length;
  const isWeighted = page.aIndKeys.some(
    (key, indicator) => key !== '' && Number(page.aIndTypes[indicator]) === AVERAGE,
  );
  const weight = isWeighted ? behindIndicators : -1;
  return { dimensions, firstDimension, firstIndicator, weight, firstCompound: behindIndicators + Number(isWeighted) };
}

/** Rows of a trend, or of a comparison of periods, start with their period. */
export function hasPeriods(): boolean {
  return Boolean(page.bTendencia || page.bComparative);
}

function combinedRows(combination: string): SourceResult | undefined {
  const rows: unknown = Reflect.get(page.oResult, combination);
  return rows instanceof JovrelResult ? rows : undefined;
}
