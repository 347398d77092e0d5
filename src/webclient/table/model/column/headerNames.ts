import { page } from '../../../../page';
import { getMultLanFrase } from '../../../common/values/translatedNames';
import { NFColPivoteTotal, NFColTotal, NFT_Row_Indicator } from '../codes';
import type { cJovrelTableColumn } from '../column';
import type { cJovrelTable } from '../table';
import { writeDates } from './dateTokens';
import { MEMBER_SEPARATOR } from './members';
import { headerSuffixes } from './suffixes';

/** What a header says of a pivot clone's members; empty for its name alone. */
export type PivotMode = '' | 'OnlyLast' | 'OnlyLastWP' | 'NoFirst' | 'allElements' | 'allElementsCalc';

/** What a header stands in: 0 a dynamic table, 1 a chronological one, 2 there over a column with pivots of its own. */
export type TableKind = -1 | 0 | 1 | 2;

export function tableKind({ bIndRows }: cJovrelTable, { sPivots }: cJovrelTableColumn): TableKind {
  if (!bIndRows) return 0;
  return sPivots ? 2 : 1;
}

/** Names in headers. They are plain texts but for their line breaks ("<BR>"). */
export const headerNames = {
  _getName(
    this: cJovrelTableColumn,
    inLines = true,
    withMembers = false,
    mode: PivotMode = '',
    tableKind: TableKind = -1,
    breakLines = true,
  ): string {
    const separator = inLines ? '<BR>' : ' ';
    const suffixes = this.bShowPeriodTitle ? headerSuffixes(this) : [];
    if (this.sOpName && this.bUseOriginalFormat) suffixes.push(`(${this.sOpName})`);
    const name = [ownName(this, tableKind), ...suffixes].join(separator) + periodSuffix(this);
    const text = withMembers ? nameWithMembers(this, name, separator, mode) : name;
    return breakLines ? text.replaceAll('_XWEnter_', '<BR>') : text;
  },

  _getGroupName(this: cJovrelTableColumn): string {
    return this._AddDateBegin(getMultLanFrase(this.sGroup));
  },

  /** Writes the dates of the column's period into a name that asks for them. */
  _AddDateBegin(this: cJovrelTableColumn, name: string): string {
    if (this.TempPK === -1) return name;
    const [begin, end] = this.TempFI > this.TempFF ? [this.TempFF, this.TempFI] : [this.TempFI, this.TempFF];
    return writeDates(name, begin, end);
  },
};

function ownName(column: cJovrelTableColumn, tableKind: TableKind): string {
  const isForRows = column.nType === NFT_Row_Indicator;
  if (isForRows && column.sName === page.ML[122]) return column.sName;
  const name = getMultLanFrase(column.sName).replaceAll('&nbsp;', '\u00a0'); // so columns of pictures are named
  const hasDates = tableKind < 1 || column.bSetHFormatDate || isForRows === (tableKind === 2);
  return hasDates ? column._AddDateBegin(name) : name;
}

function periodSuffix({ bShowPeriodTitle, nPeriodKey, dFechaIni, periodTitle }: cJovrelTableColumn): string {
  return bShowPeriodTitle && nPeriodKey !== -1 && dFechaIni && periodTitle ? ` ${periodTitle}` : '';
}

function nameWithMembers(column: cJovrelTableColumn, name: string, separator: string, mode: PivotMode): string {
  const members = column.aPivotDesc;
  if (typeof members === 'string' || members.length === 0) return name;
  return column.nPivots > 0
    ? cloneName(column, members, name, separator, mode)
    : memberName(column, members, name, separator, mode);
}

function cloneName(
  { periodTitle }: cJovrelTableColumn,
  members: string[],
  name: string,
  separator: string,
  mode: PivotMode,
): string {
  const last = members.at(-1) ?? '';
  if (mode === 'OnlyLast') return last;
  if (mode === 'OnlyLastWP') return [last, periodTitle].filter(Boolean).join(' ');
  const path = members.map((member) => separator + member).join('');
  return mode === 'NoFirst' ? path : name + path;
}

/** Of clones that the server made, which don't say how many pivots they have. */
function memberName(
  { periodTitle, sPivotKey }: cJovrelTableColumn,
  members: string[],
  name: string,
  separator: string,
  mode: PivotMode,
): string {
  const [first = ''] = members;
  const named = members.filter(Boolean);
  if (mode && first) {
    if (mode === 'allElements') return [name, ...named].join(separator);
    if (mode === 'allElementsCalc') return `${name} [${named.join(MEMBER_SEPARATOR)}]`;
    return mode === 'OnlyLastWP' ? [first, periodTitle].filter(Boolean).join(' ') : first;
  }
  const isTotal = sPivotKey.includes(NFColPivoteTotal) || sPivotKey.includes(NFColTotal);
  return mode === 'allElements' || isTotal ? [name, ...members].join(separator) : name;
}
