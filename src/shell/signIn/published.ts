/** What pages and the phone's native layer find by name of the sign-in. */

import { gatherServicesInfo, sbrGeneration, sbrLoginservice } from './accountCheck';
import { startServerSideSession, startSessionCallback } from './endedSignIn';
import { onKeyDownCheckEnter } from './enterKey';
import { showLoginPage, tuneupLoginPage } from './loginPage';
import { logOut, logOutContinue, onButtonSwitchModeClick } from './logout';
import { okRepositorie } from './repositoryChoice';
import { retrieveLocalStorageUserData } from './savedSignIn';
import { buildUserRepositoriesList, doSignIn, openRepository } from './signInSteps';

export const signIn = {
  buildUserRepositoriesList,
  doSignIn,
  gatherServicesInfo,
  logOut,
  logOutContinue,
  okRepositorie,
  onButtonSwitchModeClick,
  onKeyDownCheckEnter,
  retrieveLocalStorageUserData,
  sbrGeneration,
  sbrLoginservice,
  showLoginPage,
  startServerSideSession,
  startSessionCallback,
  tryToFireInitialStage: openRepository,
  tuneupLoginPage,
};
