/** What the app does for the pages in its frames. */
import { addressOnServer } from '../addresses';
import { ableToContact, checkServerConnection } from '../reachability';
import { closeCurrentFS, showCloseFSToolbar } from './fullScreen';
import { handlerPostMessage } from './messageRelay';
import { onNetworkChange } from './networkChange';
import { resetToDefaultSettings, setBackgroundStyleToPage, switchToXWFrame } from './stageReport';

export const services = {
  ableToContact,
  addressOnServer,
  checkServerConnection,
  closeCurrentFS,
  handlerPostMessage,
  onNetworkOffline: () => onNetworkChange(),
  onNetworkOnline: () => onNetworkChange(),
  resetToDefaultSettings,
  setBackgroundStyleToPage,
  showCloseFSToolbar,
  switchToXWFrame,
};
