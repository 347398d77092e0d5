/** Groups and totals, by the names that menus call them by. */
import { AddCutMenu, dcb_addCutMenuComponent } from './addGroup';
import { AddTotal } from './addTotal';
import { newTotalType } from './totalType';

export const groups = {
  AddCutMenu,
  AddTotal,
  dcb_addCutMenuComponent,
  newTotalType,
};
