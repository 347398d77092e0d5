/** Lists of periods with a tick at the chosen one. */
import { page, type StagePage } from '../../../page';
import { fieldWithId, GetElementWithId } from '../../common/elements';
import { isDesigning } from '../../common/pageKind';
import { SetDataDate } from './changingPeriod';

/** An item of the list was pressed: the one at `item`, from 1. `end` is the place after the last. */
export function checkPeriodList(
  list: number,
  item: number,
  end: number,
  period: string,
  field: string,
  isRange: boolean,
  cell: Element,
): void {
  if (isBeingMoved(cell)) return;
  for (let place = 1; place < end; place++) {
    const tick = GetElementWithId(`IPDate${list}_${place}`);
    const picture = place === Number(item) ? 'checked' : 'transparent';
    if (tick instanceof HTMLImageElement) tick.src = `${page.jsDir}images/${picture}.gif`;
  }
  const changed = isRange && period !== 'ALL' ? endToMove(period, field) : field;
  if (changed) SetDataDate(period, changed, cell);
}

/** Which end of the range goes to the period: the one it lies beyond, or else the last one. */
function endToMove(period: string, startField: string): string | undefined {
  const endField = startField.replace('paramDate_', 'paramDateR_');
  const start = fieldWithId(startField)?.value;
  const end = fieldWithId(endField)?.value;
  if (start === undefined || end === undefined) return undefined;
  return period < start || (period === end && period !== start) ? startField : endField;
}

/** In the designer: a press on the selected component moves it. */
function isBeingMoved(cell: Element): boolean {
  const { oMovingObject, sEvtFrom } = window as unknown as StagePage;
  if (!isDesigning() || !oMovingObject || sEvtFrom === 'prepareMovingObject') return false;
  return Boolean(oMovingObject.divOrig?.contains(cell));
}
