import { NFT_Ranges, NFT_Scenario } from '../model/codes';
import type { cJovrelTableColumn } from '../model/column';
import { keysIn } from '../model/keyList';
import type { Member } from './members';

/** What the columns do in the rows of one level: the same for all of them, so it is found once. */
export interface LevelPlan {
  members: Member[];
  /** The column whose members the rows stand for. */
  own: cJovrelTableColumn | undefined;
  /** Columns whose cells open a stage, with what they hand on. */
  linked: { column: cJovrelTableColumn; members: Member[] }[];
  /** Columns with a filter of their own, with the members before them. */
  filtered: { column: cJovrelTableColumn; members: Member[] }[];
}

/** Of the columns in the order they are shown. */
export function planLevel(columns: readonly cJovrelTableColumn[], level: number, mayLink: boolean): LevelPlan {
  const plan: LevelPlan = { members: [], own: undefined, linked: [], filtered: [] };
  for (const column of columns) {
    const isOpen = plan.members.length >= level;
    const isRange = column.nType === NFT_Ranges;
    if (column.nType === NFT_Scenario || (isRange && !isOpen)) continue;
    const describesRows = column._IsDimensionDesc();
    if (describesRows) {
      plan.members.push({ column, isOpen });
      if (plan.members.length === level) plan.own = column;
      if (isOpen) continue;
    }
    if (mayLink && column.nStage > 0) plan.linked.push({ column, members: handedOn(columns, column, level) });
    else if (isOpen && column.sFilter) plan.filtered.push({ column, members: [...plan.members] });
  }
  return plan;
}

/** The dimensions that the column names, and itself. */
function handedOn(columns: readonly cJovrelTableColumn[], linked: cJovrelTableColumn, level: number): Member[] {
  if (linked._IsDimensionDesc() && !linked.sDimsToEsc) return [{ column: linked, isOpen: false }];
  const keys = keysIn(linked.sDimsToEsc);
  return columns
    .filter((column) => column._IsDimensionDesc() && column.nType !== NFT_Ranges)
    .map((column, depth) => ({ column, isOpen: depth >= level }))
    .filter(({ column }) => column === linked || keys.includes(String(column.nKey)));
}
