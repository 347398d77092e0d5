/** What replies, tables and charts do to value cells, progress bars and banners. */
import { page } from '../../../page';
import '../../cells/banners/banner';
import { fillTogether } from '../../cells/filledState';
import '../../cells/progressBars/progressBar';
import { runClickOf } from '../../common/actions/painted';
import { call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';

/** Fills the value cells that a table feeds, from its list of places of cells, then the charts made of cells. */
export function fillCompsInfo(places: Readonly<Record<string, number>>): void {
  fillTogether(() => {
    for (const [id, place] of Object.entries(places))
      if (id.startsWith('cellp_')) call(window, { setCellFill: [place] });
  });
  call(window, { MakeCellCharts: [] });
}

export function resetPBars(): void {
  for (const component of [...Object.values(page.aPBars), ...Object.values(page.aBanners)]) component._reset();
}

/** Does what a click on the cell does. False: the cell has no action, or only a drill menu, which the chart opens itself. */
export function DoCellExecute(cellId: string): boolean {
  const cell = GetElementWithId(cellId);
  const action = cell?.getAttribute('data-onclick') ?? cell?.getAttribute('onclick');
  if (!cell || !action || action.includes('EASMenu(event,')) return false;
  runClickOf(cell);
  return true;
}
