/** The look that the page gives to a value that has set off an alarm. */
import { page } from '../../../page';
import { isFromWebDesigner } from '../../common/pageKind';
import type { AlarmProperties } from '../../data/alarmProperties';
import { styledPartsOf } from '../declaration/style';
import { addImageOver, backgroundOf, imageIn, shadowIn, textLook, transparentImage, withOpacity } from './lookParts';
import type { Painting } from './painting';
import { valueLooks } from './passingLooks';

export function putOnAlarmLook(element: HTMLElement, { cell, options, value }: Painting): void {
  const [alarm = ''] = value?.sAlarmedKeys.split(',') ?? [];
  const look = page.aProperties?.[alarm];
  if (!look) return;
  const showsColours = cell.bAlarms && (options?.bShowAlarms ?? true);
  const showsImage = options?.bShowAlarmImage ?? true;
  const [, , color, background, , , isBold, isItalic, isUnderlined, image] = look;
  if (showsColours) {
    const text = textLook(`#${color}`, isBold, isItalic, isUnderlined);
    for (const part of styledPartsOf(element)) valueLooks.putOnStyle(element, part, text);
  }
  if (element.tagName !== 'DIV') {
    if (showsColours) valueLooks.putOnStyle(element, element, { 'background-color': `#${background}` });
    if (showsImage) showImage(element, image);
  } else if (isFromWebDesigner()) {
    if (showsColours) colourDesignedBlock(element, look, cell.opacity);
  } else if (showsImage) {
    valueLooks.putOnImage(element, imageIn(element) ?? addImageOver(element), image || transparentImage());
  }
}

function showImage(element: HTMLElement, address: string): void {
  if (element instanceof HTMLImageElement) valueLooks.putOnImage(element, element, address);
  else valueLooks.putOnStyle(element, element, { 'background-image': backgroundOf(address) });
}

/** Blocks of the web designer take the colour on their cells, their shadow and behind the value. */
function colourDesignedBlock(block: HTMLElement, look: AlarmProperties, opacity: number): void {
  const [, , , colour, , , , , , image] = look;
  const background = { 'background-color': withOpacity(colour, opacity) };
  for (const cell of styledPartsOf(block)) valueLooks.putOnStyle(block, cell, background);
  valueLooks.putOnStyle(block, block, shadowIn(block, colour, opacity));
  const valueCell = block.querySelector<HTMLElement>('td[tdvalue="1"]');
  if (valueCell && getComputedStyle(valueCell).backgroundImage !== 'none') {
    const address = image ? `${page.jsDir}${page.repository}/${image}` : transparentImage();
    valueLooks.putOnStyle(block, valueCell, { 'background-image': backgroundOf(address) });
  }
}
