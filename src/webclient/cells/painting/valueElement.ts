/** Shows a value in an element of its own. */
import { page, pageWith, type StagePage } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import { formatNumber } from '../../common/masks/formatNumber';
import { setEvtCellFill } from '../clicks';
import { calculateWhenFilled } from '../filledState';
import { putOnAlarmLook } from './alarmLook';
import { showVariation } from './comparison';
import { takeOffLooks } from './looks';
import { writeWithName } from './namedValue';
import type { Painting } from './painting';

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
  publishVariable(painting);
  calculateWhenFilled();
  if (!cell.bEventSet) setEvtCellFill(place, cell, 0);
}

function writeText(element: HTMLElement, { elementId, options, number, indicatorName }: Painting, text: string): void {
  if (options?.bHideText) return;
  if (!elementId.includes('CELLP')) {
    element.textContent = text;
    return;
  }
  if (options?.nAdvValue !== undefined) showVariation(elementId, options.nAdvValue, number ?? 0);
  if (options?.bShowIndName) writeWithName(element, text, options.sTitle || indicatorName, options.nShowName);
  else element.querySelector('td')?.replaceChildren(text);
}

function noteValue({ cell, options, value, number, format, indicatorName, periodText }: Painting): void {
  cell.bFilled = true;
  cell.bLoadedData = true;
  if (!options) return;
  const showsTitle = options.bShowIndName && options.sTitle !== '';
  options.bFilled = true;
  options.bData ||= value !== undefined;
  options.nValue = number ?? 0;
  options.sIndicatorName = showsTitle ? options.sTitle : indicatorName;
  options.sDataDesc = periodText;
  options.sFormato = format;
}

/** Whatever is calculated from the value follows it. */
function publishVariable({ cell, number }: Painting): void {
  if (cell.sVarName.trim() === '') return;
  const variable = `[${cell.sVarName}]`;
  page.aVariables[variable] = number ?? 0;
  page.aVariablesFilled[variable] = 1;
  pageWith<StagePage>(window, 'viewVarsSyncComps')?.viewVarsSyncComps?.(cell, variable);
}
