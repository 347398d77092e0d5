/** The buttons over the map that save a geofence, delete it, and choose which ones show. */
import { page } from '../../../../page';
import type { MapPath } from '../../../../surroundings/mapping/engine';
import { call } from '../../../common/attempt';
import '../../../common/texts/table';
import { checkUpdatePending } from '../data/geofenceAnswer';
import { giveUpWaiting, stopLooking, waitForDialog } from '../data/waits';
import '../settings/frameSettings';
import { logFrameFailure } from '../settings/log';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/geofences';
import { removeGeofence, WITHOUT_COLOUR } from './geofences';
import { refreshCercas, showChosen } from './loading';
import { clearSelection } from './selection';

/** A dialog of the dashboard asks what the selected geofence belongs to, and stores it. */
export function saveMap(): void {
  try {
    const polygon = page.selectedShape;
    const geofence = polygon && page.geometricFigureArrayData[page.polysArray.indexOf(polygon)];
    if (!geofence) return;
    const points = polygon.path.map(({ lat, lng }) => `${plainNumber(lat)},${plainNumber(lng)}`).join('|');
    const colour = polygon.style.fill ?? WITHOUT_COLOUR;
    const open = () => {
      const { dimKey, dimElemKey, cercaName, anaKey } = geofence;
      call(stage, { editCercas: [page.iCube, dimKey, dimElemKey, cercaName, anaKey, colour, points] });
    };
    waitForDialog(open, 1000, () => checkUpdatePending(polygon));
  } catch (error) {
    giveUpWaiting('saveMap', error);
  }
}

/** Never "1e-7". */
function plainNumber(degrees: number): string {
  return degrees.toLocaleString('en', { maximumFractionDigits: 15, useGrouping: false });
}

/** Those that the server has not answered about: a second click asks for nothing more. */
const beingDeleted = new Set<MapPath>();

/** One that the server doesn't delete stays on the map. */
export async function deleteSelectedShape(): Promise<void> {
  const polygon = page.selectedShape;
  if (!polygon || beingDeleted.has(polygon)) return;
  beingDeleted.add(polygon);
  try {
    const index = page.polysArray.indexOf(polygon);
    const name = page.geometricFigureArrayData[index]?.cercaName ?? '';
    if (index >= 0 && !confirm(`${page.ML[777]} : ${name} ?`)) return;
    if (name && !(await deleteCercas(index))) return;
    if (polygon === page.selectedShape) clearSelection();
    removeGeofence(polygon);
  } catch (error) {
    logFrameFailure('deleteSelectedShape', error);
  } finally {
    beingDeleted.delete(polygon);
  }
}

/** @returns whether the server has it no more. It has never had one without a name. */
export async function deleteCercas(index: number): Promise<boolean> {
  const geofence = page.geometricFigureArrayData[index];
  if (!geofence?.cercaName) return true;
  const { dimKey, dimElemKey, cercaName, anaKey } = geofence;
  return (await stage.deleteCercas?.(page.iCube, dimKey, dimElemKey, cercaName, anaKey)) !== false;
}

/** Asks of which analysis and dimensions the geofences are to show. */
export function filterCercas(): void {
  try {
    const open = () => {
      const dimensions = (page.aCercaDimKey || []).join('|');
      call(stage, { filteringCercas: [page.iCube, dimensions, page.cercaAnalisisKey || ''] });
    };
    waitForDialog(open, 250, checkUpdateFilterCercasPending);
  } catch (error) {
    giveUpWaiting('filterCercas', error);
  }
}

/** Looks once whether the dialog has answered. */
export function checkUpdateFilterCercasPending(): void {
  try {
    const answer = stage.sGoogleMapUpdate;
    if (answer === '!') return;
    stopLooking();
    if (!answer || answer === '*') return;
    const choice = answer.split('_XWSep_');
    if (stage.sGoogleMapCercasPreserve) stage.sGoogleMapCercasPreserve[`MAP${page.iMapIndex}`] = choice;
    showChosen(choice);
    refreshCercas();
  } catch (error) {
    giveUpWaiting('checkUpdateFilterCercasPending', error);
  }
}
