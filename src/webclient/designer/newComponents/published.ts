import { mayAddComp } from './askAndAdd';
import { cb_hDD_dragDropToolbar, hDD_WD_TB } from './dropping';
import {
  AddCompModalValues,
  cb_getTDWizard_REP_mayAddComp_wdDragdropToolbar,
  cb_ShowProps_REP_mayAddComp_wdDragdropToolbar,
  cb_ShowProps_URL_mayAddComp_wdDragdropToolbar,
} from './framedPages';
import { AddNewWDComp } from './sendNewComponent';
import { concatSlideMD } from './slideShow';

export const newComponents = {
  AddCompModalValues,
  AddNewWDComp,
  cb_ShowProps_REP_mayAddComp_wdDragdropToolbar,
  cb_ShowProps_URL_mayAddComp_wdDragdropToolbar,
  cb_getTDWizard_REP_mayAddComp_wdDragdropToolbar,
  cb_hDD_dragDropToolbar,
  concatSlideMD,
  hDD_WD_TB,
  mayAddComp,
};
