/** What pages and the phone's native layer find by name of the user's own servers. */
import { updateCurrWebViewVals } from '../screen';
import { jovrelLoginService } from '../signIn/accountCheck';
import { showLoginPage } from '../signIn/loginPage';
import {
  jovrelBloatComboProjects,
  jovrelBloatComboProjectsCallback,
  jovrelBloatComboServers,
  onComboServerJovrelChange,
} from './selectors';
import {
  jovrelBloatServersListContent,
  jovrelServersFooterButtonsEnable,
  onButtonAddNewServerClick,
  onButtonBackToLoginClick,
  onButtonBackToLoginContinue,
  onButtonConfigServersClick,
  onButtonDeleteServerClick,
  onButtonDeleteServerConfirm,
  onButtonDlgAddNewServerClick,
  onButtonDlgEditServerClick,
  onButtonEditServerClick,
  onButtonSetDefaultServerClick,
  onListviewServerSelected,
} from './serversPage';

export const servers = {
  jovrelBloatComboProjects,
  jovrelBloatComboProjectsCallback,
  jovrelBloatComboServers,
  jovrelBloatServersListContent,
  jovrelLoginService,
  jovrelServersFooterButtonsEnable,
  jovrelUpdateComboProjects: onComboServerJovrelChange,
  jovrelUpdateComboProjectsCallback: showLoginPage,
  onButtonAddNewServerClick,
  onButtonBackToLoginClick,
  onButtonBackToLoginContinue,
  onButtonConfigServersClick,
  onButtonDeleteServerClick,
  onButtonDeleteServerConfirm,
  onButtonDlgAddNewServerClick,
  onButtonDlgEditServerClick,
  onButtonEditServerClick,
  onButtonSetDefaultServerClick,
  onComboProjectJovrelChange: updateCurrWebViewVals,
  onComboServerJovrelChange,
  onListviewServerSelected,
};
