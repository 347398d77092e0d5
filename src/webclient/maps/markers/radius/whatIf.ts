/** Formulas of the dashboard may use the place: then it has to work with the new one. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import { readablePage } from '../../../common/windows/otherPages';
import { fieldOfDashboard, stage } from '../settings/stagePage';
import '../settings/sharedValues/radius';
import { chosenIndicator } from './shownMarkers';

const mapId = () => `MAP${page.iMapIndex}`;

/** The main page remembers which map has had the dashboard posted: after that, the dashboard's page is a new one. */
export function setMapStatus(status: string): void {
  const main = mainPage();
  if (main) main.MapStatus = status;
}

function mainPage() {
  return readablePage(stage.parent);
}

/**
 * @param field where one of the new values can be typed over
 * @returns whether the dashboard is posted: what else there is to do is up to its next page
 */
export function runWhatIf(field: HTMLInputElement): boolean {
  if (mainPage()?.MapStatus !== mapId() && page.bMustRefresh_RI) {
    const indicator = fieldOfDashboard('mapCurrentInd');
    if (indicator) indicator.value = String(chosenIndicator() ?? '');
    setMapStatus(mapId());
    call(stage, { ExecWhatIf: [null, field] });
    page.bMustRefresh_RI = false;
    if (!stage.bOffline) return true;
  }
  setMapStatus('');
  return false;
}
