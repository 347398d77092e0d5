/** What moves with a component of each kind. Parts that a page lacks are skipped. */
import { GetElementWithId } from '../../common/elements';
import { listsOf } from '../../data/stageState/components';
import { tableWithId } from '../../table/model/tablesOfPage';
import { periodSliderOf } from '../linkButtons/tablesAndCharts';
import { variantBlocks } from '../tableVariants/variants';
import { moveElements } from './moving';

export function moveFilterPeriod(id: string): void {
  moveElements(['', '_LB', '_RB', '_YLB', '_YRB'].map((part) => id + part));
}

/** A dimension filter, "DIM1", with its lists. */
export function moveFilterDimension(id: string): void {
  const number = id.slice('DIM'.length);
  const parts = ['DDFD_', 'HFD_', 'IMFD_', 'ILFD_', 'DataDiv'].map((part) => part + number);
  moveElements([id, `ifrmdim_${id}`, ...parts, listsOf(id), `LikeDataDiv${number}`]);
}

/** A table, or with "_CHART" behind its id its chart, with the blocks of all that the table can show. */
export function moveAllTables(blockId: string): void {
  const [, tableId = '', ending = ''] = /^D(.+?)(_CHART)?$/.exec(blockId) ?? [];
  const others = tableWithId(tableId) ? variantBlocks(tableId, ending) : [];
  const blocks = [blockId, ...others];
  moveElements([...blocks.flatMap(partsOfTable), ...(ending ? blocks.map(periodSliderOf) : [])]);
}

/** A progress bar. */
export function movePGB(id: string): void {
  const labels = GetElementWithId(`${id}_1_0`) ? '_1_0' : '_0';
  moveElements(['_1', '_2', labels, '_1_1', '_2_2'].map((part) => id + part));
}

/** An animated image. */
export function moveGIF(id: string): void {
  moveElements([id]);
}

/** A map, "MAP1" or "MapReg1", with its background and the button that shows all of it. */
export function moveMAP(id: string): void {
  const number = id.replace(/^MapReg|^.{3}/, '');
  const area = GetElementWithId(`imgMapReg${number}`) ? [`imgMapReg${number}`] : [`MapReg${number}`, id];
  moveElements([...area, `MapReg${number}_img`, `MapRegReset_${number}`]);
}

/** A gauge, "gauge_1"; one that the server has drawn is a picture. */
export function moveGAU(id: string): void {
  const picture = `imgGauge${id.slice('gauge_'.length)}`;
  moveElements(['', '_back'].map((part) => (GetElementWithId(picture + part) ? picture : id) + part));
}

/** The charts of a table: drawn by this page, or else by the server. */
export function moveChart(tableId: string): void {
  const drawn = `D${tableId}_CHART`;
  if (GetElementWithId(drawn)) moveAllTables(drawn);
  else moveElements([`CHART${tableId}`, periodSliderOf(drawn)]);
}

/** One block of a table, "DTD1", with its fixed head and columns. */
export function moveTable(blockId: string): void {
  moveElements(partsOfTable(blockId));
}

function partsOfTable(blockId: string): string[] {
  const header = `jovrelTable_${blockId.slice(1)}`;
  return [blockId, `${header}_mainDiv`, `${blockId}_FreezeDims`, `${header}_FreezeDims_mainDiv`];
}
