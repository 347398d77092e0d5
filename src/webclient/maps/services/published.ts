/** What the dashboard does for the frames of its marker maps, and for the dialogs about them. */
import { getDistanceFromLatLonInKm } from './distance';
import { editCercas, editCercasModalValues, filteringCercas, googleMapModalValuesUpdate } from './geofenceDialogs';
import { afterDeleteCercas, afterGetCercas, deleteCercas, getCercas } from './geofenceRequests';
import { restoreMapCurrentConfig } from './keptSettings';
import { getMapCategoryName } from './mapKinds';
import { setMapCellInfo } from './namedCells';
import { OpendhtmlDialog_, radioInfluencia } from './radiusDialog';
import { ScsHasMapRI } from './radiusMaps';
import { receiveInfo, upDateInfluencia } from './radiusRequest';

export const mapServices = {
  OpendhtmlDialog_,
  ScsHasMapRI,
  afterDeleteCercas,
  afterGetCercas,
  deleteCercas,
  editCercas,
  editCercasModalValues,
  filteringCercas,
  getCercas,
  getDistanceFromLatLonInKm,
  getMapCategoryName,
  googleMapModalValuesUpdate,
  radioInfluencia,
  receiveInfo,
  restoreMapCurrentConfig,
  setMapCellInfo,
  upDateInfluencia,
};
