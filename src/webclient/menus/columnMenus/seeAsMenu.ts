/**
 * The part of a column's menu that tells what its values can be seen as: in the column itself, and in a copy beside it.
 * An analysis and the phone app offer copies only.
 */
import { page } from '../../../page';
import { choice, type MenuEntry } from '../../common/menus/entries';
import { isAnalysis } from '../../common/pageKind';
import { parentPage } from '../../common/parentPage';
import { isInPhoneApp } from '../../common/session';
import '../../common/texts/table';
import { getAlarmName } from '../../data/alarmProperties';
import { type ColumnFunction, columnFunctions } from '../../data/catalogue/columnFunctions';
import '../../stage/lifeCycle/thisStage';
import * as codes from '../../table/model/codes';
import type { cJovrelTableColumn } from '../../table/model/column';
import '../menuTarget';

type FunctionColumn = Pick<cJovrelTableColumn, 'nMask' | 'nType' | 'nKey' | 'nVariationType' | 'nTypeVar'>;

const NEED_AN_INDICATOR = ['11', '13', '18', '20', '202', '568'];
const TOO_LARGE_FOR_THE_APP = ['12', '13', '17', '18', '19', '20', '568'];
/** Of these, menus offer the first level under the name of the group. */
const LEVELS = ['128', '132', '133'];

export function getSeeDupMenu(column: FunctionColumn): MenuEntry[] {
  const offered = columnFunctions.filter(({ key }) => isOffered(key, column));
  const copies = offered.flatMap((each) => entriesFor(each, 'DUP,', column));
  if (column.nType === codes.NFT_Indicator && !page.bNFTPeriod && !page.bPivoteDates) copies.push(comparedPeriods());
  const duplicateAs = { title: page.ML[124], entries: copies };
  if (isInPhoneApp() || isAnalysis()) return [duplicateAs];
  const own = offered.flatMap((each) => entriesFor(each, 'SEE,', column));
  return [{ title: page.ML[1095], entries: own }, duplicateAs];
}

function isOffered(key: string, { nType }: FunctionColumn): boolean {
  if (nType !== codes.NFT_Indicator && NEED_AN_INDICATOR.includes(key)) return false;
  if (nType === codes.NFT_Calculated && key === '37') return false;
  return !(isInPhoneApp() && TOO_LARGE_FOR_THE_APP.includes(key));
}

/** None for a group without members. */
function entriesFor(offered: ColumnFunction, prefix: 'SEE,' | 'DUP,', column: FunctionColumn): MenuEntry[] {
  const { key, members } = offered;
  const isOwn = prefix === 'SEE,';
  const title = key === '0' && !isOwn ? page.ML[127] : textOf(offered);
  const isCurrent = (each: string) => isOwn && each === currentFunction(column);
  if (!members) return [choice(prefix + key, title, isCurrent(key))];
  if (members === 'alarms') {
    const alarms = isAnalysis() ? alarmEntries(prefix + key, column) : [];
    return alarms.length > 0 ? [{ title, entries: alarms }] : [];
  }
  if (!LEVELS.includes(key)) return [{ title, entries: members.flatMap((each) => entriesFor(each, prefix, column)) }];
  return [
    choice(
      `${prefix}${members[0]?.key}`,
      title,
      members.some((level) => isCurrent(level.key)),
    ),
  ];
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
  return (parentPage()?.aInds?.[nKey]?.a_alarms ?? []).flatMap(({ alarm_key }) => {
    const name = getAlarmName(alarm_key);
    return name === undefined ? [] : choice(`${prefix},${alarm_key}`, name);
  });
}

function comparedPeriods(): MenuEntry {
  const { ML } = page;
  const entries = [ML[132], ML[1093], ML[347], ML[1094]].map((name, place) => choice(`CMP,${place}`, name));
  return { title: ML[344], entries };
}

function textOf({ text }: ColumnFunction): string {
  return page.ML[text] ?? '';
}
