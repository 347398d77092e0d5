/** How an element looks while one of its conditions holds. What an alarm does to a value stands in `painting/alarmLook.ts`. */
import { page } from '../../../page';
import { GetElementWithId } from '../../common/elements';
import type { cDynProp } from '../../table/model/conditionalFormat';
import '../declaration/declaring';
import type { cCellCol } from '../declaration/elementOptions';
import { cssColour, styledPartsOf } from '../declaration/style';
import { get_CalCellForID } from '../lookups';
import {
  addImageOver,
  backgroundOf,
  imageIn,
  shadowIn,
  textLook,
  transparentImage,
  withOpacity,
} from '../painting/lookParts';
import { conditionalLooks } from '../painting/passingLooks';

/** Puts the look on that is in force for the element. */
export function applyCellDynProp(options: cCellCol, elementId: string): void {
  const look = options.aDynamicProps[options.nEvaluatedDynProp];
  const element = GetElementWithId(elementId);
  if (!look || !element) return;
  const parts = styledPartsOf(element).filter(({ id }) => !/_(?:Trend|Adv)$/.test(id));
  if (options.bShowAlarms) putOnColours(element, parts, look, options.opacity ?? opacityOf(elementId));
  if (!options.bShowAlarmImage) return;
  const address = look.sImage && `${page.jsDir}${page.repository}/images/${look.sImage}`;
  if (element.tagName === 'DIV') putImageInBlock(element, address, options.bShowAlarms ? parts : []);
  else if (element instanceof HTMLImageElement) conditionalLooks.putOnImage(element, element, look.sImage);
  else conditionalLooks.putOnStyle(element, element, { 'background-image': backgroundOf(address) });
}

function putOnColours(element: HTMLElement, parts: readonly HTMLElement[], look: cDynProp, opacity: number): void {
  const background = { 'background-color': withOpacity(look.sBackcolor, opacity) };
  const whole = { ...textLook(cssColour(look.sForecolor), look.bBold, look.bItalic, look.bUnderline), ...background };
  for (const part of parts) conditionalLooks.putOnStyle(element, part, whole);
  conditionalLooks.putOnStyle(element, element, shadowIn(element, look.sBackcolor, opacity));
  for (const cell of element.querySelectorAll('td')) {
    const holdsText = cell.matches('[tdvalue="1"], [tdtitle="1"]');
    conditionalLooks.putOnStyle(element, cell, holdsText ? whole : background);
  }
}

/** In the block's own picture, behind its value, or over all of it. */
function putImageInBlock(block: HTMLElement, address: string, coloured: readonly HTMLElement[]): void {
  const valueCell = block.querySelector<HTMLElement>('td[tdvalue="1"]');
  const image = imageIn(block) ?? (valueCell ? undefined : addImageOver(block));
  if (image) {
    conditionalLooks.putOnImage(block, image, address || transparentImage());
    // A colour would hide the picture.
    if (address) for (const part of coloured) conditionalLooks.putOnStyle(block, part, { 'background-color': '' });
  } else if (valueCell && valueCell.style.backgroundImage !== 'none') {
    conditionalLooks.putOnStyle(block, valueCell, { 'background-image': backgroundOf(address) });
  }
}

function opacityOf(elementId: string): number {
  const cell = get_CalCellForID(elementId) ?? page.aCalcCells[page.aCalcCellsIdsIndex[elementId] ?? -1];
  return cell?.opacity ?? 1;
}
