/** The menus in which a person chooses a dimension for a table. */
import { page, type StagePage } from '../../../../page';
import {
  type FinishedMenu,
  keysOf,
  labelsOf,
  type MenuEntry,
  type MenuRow,
  SEPARATOR,
  withoutLooseSeparators,
} from '../../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../../common/menus/quickMenu';
import { readablePage } from '../../../common/windows/otherPages';
import { parentPage } from '../../../common/windows/parentPage';
import '../../../common/texts/table';
import { takeSwitchesAsTexts } from '../../../common/values/flags';
import { getAttrName } from '../attributes';
import type { Key } from '../cubes';
import { getDimensionName } from '../dimensionNames';
import { groupOfAttribute, groupOfDimension } from '../groups';
import { type GroupIcons, groupedEntries, withIcon } from './groupedEntries';

declare module '../../../../page' {
  interface PageState {
    /** The table whose menu is being made shows periods: these make no columns then. */
    bHaveColWithPeriodTable: boolean;
  }
}
page.bHaveColWithPeriodTable ??= false;
takeSwitchesAsTexts('bHaveColWithPeriodTable');

/** The labels of a menu that has this one as its only submenu, which is also how a larger menu takes it over. */
type MenuWithLabels = [noTitle: 0, labels: MenuLabels];

/** What the chosen dimension is for. Any other number offers a choice without a purpose. */
export const ADD = 0;
export const ADD_PIVOT = 1;
export const EXCHANGE = 2;

interface Icons extends GroupIcons {
  /** The same for all, or one for each. */
  dimension: string | ((key: Key) => string);
}
const NO_ICONS: Icons = { dimension: '', group: '', hierarchyGroup: '', hierarchy: '' };
const NEW_ICONS = {
  dimension: 'dimension_wd.png',
  group: 'dimindicator.png',
  hierarchyGroup: 'dimindicator.png',
  hierarchy: 'dimindicator.png',
} satisfies Icons;
const OLD_ICONS: Icons = {
  dimension: 'dimensionred.gif',
  group: 'dimensiontriple.gif',
  hierarchyGroup: 'dimensionhierarchy.gif',
  hierarchy: 'dimensiontriple.gif',
};

/**
 * Makes a menu of the given dimensions, under their groups. The first of the given keys becomes the keys of the menu.
 * A first key that is no dimension leaves them as they are: below -100 it stands for closing an open row.
 */
export function getMenuDescToolBar(
  keys: (Key | MenuKeys)[],
  cube: Key,
  kind: Key,
  pivots: number,
  isChronological = false,
): MenuWithLabels {
  const purpose = Number(kind);
  return listDimensions(keys, cube, purpose, purpose === ADD_PIVOT ? rowsForPivots(pivots, isChronological) : []);
}

function listDimensions(keys: (Key | MenuKeys)[], cube: Key, purpose: number, pivotRows: MenuRow[]): MenuWithLabels {
  const title = titleFor(purpose);
  const first = Number(keys[0]);
  if (!(first > 0)) return [0, first < -100 ? [title, page.ML[236]] : [title]];
  const dimensions = keys.filter((key) => typeof key !== 'object');
  const entries = [...pivotRows, ...dimensionsByGroup(dimensions, cube, purpose, iconsFor(purpose))];
  keys[0] = keysOf(entries);
  return [0, labelsOf(title, entries)];
}

/** Dimensions under their groups, without those that the cube lacks. */
export function dimensionsByGroup(
  dimensions: readonly Key[],
  cube: Key,
  purpose = EXCHANGE,
  icons = NO_ICONS,
): MenuEntry[] {
  const groups = new Map<string, MenuRow[]>();
  for (const key of dimensions) {
    const icon = typeof icons.dimension === 'string' ? icons.dimension : icons.dimension(key);
    const label = withIcon(getDimensionName(key, cube), icon);
    addRow(groups, groupOfDimension(key, cube), { label, key: keyFor(purpose, key) });
  }
  return groupedEntries(groups, icons);
}

interface PivotTerms {
  isChronological?: boolean;
  /** Dates can't split the values, whatever the page says of the table. */
  withoutDates?: boolean;
}

/** What can make columns, as a submenu. A table that has all dimensions can still lose a pivot, or be split by dates. */
export function pivotMenu(
  dimensions: readonly Key[],
  cube: Key,
  pivots: number,
  title: string,
  { isChronological = false, withoutDates = false }: PivotTerms = {},
): FinishedMenu {
  const pivotRows = rowsForPivots(pivots, isChronological, withoutDates);
  const keys: (Key | MenuKeys)[] = [...dimensions];
  if (keys.length === 0) {
    const entries = withoutLooseSeparators(pivotRows);
    return { labels: labelsOf(title, entries), keys: keysOf(entries) };
  }
  const [, [, ...labels]] = listDimensions(keys, cube, ADD_PIVOT, pivotRows);
  return { labels: [title, ...labels], keys: typeof keys[0] === 'object' ? keys[0] : [] };
}

/** The same for the dimensions and indicator attributes that `getOrderAtts` gives. */
export function getMenuDescAtts(keys: (string | MenuKeys)[], cube: Key): MenuWithLabels {
  const groups = new Map<string, MenuRow[]>();
  for (const typedKey of keys) {
    if (typeof typedKey !== 'string') continue;
    const key = Number(typedKey.slice(1));
    if (typedKey.startsWith('D')) {
      const label = withIcon(getDimensionName(key, cube), NEW_ICONS.dimension);
      addRow(groups, groupOfDimension(key, cube), { label, key: keyFor(ADD, key) });
    } else {
      addRow(groups, groupOfAttribute(key), { label: withIcon(getAttrName(key), 'metric_wd.png'), key });
    }
  }
  const entries = groupedEntries(groups, NEW_ICONS);
  keys[0] = keysOf(entries);
  return [0, labelsOf(titleFor(ADD), entries)];
}

/** Nothing is offered that has no group, not even an empty one: the catalogue lacks it. */
function addRow(groups: Map<string, MenuRow[]>, group: string | undefined, row: MenuRow): void {
  if (group === undefined) return;
  const rows = groups.get(group);
  if (rows) rows.push(row);
  else groups.set(group, [row]);
}

function titleFor(purpose: number): string {
  if (purpose === ADD) return page.ML[39];
  if (purpose === ADD_PIVOT) return page.ML[38];
  return purpose === EXCHANGE ? page.ML[40] : page.ML[121];
}

function keyFor(purpose: number, dimension: Key): string | number {
  if (purpose === ADD) return `DIM,${dimension}`;
  return purpose === ADD_PIVOT ? `PIV,${dimension}` : Number(dimension);
}

function iconsFor(purpose: number): Icons {
  if (purpose === EXCHANGE) return NO_ICONS;
  return isSinglePageAnalysis() ? NEW_ICONS : OLD_ICONS;
}

/** What can be done with the dimensions that make columns already. */
function rowsForPivots(pivots: number, isChronological: boolean, withoutDates = false): MenuRow[] {
  const rows: MenuRow[] = [];
  // The caller puts the text after the mark in its place, ticked when the column shows its subtotal.
  if (isChronological && pivots > 1) rows.push({ label: `_XWSReplaceML_${page.ML[353]}`, key: 'DPS,' }, SEPARATOR);
  if (pivots > 0) rows.push({ label: page.ML[42], key: 'DPD,' }, SEPARATOR);
  if (withoutDates || hasColumnWithPeriod()) return rows;
  const label = isSinglePageAnalysis() ? withIcon(page.ML[685], NEW_ICONS.dimension) : page.ML[685];
  return [...rows, { label, key: 'PDD,' }, SEPARATOR];
}

function isSinglePageAnalysis(): boolean {
  return Boolean((window as unknown as StagePage).bNewEas);
}

/** Of the table that the menu is for: on this page, or in the frame of the analysis. */
function hasColumnWithPeriod(): boolean {
  const analysis = Reflect.get(parentPage() ?? {}, 'framebody') as Window | undefined;
  return [window as unknown as StagePage, readablePage(analysis)].some(
    (owner) => owner?.bHaveColWithPeriodTable || owner?.bHaveColWithPeriod || owner?.bNFTPeriodInTable,
  );
}
