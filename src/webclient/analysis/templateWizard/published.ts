/** What the wizard for templates offers by name to its own page and to its dialogs. */
import '../../data/catalogue/columnFunctionLists';
import { closeDialog, getDialogArgument, setDialogReturnValue } from '../../common/dialogs/answering';
import { Show_Hide_Edit_Cal, Show_Hide_Edit_Per } from './choices';
import {
  addCalColumn,
  addPerColumn,
  dcb_addCalColNewAnaTemplate,
  SetCalcModalValues,
  SetModalPeriodColumns,
} from './columnDialogs';
import {
  Add_Column,
  Del_Column,
  dcb_Add_Column_new_ana_template,
  dcb_Restore_Column_new_ana_template,
  In_Edit_Mode,
  Reset_Active_Col,
  Restore_Column,
  SetModalValues,
} from './columnEditor';
import { create_table_cols } from './columnStrip';
import { Periods } from './periodChoices';
import { ResizeFrame, RestoreFrame, SH_FrameCloseImage } from './popupLayer';
import { Habilita_Usr_Gpo, Load_Users } from './receivers';
import { Get_See_As, See_As } from './seeAsList';
import { Back, HaveCols, Next, On_Ok, OnStart } from './steps';

export const templateWizard = {
  Add_Column,
  Back,
  Del_Column,
  Get_See_As,
  Habilita_Usr_Gpo,
  HaveCols,
  In_Edit_Mode,
  Load_Users,
  Next,
  OnStart,
  On_Ok,
  Periods,
  Reset_Active_Col,
  ResizeFrame,
  RestoreFrame,
  Restore_Column,
  SH_FrameCloseImage,
  See_As,
  SetCalcModalValues,
  SetModalPeriodColumns,
  SetModalValues,
  Show_Hide_Edit_Cal,
  Show_Hide_Edit_Per,
  addCalColumn,
  addPerColumn,
  closeDialog,
  create_table_cols,
  dcb_Add_Column_new_ana_template,
  dcb_Restore_Column_new_ana_template,
  dcb_addCalColNewAnaTemplate,
  getDialogArgument,
  setDialogReturnValue,
};
