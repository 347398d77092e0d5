/** What a click on a marker does to the dashboard. */
import { page } from '../../../../page';
import '../settings/frameSettings';
import { failureLine } from '../../../common/log';
import { myLog } from '../settings/log';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/markers';

/** @param index the marker's position, or "_" to take the map's filter back */
export function DrillDown(index: number | '_'): void {
  try {
    const marker = index === '_' ? 'XWSREMOVE' : page.aMarkersInf[index];
    if (marker && !page.bRadioEnabled && page.oMap?.ExecuteClickOnGoogleMap && dashboardFillsMap())
      page.oMap.ExecuteClickOnGoogleMap(marker);
    else callServersFunction(index);
  } catch (error) {
    myLog(failureLine('MapVars DrillDown, ', error));
  }
}

/** A dashboard without a single value cell has a map that the server filled, and that answers to clicks itself. */
function dashboardFillsMap(): boolean {
  return !stage.aCellsIdsIndex || Object.keys(stage.aCellsIdsIndex).length > 0;
}

/** The server gives the dashboard functions of its own for each map: one filters, one takes the filter back. */
function callServersFunction(index: number | '_'): void {
  const map = page.iMapIndex;
  if (index === '_') {
    (Reflect.get(stage, `MapReg${map}_Marker_`) as () => void)();
    return;
  }
  const near = page.bMapKit && page.bRadioEnabled && page.aKeyElemsInside.length > 1;
  const filter = Reflect.get(stage, `fMapRegEAS${map}`) as (index: number, members?: string) => void;
  if (near) filter(index, page.aKeyElemsInside.join('_XWAndSep_'));
  else filter(index);
}
