/** What the designer asks people about single components: to its menus, its palette and the dialogs' pages. */
import { fnShowChooseColorDlg } from '../../common/colours/colourWindow';
import { OnChangeColor } from './colours';
import { dcb_ShowProps_repURL_webdesigner, ShowProps } from './framedPage';
import { getTDWizard } from './indicators';
import { dcb_ImageSel_webdesigner, ImageSel, nix_ImageSel_webdesigner } from './pictures';
import { getNameToSave, setNameToSaveModalValues } from './reportName';
import {
  dcb_LinkFav_webdesigner,
  dcb_LinkStg_webdesigner,
  LinkFav,
  LinkOthers,
  LinkStg,
  nix_LinkFav_webdesigner,
  nix_LinkStg_webdesigner,
} from './targets';

/**
 * The keys are the functions' own names, so renaming a function here also renames what callers
 * look up. Both nix_Link entries are one and the same function, exported from targets under two
 * names: cancelling either dialog passes null on for a new component and changes nothing for one
 * that exists.
 */
export const wizards = {
  ImageSel,
  LinkFav,
  LinkOthers,
  LinkStg,
  OnChangeColor,
  ShowProps,
  dcb_ImageSel_webdesigner,
  dcb_LinkFav_webdesigner,
  dcb_LinkStg_webdesigner,
  dcb_ShowProps_repURL_webdesigner,
  fnShowChooseColorDlg,
  getNameToSave,
  getTDWizard,
  nix_ImageSel_webdesigner,
  nix_LinkFav_webdesigner,
  nix_LinkStg_webdesigner,
  setNameToSaveModalValues,
};
