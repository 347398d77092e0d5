/** The menus of tables, and the wizard that some of their entries open. Readers have both. */
import { getAddMenu } from './addMenu';
import { getPropsMenu } from './properties/propertiesMenu';
import { getShowColMenu } from './shownColumnMenu';
import { getValuesModal } from './wizard/answers';
import {
  dcb_getPeriodsCols_wd_definitions,
  getPeriodsCols,
  nix_getPeriodsCols_wd_definitions,
} from './wizard/periodColumns';
import {
  cb_getCompTemplate_getNewEntAna,
  cb_getPeriodsCols_getNewEntAna,
  dcb_getNewEntAna_wdDefinitions,
  dcb_SyncComps_wdDefinitions,
  getNewEntAna,
} from './wizard/wizard';

export const tableMenus = {
  cb_getCompTemplate_getNewEntAna,
  cb_getPeriodsCols_getNewEntAna,
  dcb_SyncComps_wdDefinitions,
  dcb_getNewEntAna_wdDefinitions,
  dcb_getPeriodsCols_wd_definitions,
  getAddMenu,
  getNewEntAna,
  getPeriodsCols,
  getPropsMenu,
  getShowColMenu,
  getValuesModal,
  nix_getPeriodsCols_wd_definitions,
};
