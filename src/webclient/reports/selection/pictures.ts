/** Pictures behind texts and bands, and those of image elements. */
import { choosePicture } from '../../common/dialogs/choosePicture';
import { reportPage } from '../reportPage';
import { setLookOf } from './applyToSelection';
import { setLook } from './looks';
import { type MenuTarget, menuTarget } from './menuTarget';

/** What gets the picture. */
type Receiver = 'Component' | 'ReportPart' | 'SubSection';
type Asked = readonly [receiver: Receiver, target: MenuTarget];

export function SelImage(receiver: Receiver): void {
  const asked: Asked = [receiver, menuTarget()];
  choosePicture(asked, dcb_SelImage_menucomponent);
}

export function dcb_SelImage_menucomponent(picture: string, [receiver, target]: Asked): void {
  if (receiver === 'Component') setPictureOfElement(target, picture);
  else setPictureOfBand(target, picture);
}

export function ClearImage(receiver: Receiver): void {
  dcb_SelImage_menucomponent('', [receiver, menuTarget()]);
}

function setPictureOfElement({ element, selected }: MenuTarget, picture: string): void {
  if (!element) return;
  const node = element.element;
  if (node.Rep_type === reportPage.RepImage) {
    Object.assign(node, { Rep_image: picture, Rep_Picture: picture });
    if (node.Rep_visible) element.setImage();
    return;
  }
  setLook(element, 'SETIMG', picture);
  setLookOf(selected, picture, 'SETIMG');
}

function setPictureOfBand({ band }: MenuTarget, picture: string): void {
  if (!band) return;
  band.divPart.Rep_backgroundImage = picture;
  if (band.divPart.Rep_bVisible) band.setBackgroundImage();
}
