/** Pictures behind texts and bands, and those of image elements. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { choosePicture } from '../../common/dialogs/choosePicture';
import '../menuState';
import { isOneOf } from '../elementTypes';
import { setLookOf } from './applyToSelection';
import { setLook } from './lookProperties';
import { type SelectedElement, selectedElements } from './selectedElements';

/** What gets the picture. */
type Receiver = 'Component' | 'ReportPart' | 'SubSection';
/** What the menu was for that was open when people were asked, and what was selected. */
type Asked = readonly [
  receiver: Receiver,
  element?: ReportElement | null,
  section?: typeof page.oSectionMenu,
  band?: Band | null,
  selected?: readonly SelectedElement[],
];

/** `onCancel` hears that people choose none. */
export function SelImage(receiver: Receiver, onCancel?: () => void): void {
  choosePicture(asking(receiver), dcb_SelImage_menucomponent, onCancel);
}

export function ClearImage(receiver: Receiver): void {
  dcb_SelImage_menucomponent('', asking(receiver));
}

function asking(receiver: Receiver): Asked {
  return [receiver, page.oElementMenu, page.oSectionMenu, page.oSubSectionMenu, selectedElements()];
}

export function dcb_SelImage_menucomponent(picture: string, [receiver, element, section, band, selected]: Asked): void {
  if (receiver === 'SubSection') setPictureOfBand(band, picture);
  else if (receiver === 'ReportPart') setPictureOfBand(section && 'oPart' in section ? section.oPart : null, picture);
  else if (element) setPictureOfElement(element, selected ?? selectedElements(), picture);
}

function setPictureOfElement(element: ReportElement, selected: readonly SelectedElement[], picture: string): void {
  const node = element.element;
  if (isOneOf(node.Rep_type, 'RepImage')) {
    Object.assign(node, { Rep_image: picture, Rep_Picture: picture });
    if (node.Rep_visible) element.setImage();
    return;
  }
  setLook(element, 'SETIMG', picture);
  setLookOf(selected, picture, 'SETIMG');
}

function setPictureOfBand(band: Band | null | undefined, picture: string): void {
  if (!band) return;
  band.divPart.Rep_backgroundImage = picture;
  if (band.divPart.Rep_bVisible) band.setBackgroundImage();
}
