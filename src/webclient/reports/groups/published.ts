/** Groups, totals, lines and the elements of charts, by the names that menus call them by. */
import { AddCutMenu, dcb_addCutMenuComponent } from './addGroup';
import { AddTotal } from './addTotal';
import { dcb_editElementsMenuComp, EditElements } from './chartElements';
import { SetLine } from './lines';

export const groups = {
  AddCutMenu,
  AddTotal,
  EditElements,
  SetLine,
  dcb_addCutMenuComponent,
  dcb_editElementsMenuComp,
};
