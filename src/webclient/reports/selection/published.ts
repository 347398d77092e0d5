/** What goes to all selected elements, and colours and pictures, by name. */
import { SetOptionMultiple } from './applyToSelection';
import { fnShowChooseColorDlg, OnChangeColor } from './colours';
import { DelCompsRep } from './emptyingBand';
import { ClearImage, dcb_SelImage_menucomponent, SelImage } from './pictures';

export const selection = {
  ClearImage,
  DelCompsRep,
  OnChangeColor,
  SelImage,
  SetOptionMultiple,
  dcb_SelImage_menucomponent,
  fnShowChooseColorDlg,
};
