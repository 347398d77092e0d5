/** The dimensions that a value or a row can be drilled into, as the menus offer them, and what stands above them. */

import { page } from '../../../page';
import { choice, keysOf, labelsOf, type MenuEntry, SEPARATOR } from '../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../common/menus/quickMenu';
import { isInApp, isInPhoneApp } from '../../common/pageContext';
import { isAnalysis } from '../../common/pageKind';
import { isSet } from '../../common/values/flags';
import '../../common/texts/table';
import type { Key } from '../../data/catalogue/cubes';
import { dimensionsByGroup } from '../../data/catalogue/dimensionMenus/dimensionMenu';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { getOrderDims, getOrderDimsOld, SUGGESTION } from '../../data/catalogue/dimensionMenus/ordering';
import '../../stage/lifeCycle/inheritedValues';
import { analysisTable, hasRanges, tableWithId } from '../../table/model/tablesOfPage';
import '../clickState';
import '../rights';
import { getMDLevels, isInAggregation } from './levels';

/** Keys below it close an open row. */
const CLOSING = -100;

/** Keys, the first list of them for this menu. */
export type DrillKeys = [offered: (Key | MenuKeys)[], ...others: unknown[]];

/** The labels with their title stand behind a 0; alone where the phone app offers nothing but dimensions. */
export type DrillLabels = [noTitle: 0, labels: MenuLabels] | MenuLabels;

/** The labels for the first list of keys, which is put into the same groups. */
export function getMenuDesc(lists: DrillKeys, cube: Key, onlyDimensions = false, hasOptions = false): DrillLabels {
  const offered = lists[0].filter((key) => typeof key !== 'object');
  const options = hasOptions && Number(offered[0]) > 0 ? [...trendEntry(), ...rangesEntry()] : [];
  const entries = [...options, ...entriesFor(offered, cube)];
  const [, ...labels] = labelsOf('', entries);
  lists[0] = [...keysOf(entries)] as DrillKeys[0];
  if (onlyDimensions && isInPhoneApp()) return [0, ...labels];
  return [0, [withIcon(page.ML[121], 'dimension.gif'), ...labels]];
}

/** For the menus of rows, by group and name. */
export function drillEntries(offered: readonly Key[], cube: Key): MenuEntry[] {
  page.bDimsFilterAdded = false;
  return entriesFor(getOrderDims([offered], cube)[0], cube);
}

function entriesFor(offered: readonly Key[], cube: Key): MenuEntry[] {
  const keys = page.bDimsFilterAdded ? getOrderDimsOld([offered], cube)[0] : offered;
  const first = Number(keys[0] ?? 0);
  page.bHaveSuggest = keys.some((key) => Number(key) === SUGGESTION);
  if (first < CLOSING) return [choice(first, page.ML[236])];
  if (first <= 0) return [];
  const suggestion = page.bHaveSuggest ? [choice(SUGGESTION, withIcon(page.ML[556], 'dimensionblue.gif'))] : [];
  const levels = getMDLevels(page.EASMD);
  const picture = (key: Key) => (isInAggregation(cube, [...levels, key]) ? 'dimensionyellow.gif' : 'dimensionred.gif');
  return [...suggestion, ...dimensionsByGroup(keys, cube, undefined, { ...PICTURES, dimension: picture })];
}

const PICTURES = {
  group: 'dimensiontriple.gif',
  hierarchyGroup: 'dimensionhierarchy.gif',
  hierarchy: 'dimensiontriple.gif',
};

function trendEntry(): MenuEntry[] {
  const isOffered = page.bAddTrendDD && isSet(page.bSeg_NFPlantillas);
  return isOffered ? [choice('T1', withIcon(page.ML[202], 'templates.gif')), SEPARATOR] : [];
}

/** Values of a table can be put into ranges. */
function rangesEntry(): MenuEntry[] {
  const table = isAnalysis() ? analysisTable() : tableWithId(page.IdTD);
  if (!table || table.bIndRows || isInApp()) return [];
  const isRanged = hasRanges(table);
  const opensRows = table.bIndent && table.bDDSameTable && !table.bTDRowInd && table.nPivots === 0;
  return opensRows && !isRanged ? [] : [choice('Ranges', withIcon(page.ML[508], 'ranges.gif'), isRanged), SEPARATOR];
}
