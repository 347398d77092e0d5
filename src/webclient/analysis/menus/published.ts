/** The menus of an analysis, by the names that its toolbar and the server's pages call them by. */
import { getSeeDupMenu } from '../../menus/columnMenus/seeAsMenu';
import { AddDimFromTB, AddDimMenu, AddInd, AddIndMenu, AddMDimMenu, AddMenuAction, DimAction, MenuAdd } from './adding';
import { colAction } from './columnActions';
import { colMenu } from './columnMenu';
import { HelpMenu, helpAction } from './help';
import { dcb_colAction_tendency_eas } from './seeAs';
import { getShowColMenu } from './showColumnMenu';
import { dcb_visCol_eas, VisCol } from './shownRows';

export const analysisMenus = {
  AddDimFromTB,
  AddDimMenu,
  AddInd,
  AddIndMenu,
  AddMDimMenu,
  AddMenuAction,
  DimAction,
  HelpMenu,
  MenuAdd,
  VisCol,
  colAction,
  colMenu,
  dcb_colAction_tendency_eas,
  dcb_visCol_eas,
  getSeeDupMenu,
  getShowColMenu,
  helpAction,
};
