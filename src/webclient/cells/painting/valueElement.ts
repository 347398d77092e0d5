/** Shows a value in an element of its own. */
import { GetElementWithId } from '../../common/elements';
import { formatNumber } from '../../common/masks/formatNumber';
import { setVariable } from '../calculated/calculatedCells';
import { setEvtCellFill } from '../clicks/elementClicks';
import { calculateWhenFilled } from '../filledState';
import { putOnAlarmLook } from './alarmLook';
import { showVariation } from './comparison';
import { writeWithName } from './namedValue';
import type { Painting } from './painting';
import { takeOffLooks } from './passingLooks';

export function paintValueElement(painting: Painting): void {
  const { cell, place, elementId, number, format } = painting;
  const element = GetElementWithId(elementId);
  if (element) {
    takeOffLooks(element);
    cell._setDefStyle();
    writeText(element, painting, number === undefined ? '' : formatNumber(number, cell.sFormat || format));
    putOnAlarmLook(element, painting);
  }
  noteValue(painting);
  if (cell.sVarName.trim()) setVariable(`[${cell.sVarName}]`, number ?? 0);
  calculateWhenFilled();
  if (!cell.bEventSet) setEvtCellFill(place, cell, 0);
}

function writeText(element: HTMLElement, { elementId, options, number, indicatorName }: Painting, text: string): void {
  if (options?.bHideText) return;
  if (!elementId.includes('CELLP')) {
    element.textContent = text;
    return;
  }
  if (options?.nAdvValue != null) showVariation(elementId, options.nAdvValue, number ?? 0);
  if (options?.bShowIndName) writeWithName(element, text, options.sTitle || indicatorName, options.nShowName);
  else element.querySelector('td')?.replaceChildren(text);
}

function noteValue({ cell, options, number, format, indicatorName, periodText }: Painting): void {
  cell.bFilled = true;
  cell.bLoadedData = true;
  if (!options) return;
  const showsTitle = options.bShowIndName && options.sTitle !== '';
  options.bFilled = true;
  options.nValue = number ?? 0;
  options.sIndicatorName = showsTitle ? options.sTitle : indicatorName;
  options.sDataDesc = periodText;
  options.sFormato = format;
}
