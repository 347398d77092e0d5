import { radioInfluencia } from './dialog';
import { getKeyOLAP, LookFor } from './keys';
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
  LookFor,
  RefreshingChangeInd_ForRadio,
  alreadyFound,
  checkUpdateRadioInfluencia,
  doRefreshTableRI,
  getKeyOLAP,
  objRadioInfluenciaLatLng,
  radioInfluencia,
  refreshRadioInfluencia,
};
