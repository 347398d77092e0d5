/** "Duplicate as Period": what is dropped on a column of values adds a copy of it for another period. */
import { page } from '../../../page';
import type { TreeNodeRow } from '../../mainframe/tree/node/nodeRow';
import { rowsBelow } from '../../mainframe/tree/periods/periodBranches';
import { frameSet } from '../page/frameSet';
import type { ExplorerItem } from '../workspace/explorerTree/explorerTree';
import { COMMA, listedItem } from './items';

const ALL_PERIODS = '_-99';

export function updatePeriodStructTree(itemId: string): void {
  const { tree } = page;
  if (!tree || tree.isFilled(itemId)) return;
  takePeriodInfo();
  const isRoot = !itemId.includes('_');
  const rows = rowsBelow(itemId, { hasOwnFirstWeek: true }) ?? [];
  const items = rows.filter(([, , , , , , , key]) => !key?.endsWith(ALL_PERIODS)).map(itemOf);
  tree.replaceChildren(itemId, isRoot ? [...comparativePeriods(), ...items] : items);
  tree.setFilled(itemId);
}

/** The page around the analysis knows of its periods. */
function takePeriodInfo(): void {
  const { aPeriodInfo, aDateInfo } = frameSet() ?? {};
  if (aPeriodInfo) page.aPeriodInfo = aPeriodInfo;
  if (aDateInfo) page.aDateInfo = aDateInfo;
}

function comparativePeriods(): ExplorerItem[] {
  return [132, 1093, 347, 1094].map((text, place) => listedItem(`CMP${COMMA}${place}`, page.ML[text] ?? ''));
}

/** What has a value is dragged, the rest opens. */
function itemOf([, , name, dragValue, , , , key]: TreeNodeRow): ExplorerItem {
  if (dragValue) return listedItem(dragValue.replaceAll(',', COMMA), name);
  const id = key ?? '';
  page.aNoDragElements[id] = id;
  return listedItem(id, name, { opens: true });
}
