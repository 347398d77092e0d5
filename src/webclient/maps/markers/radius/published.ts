import { radioInfluencia } from './dialog';
import { getKeyOLAP, LookFor } from './memberKeys';
import { alreadyFound } from './shownMarkers';
import { refreshRadioInfluencia } from './showSurroundings';
import { doRefreshTableRI } from './tables';
import {
  checkUpdateRadioInfluencia,
  KillInterval_ForRadio,
  objRadioInfluenciaLatLng,
  RefreshingChangeInd_ForRadio,
} from './takeSettings';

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
