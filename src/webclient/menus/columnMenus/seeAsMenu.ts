/**
 * The part of a column's menu that tells what its values can be seen as: in the column itself, and in a copy beside it.
 * An analysis and the phone app offer copies only.
 */
import { page } from '../../../page';
import { choice, keysOf, labelsOf, type MenuEntry } from '../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../common/menus/quickMenu';
import { isInPhoneApp } from '../../common/pageContext';
import { isAnalysis } from '../../common/pageKind';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import { getAlarmName } from '../../data/alarmProperties';
import { type ColumnFunction, columnFunctions } from '../../data/catalogue/columnFunctions';
import type { Key } from '../../data/catalogue/cubes';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { pictureOf } from '../../data/catalogue/functionPictures';
import { isSet } from '../../data/stageState/tableSettings';
import '../../stage/lifeCycle/thisStage';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import '../menuTarget';

type FunctionColumn = Pick<cJovrelTableColumn, 'nMask' | 'nType' | 'nKey' | 'nVariationType' | 'nTypeVar'>;

const NEED_AN_INDICATOR = ['11', '13', '18', '20', '202', '568'];
const TOO_LARGE_FOR_THE_APP = ['12', '13', '17', '18', '19', '20', '568'];
/** Of these, menus offer the first level under the name of the group. */
const LEVELS = ['128', '132', '133'];
const RANKING = '825';
const KPI_PARTS = ['28', '29', '30', '31', '32'];

/**
 * For pages that make such a menu themselves: puts the submenus at a place of its keys and labels. The function is the
 * one that the column has, of a variation with its base and form: "11,999,2".
 */
export function getSeeDupMenu(
  keys: MenuKeys[number][],
  labels: MenuLabels[number][],
  place: number,
  shown: Key,
  type: number,
  indicator: Key = -1,
): void {
  const [nMask = 0, nVariationType = 0, nTypeVar = 0] = String(shown).split(',').map(Number);
  const menus = functionMenus({ nMask, nVariationType, nTypeVar, nType: Number(type), nKey: Number(indicator) });
  const [, ...texts] = labelsOf('', menus);
  for (const [index, menuKeys] of keysOf(menus).entries()) {
    keys[place + index] = menuKeys;
    labels[place + index + 1] = texts[index] ?? '';
  }
}

export function functionMenus(column: FunctionColumn): MenuEntry[] {
  const offered = columnFunctions.filter(({ key }) => isOffered(key, column));
  const copies = offered.flatMap((each) => entriesFor(each, 'DUP,', column));
  if (column.nType === codes.NFT_Indicator && !isSet(page.bNFTPeriod) && !isSet(page.bPivoteDates))
    copies.push(comparedPeriods());
  const duplicateAs = { title: withIcon(page.ML[124], 'duplicateas.gif'), entries: copies };
  if (isInPhoneApp() || isAnalysis()) return [duplicateAs];
  const own = offered.flatMap((each) => entriesFor(each, 'SEE,', column));
  return [{ title: withIcon(page.ML[1095], 'seeas.gif'), entries: own }, duplicateAs];
}

function isOffered(key: string, { nType }: FunctionColumn): boolean {
  if (nType !== codes.NFT_Indicator && NEED_AN_INDICATOR.includes(key)) return false;
  if (nType === codes.NFT_Calculated && key === '37') return false;
  return !(isInPhoneApp() && TOO_LARGE_FOR_THE_APP.includes(key));
}

/** None for a group without members. */
function entriesFor(offered: ColumnFunction, prefix: 'SEE,' | 'DUP,', column: FunctionColumn): MenuEntry[] {
  const { key, image, members } = offered;
  const isOwn = prefix === 'SEE,';
  const name = key === '0' && !isOwn ? page.ML[127] : textOf(offered);
  const isCurrent = (each: string) => isOwn && each === currentFunction(column);
  if (!members) {
    const picture = isOwn && KPI_PARTS.includes(key) ? image : pictureOf(image, !isOwn);
    return [choice(prefix + key, withIcon(name, picture), isCurrent(key))];
  }
  if (LEVELS.includes(key) && members !== 'alarms') {
    const picture = pictureOf(isInPhoneApp() ? `FirstLevel${image}` : image, !isOwn);
    const isTicked = members.some((level) => isCurrent(level.key));
    return [choice(`${prefix}${members[0]?.key}`, withIcon(name, picture), isTicked)];
  }
  const title = withIcon(name, key === RANKING ? pictureOf(image, false) : image);
  if (members !== 'alarms') return [{ title, entries: members.flatMap((each) => entriesFor(each, prefix, column)) }];
  const alarms = isAnalysis() ? alarmEntries(prefix + key, column) : [];
  return alarms.length > 0 ? [{ title, entries: alarms }] : [];
}

/** Its key in the catalogue. */
export function currentFunction({
  nMask,
  nVariationType,
  nTypeVar,
}: Pick<FunctionColumn, 'nMask' | 'nVariationType' | 'nTypeVar'>): string {
  if (nMask !== codes.NFM_Comparative) return String(nMask);
  return [nMask, nVariationType, ...(nTypeVar ? [nTypeVar] : [])].join(',');
}

function alarmEntries(prefix: string, { nKey }: FunctionColumn): MenuEntry[] {
  return Object.values(parentPage()?.aInds?.[nKey]?.a_alarms ?? []).flatMap(({ alarm_key }) => {
    const name = getAlarmName(alarm_key);
    const image = page.aProperties?.[alarm_key]?.[9];
    if (name === undefined) return [];
    return choice(`${prefix},${alarm_key}`, image ? withIcon(name, `../${page.repository}/${image}`) : name);
  });
}

function comparedPeriods(): MenuEntry {
  const { ML } = page;
  const names = [ML[132], ML[1093], ML[347], ML[1094]];
  const pictures = ['AcumPeriod', 'PrevPeriod', 'PrevYear', 'AcumPeriodPrevYear'];
  const entries = names.map((name, place) =>
    choice(`CMP,${place}`, withIcon(name, `CompPeriods-${pictures[place]}.gif`)),
  );
  return { title: withIcon(ML[344], 'periodosperson.gif'), entries };
}

function textOf({ text }: ColumnFunction): string {
  return page.ML[text] ?? '';
}
