import { page, pageWith, type StagePage } from '../../../page';
import type { Key } from '../catalogue/cubes';
import { hasPeriods, layoutFor, type RequestedValue, type RowLayout } from './rowLayout';

/** Something for each column of a component: for a dimension or a period one entry, for an indicator a list. */
export interface ByColumn<Entry> {
  [dimension: `Dim_${string}`]: Entry;
  [period: `Per_${string}`]: Entry;
  [indicator: `Ind_${string}`]: Entry[];
}

export interface ByIndicator<Entry> {
  [indicator: `Ind_${string}`]: Entry[];
}

/** A component's columns by what they show: "Dim_1", "Per_4", "Ind_11". */
export type ColumnKeys = readonly [
  numbers?: ByColumn<number>,
  ids?: ByColumn<Key>,
  /** Where rows start with their period. */
  dates?: ByIndicator<string>,
  /** Of compound columns. */
  formulas?: ByIndicator<string>,
  ...unknown[],
];

export interface ColumnInfo {
  /** 4 dimension, 5 period, 1 indicator, 3 compound. */
  type: 1 | 3 | 4 | 5;
  /** An indicator's display mask. */
  format?: string;
}

/** What a component needs to ask for its rows and to read them. */
export type ComponentColumns = [
  /** The component's numbers of its columns. */
  nColumns: number[],
  /** By number in `aColsInTable`, the position of the column's cell in a row. */
  nColumnsResult: number[],
  aDimsLocal: Key[],
  /** For `getsubData`: the columns to group by. */
  aColsDims: number[],
  /** For each of the component's columns a number that leads to its cell; columns may share one. */
  aColsInTable: number[],
  /** Parallel to `aColsInTable`. */
  aColsInfoTable: ColumnInfo[],
  /** For `getsubData`: the columns with values. */
  aColsInds: number[],
  /** For `getsubData`: how filter texts name the page's columns. */
  aColsDimsFName: (string | null)[],
  /** The component's ids of its columns. */
  nIdColumns: Key[],
  /** For `getsubData`: the date that counts for each value, up to the last that has one. */
  nColumnsFI: string[],
];

interface ShownColumn {
  info: ColumnInfo;
  /** The column of the page that the component's shows, behind the further ones that dates have called for. */
  slot: number;
  /** The cell that feeds the column. */
  cell: number;
  number: number | undefined;
  id: Key | undefined;
}

/** What was found for the component. A row has a cell for each member, then one for each value. */
interface Found {
  columns: ShownColumn[];
  members: number;
  values: RequestedValue[];
  /** How many columns have a cell of their own for a further date of their indicator. */
  furtherDates: number;
}

/**
 * Finds what a component shows among the columns of the page.
 *
 * @param dimensions "1,2"; "-1" is the period, and so is "," where rows start with it
 * @param indicators ",11,12,"; 0 stands for the compound columns, and blank for the first indicator
 */
export function getColsInfoGJD(
  dimensions: string,
  indicators: string,
  keys: ColumnKeys,
  cube: Key,
  combination = '',
): ComponentColumns {
  const layout = layoutFor(combination);
  const asked = dimensions.trim() === '' ? [''] : dimensions.split(',').filter(Boolean);
  const fullNames = asked.length > 0 ? fullNamesOf(layout, cube) : [];
  const isPeriodImplied = hasPeriods() && fullNames.length === 0 && ['', ','].includes(dimensions.trim());
  const positions = asked.map((key) => positionOf(key, layout)).filter((position) => position >= 0);

  const found: Found = { columns: [], members: 0, values: [], furtherDates: 0 };
  for (const position of positions) {
    addMember(found, `Dim_${layout.dimensions[position]}`, keys, layout.firstDimension + position);
  }
  if (asked.includes('-1') || isPeriodImplied) {
    for (const key of Object.keys(keys[0] ?? {})) if (isPeriod(key)) addMember(found, key, keys, 0);
  }
  for (const indicator of askedIndicators(indicators)) addIndicator(found, indicator, keys, layout);
  if (indicators.includes(',0,')) addCompounds(found, keys, layout);

  const { columns, values } = found;
  return [
    columns.flatMap(({ number }) => number ?? []),
    cellsBySlot(columns),
    positions.map((position) => layout.dimensions[position] ?? ''),
    positions.map((position) => layout.firstDimension + position),
    columns.map(({ slot }) => slot),
    columns.map(({ info }) => info),
    values.map(({ position }) => position),
    fullNames,
    columns.flatMap(({ id }) => id ?? []),
    hasPeriods() ? values.slice(0, 1 + values.findLastIndex(({ date }) => date)).map(({ date }) => date) : [],
  ];
}

function cellsBySlot(columns: readonly ShownColumn[]): number[] {
  const cells: number[] = [];
  for (const { slot, cell } of columns) cells[slot] = cell;
  return cells;
}

/** By column of the page's rows, as far as the dimensions go. */
function fullNamesOf({ dimensions, firstDimension }: RowLayout, cube: Key): (string | null)[] {
  const stage = pageWith<StagePage>(parent, 'getDimFName');
  const names = dimensions.map((key) => (key === '' ? null : (stage?.getDimFName(cube, key) ?? null)));
  return dimensions.some((key) => key !== '') ? [...Array<null>(firstDimension).fill(null), ...names] : [];
}

function positionOf(key: string, { dimensions }: RowLayout): number {
  return key === '' ? -1 : dimensions.map(String).indexOf(key);
}

function isPeriod(key: string): key is `Per_${string}` {
  return key.startsWith('Per_');
}

function addMember(
  found: Found,
  key: `Dim_${string}` | `Per_${string}`,
  [numbers, ids]: ColumnKeys,
  slot: number,
): void {
  const info: ColumnInfo = { type: isPeriod(key) ? 5 : 4 };
  found.columns.push({ info, slot, cell: found.members++, number: numbers?.[key], id: ids?.[key] });
}

/** Positions among the page's indicators, in their order. */
function askedIndicators(indicators: string): number[] {
  const positions = [...page.aIndKeys.keys()].filter((position) => page.aIndKeys[position] !== '');
  if (indicators.trim() === '') return positions.slice(0, 1);
  return positions.filter((position) => indicators.includes(`,${page.aIndKeys[position]},`));
}

/** Where rows start with their period, an indicator has a value for each of its dates, in the order of its columns. */
function addIndicator(found: Found, indicator: number, [numbers, ids, dates]: ColumnKeys, layout: RowLayout): void {
  const key = `Ind_${page.aIndKeys[indicator]}` as const;
  const valueDates = hasPeriods() && dates?.[key]?.length ? dates[key] : [''];
  const info: ColumnInfo = { type: 1, format: page.aIndFormats[indicator] ?? '' };
  const first = found.members + found.values.length;
  const position = layout.firstIndicator + indicator;
  for (let column = 0; column < Math.max(1, numbers?.[key]?.length ?? 0); column++) {
    const date = Math.min(column, valueDates.length - 1);
    if (column > 0 && date === column) found.furtherDates++;
    const slot = position + found.furtherDates;
    found.columns.push({ info, slot, cell: first + date, number: numbers?.[key]?.[column], id: ids?.[key]?.[column] });
  }
  found.values.push(...valueDates.map((date) => ({ position, date })));
}

/** Compound columns go by their formulas. Components list theirs as columns of indicator 0. */
function addCompounds(found: Found, [numbers, ids, dates, formulas]: ColumnKeys, layout: RowLayout): void {
  for (const [compound, formula] of page.aCompFormulas.entries()) {
    const column = formula === '' ? -1 : (formulas?.Ind_0?.indexOf(formula) ?? -1);
    if (column < 0) continue;
    const cell = found.members + found.values.length;
    const info: ColumnInfo = { type: 3, format: '' };
    const position = layout.firstCompound + compound;
    const slot = position + found.furtherDates;
    found.columns.push({ info, slot, cell, number: numbers?.Ind_0?.[column], id: ids?.Ind_0?.[column] });
    found.values.push({ position, date: dates?.Ind_0?.[column] ?? '' });
  }
}
