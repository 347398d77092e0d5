/** The server learns of a component's new place and size. */
import { call } from '../../../common/attempt';
import { FT_CHART, FT_CHARTCELL, FT_MAP } from '../../../common/components/componentTypes';
import { boxRecord, styleBox, wholePixels } from '../committing/boxes';
import { setNewPosAllComponent } from '../committing/filterParts';
import { updateSizePositionInMD } from '../committing/metadata';
import { typeIn } from '../components';
import type { MovingObject } from '../selectionFrame/movingObject';
import { drawChartAgain } from './charts';
import { adjustComponentChildren } from './innerLayout/innerLayout';
import type { NewBox } from './newPosition';
import { isHalfGauge } from './round';

/**
 * Runs after setNewPos has set the styles, since lengths are read back from them.
 */
export function tellServer(
  record: MovingObject,
  element: HTMLElement,
  component: string,
  { left, top, width, height }: NewBox,
  resizes: boolean,
): void {
  const type = typeIn(component);
  if (resizes && type !== FT_MAP) {
    const box = styleBox(element);
    // This comes before the children are laid out: it clears bAdjustTable of a resized table,
    // which layTable then looks at.
    updateSizePositionInMD(box.left, box.top, box.width, box.height, component, true);
    adjustComponentChildren(component, record, 'adjustmentsize');
    const records = JSON.stringify([boxRecord(component, box)]);
    call(window, { StgParams: [component, 'multiselwizaction', records, 0] });
    if (type === FT_CHART) drawChartAgain(component);
  } else {
    // A length below 0 was left alone by setNewPos, so the present one is sent in its place.
    const across = width < 0 ? wholePixels(element.style.width) : width;
    const down = height < 0 ? wholePixels(element.style.height) : height;
    const option = type === FT_CHART || type === FT_CHARTCELL ? 'MoveChart' : 'Move';
    const refreshes = resizes ? 1 : 0;
    // Half a gauge is sent as a square: one that is 200 by 110 goes out as 200,200.
    const value = [left, top, across, isHalfGauge(component) ? across : down, refreshes].join();
    call(window, { StgParams: [component, option, value, refreshes] });
  }
  // The list and icons of a dimension filter follow whichever command was sent; for other types
  // this does nothing.
  setNewPosAllComponent(element);
}
