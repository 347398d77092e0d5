/** A reply that renders the tables of the dashboard again has their copies for other indicators and dimensions too. */
import type { StagePage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { completeTable } from '../../table/body/longTables/longTables';
import { ChartActivate } from './charts';
import { variantsOf } from './variants';

/** Runs in the reply. What the dashboard shows just now is asked for again at once, the rest when it is chosen. */
export function changeDimsIndsTables(stage: StagePage): void {
  const variants: string[] = [];
  const tableIds: string[] = [];
  for (const [tableId, table] of Object.entries(stage.oEASJovrelTable ?? {})) {
    for (const variant of variantsOf(table?.EscId ?? tableId)) {
      const id = `${tableId}_${variant}`;
      delete stage.aDimsChangeLoaded?.[id];
      const box = GetElementWithId(`D${id}`);
      if (isShownIn(stage, id, box)) {
        variants.push(variant);
        tableIds.push(tableId);
        ChartActivate(id);
      }
      copyBox(stage, box, tableId);
      copyBox(stage, GetElementWithId(`D${id}_FreezeDims`), tableId);
    }
  }
  if (variants.length > 0) stage.setChangeInd(variants, tableIds);
}

function isShownIn({ document }: StagePage, id: string, box: Element | null): boolean {
  if (box && document.getElementById(`D${id}`)?.style.visibility === 'visible') return true;
  if (!box && !GetElementWithId(`D${id}_CHART`)) return false;
  const chart = document.getElementById(`D${id}_CHART`) ?? document.getElementById(`CHART${id}`);
  return chart !== null && chart.style.visibility !== 'hidden';
}

function copyBox(stage: StagePage, box: HTMLElement | null, tableId: string): void {
  if (!box) return;
  completeTable(box.id.replace(/^D/, 'Table'));
  const isFrozen = box.id.endsWith('_FreezeDims');
  const { width, height, overflowX, overflowY, paddingBottom } = box.style;
  stage.checkTableCreated(box.id, `D${tableId}${isFrozen ? '_FreezeDims' : ''}`);
  stage.UpdateHtml(box.id, box.innerHTML);
  stage.UpdateW_Div(box.id, width, height, overflowX, overflowY, paddingBottom);
  if (!isFrozen) stage.UpdateAttribute(box.id, 'dimswidth', box.getAttribute('dimswidth') ?? '');
}
