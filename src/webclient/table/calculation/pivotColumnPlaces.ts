import { page } from '../../../page';
import { type PivotPath, pivotColumnOrder } from '../../common/comparators/pivotColumns';
import { withoutMidnight } from '../../common/values/midnight';
import { NFColTotal, NFT_Scenario } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import type { cJovrelTable } from '../model/table';
import { columnsOf, showInOrder } from '../model/table/columns';

/** In a saved order of members: between the pivots, between the members, and behind a number that says nothing here. */
const BETWEEN_PIVOTS = '_XWSepD_';
const BETWEEN_MEMBERS = '_XWSep_';
const HEAD_END = '_nPosApp_';

/** Where the columns stand that pivots have made. */
export const pivotColumnPlaces = {
  /** Puts them in the order of members that the user saved. Members that have come since go last, and are saved too. */
  _SortCols(this: cJovrelTable): void {
    const followsDates = this.sPivots === '-1' && !this.bPivDateDesc;
    if (followsDates || !(this.sPivOrderDescs || this.sPivOrderKeys)) return;
    const byName = this.sPivOrderDescs !== '';
    if (byName) this.sPivOrderDescs = withNewMembers(this);
    const columns = columnsOf(this);
    const sources = columns.filter(({ nOriginalId }) => nOriginalId === -1);
    const clones = columns.filter(({ nOriginalId }) => nOriginalId !== -1);
    const saved = membersOf(byName ? this.sPivOrderDescs : this.sPivOrderKeys);
    page.agbLevelsCols = saved.map((members) => members.map(withoutMidnight));
    page.ngbMaxLevelPiv = page.agbLevelsCols.length;
    page.agbIndsCols = sources.map(({ nId }) => nId);
    const compare = pivotColumnOrder();
    const sorted = clones
      .filter((clone) => !isTotal(clone))
      .map((clone) => ({ clone, path: pathOf(clone, byName) }))
      .sort((one, other) => compare(one.path, other.path));
    showInOrder(this, [...sources, ...sorted.map(({ clone }) => clone), ...clones.filter(isTotal)]);
  },

  /** Where the table asks for it, totals stand left of the members, and calculations and links to stages at the right. */
  _MovePivCalcCols(this: cJovrelTable): void {
    if (this.bIndRows || this.nPivots === 0) return;
    const [linkSide] = this.sEscenarios.split(/\*|_XWSep_/);
    const places = ['first', 'totals', 'members', 'links', 'calculations'] as const;
    const placeOf = (column: cJovrelTableColumn): (typeof places)[number] => {
      if (column._IsDimensionDesc(true)) return column.nType === NFT_Scenario && linkSide === '1' ? 'links' : 'first';
      if (column.bCalcPiv) return this.bCalcPivRight ? 'calculations' : 'first';
      return isTotal(column) && column.bShowTotalPivoteLeft ? 'totals' : 'members';
    };
    const columns = columnsOf(this).map((column) => ({ column, place: placeOf(column) }));
    if (!columns.some(({ place }) => place === 'totals' || place === 'calculations')) return;
    const inOrder = places.flatMap((place) => columns.filter((one) => one.place === place));
    showInOrder(
      this,
      inOrder.map(({ column }) => column),
    );
  },
};

function isTotal({ sPivotKey }: cJovrelTableColumn): boolean {
  return sPivotKey.includes(NFColTotal);
}

function pathOf({ aPivotDesc, sPivotKey, nOriginalId }: cJovrelTableColumn, byName: boolean): PivotPath {
  const members = byName ? [aPivotDesc].flat() : sPivotKey.split('\t');
  return Object.assign(members.map(withoutMidnight), { nId: nOriginalId });
}

/** For each pivot its members in order. */
function membersOf(saved: string): string[][] {
  const lists = saved.slice(saved.indexOf(HEAD_END) < 0 ? 0 : saved.indexOf(HEAD_END) + HEAD_END.length);
  return lists.split(BETWEEN_PIVOTS).map((list) => (list.trim() ? list.split(BETWEEN_MEMBERS) : []));
}

function withNewMembers(table: cJovrelTable): string {
  const saved = table.sPivOrderDescs;
  const [, names] = table._getDimsPivsNames();
  const lists = membersOf(saved).map((members, pivot) => [...new Set([...members, ...(names[pivot] ?? [])])]);
  const head = saved.includes(HEAD_END) ? Number.parseInt(saved, 10) || 0 : 0;
  return head + HEAD_END + lists.map((members) => members.join(BETWEEN_MEMBERS)).join(BETWEEN_PIVOTS);
}
