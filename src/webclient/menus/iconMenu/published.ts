/** The main menu of icons, for the dashboard's markup and for the main page. */
import { addActions } from '../../common/actions/allowedCalls';
import { createOptNMM, ShowEscMenu2 } from './bar';
import { mouseOutNMM, mouseOverNMM } from './button';
import { getSectionConfigHTML } from './pages/personalSettings';
import { getCheckBoxConfig, getSectionConfig, setMMCheckBoxConfig } from './pages/sections';
import { showPageConfigMM } from './pages/settingsPage';
import { showPageToolsMM } from './pages/toolsPage';
import { onCloseTransitionCombo } from './pages/transitions';
import { MainMenu2 } from './quickMenus';

/** Painted buttons name it. */
addActions({ MainMenu2 });

export const iconMenu = {
  MainMenu2,
  ShowEscMenu2,
  createOptNMM,
  getCheckBoxConfig,
  getSectionConfig,
  getSectionConfigHTML,
  mouseOutNMM,
  mouseOverNMM,
  onCloseTransitionCombo,
  setMMCheckBoxConfig,
  showPageConfigMM,
  showPageToolsMM,
};
