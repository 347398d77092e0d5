/** What the menus of components call by name, and the wizards that they open. Readers have menus for their tables. */
import { setWDMenuComp } from './choosing';
import {
  callBack_setWDMenuComp_addDates,
  callBack_setWDMenuComp_addIndStd,
  cb_getTDWizard_ADDINDSBAN_setWDMenuComp_wdDefinitions,
} from './indicators';
import { callBack_setWDMenuComp_wizardLLine } from './properties';
import { SetComponentShowTableAs } from './showAs';
import { SetTableTemplateModalValues, setMenuArrays } from './templates';

export const menuChoices = {
  SetComponentShowTableAs,
  SetTableTemplateModalValues,
  callBack_setWDMenuComp_addDates,
  callBack_setWDMenuComp_addIndStd,
  callBack_setWDMenuComp_wizardLLine,
  cb_getTDWizard_ADDINDSBAN_setWDMenuComp_wdDefinitions,
  setMenuArrays,
  setWDMenuComp,
};
