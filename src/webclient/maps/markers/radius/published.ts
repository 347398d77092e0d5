import { radioInfluencia } from './dialog';
import { getKeyOLAP } from './keys';
import { refreshRadioInfluencia } from './run';
import { alreadyFound } from './shownMarkers';
import { doRefreshTableRI } from './tables';
import {
  checkUpdateRadioInfluencia,
  KillInterval_ForRadio,
  objRadioInfluenciaLatLng,
  RefreshingChangeInd_ForRadio,
} from './taking';

export const radius = {
  KillInterval_ForRadio,
  RefreshingChangeInd_ForRadio,
  alreadyFound,
  checkUpdateRadioInfluencia,
  doRefreshTableRI,
  getKeyOLAP,
  objRadioInfluenciaLatLng,
  radioInfluencia,
  refreshRadioInfluencia,
};
