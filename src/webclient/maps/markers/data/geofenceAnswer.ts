/** The answer of the dialog in which people say what a geofence belongs to. */
import { page } from '../../../../page';
import type { MapPath } from '../../../../surroundings/mapping/engine';
import '../settings/frameSettings';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/geofences';
import { giveUpWaiting, stopLooking } from './waits';

/**
 * Looks once. The dashboard holds "!" until the dialog answers, and "*" or nothing when it was given up.
 * @param polygon that the dialog is about: meanwhile people may select another
 */
export function checkUpdatePending(polygon = page.selectedShape): void {
  try {
    const answer = stage.sGoogleMapUpdate;
    if (answer === '!') return;
    stopLooking();
    if (answer && answer !== '*') takeAnswer(answer, polygon);
  } catch (error) {
    giveUpWaiting('checkUpdatePending', error);
  }
}

/** The geofence takes it over, and the next one begins with the same analysis and dimension. */
function takeAnswer(answer: string, polygon: MapPath | undefined): void {
  const [analysis = '', dimKey = '', dimElemKey = '', name = ''] = answer.split('_XWSep_');
  const geofence = polygon && page.geometricFigureArrayData[page.polysArray.indexOf(polygon)];
  if (!geofence) return;
  const [anaKey = ''] = analysis.split('_XWSepVal_');
  Object.assign(geofence, { anaKey, dimKey, dimElemKey, cercaName: name || geofence.cercaName });
  page.cercaAnalisisKey = anaKey;
  page.aCercaDimKey = [dimKey, ...(page.aCercaDimKey || []).slice(1)];
  stage.sGoogleMapUpdate = '';
}
