/** The menus of an analysis, by the names that its toolbar and the server's pages call them by. */
import { colAction } from './columnActions';
import { colMenu } from './columnMenu';
import { HelpMenu, helpAction } from './help';
import { dcb_colAction_tendency_eas } from './seeAs';
import { getShowColMenu } from './showColumnMenu';
import { VisCol } from './visibility';

export const analysisMenus = {
  HelpMenu,
  VisCol,
  colAction,
  colMenu,
  dcb_colAction_tendency_eas,
  getShowColMenu,
  helpAction,
};
