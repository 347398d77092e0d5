/** Tables and maps that show the indicator of the value that was clicked last. */
import { page, pageWith, type StagePage } from '../../../page';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import { isSet } from '../../common/values/flags';
import { sameKey } from '../../common/values/sameKey';
import type { Key } from '../../data/catalogue/cubes';
import '../../data/stageState/components';
import { LOADED } from '../../table/model/arrival';
import { tableWithId } from '../../table/model/tablesOfPage';
import '../declaration/declaring';
import { getCELL_idx, shownCell } from '../lookups';
import { setCellFill } from '../painting/setCellFill';

declare module '../../../page' {
  interface PageState {
    /** A map of markers is to show another indicator. Its frame takes this back once it has drawn. */
    bExecutingIndChangeOnMap: boolean;
  }
}
page.bExecutingIndChangeOnMap ??= false;

const stage = window as unknown as StagePage;

export function switchIndicator(component: string, indicator: Key): void {
  if (component.startsWith('TD')) switchTable(component, indicator);
  else if (component.startsWith('MAP')) switchMap(component, indicator);
}

/** Without its data in the page, the server has to bring the table with the other indicator. */
function switchTable(id: string, indicator: Key): void {
  if (tableWithId(id)?.nDataFromGJD !== LOADED && !isSet(stage.dashTDENLByDemand)) {
    hiddenFrame(`frameUpd${id}`);
    pageWith<StagePage>(window, 'setChangeInd')?.setChangeInd([indicator], [id]);
  }
  pageWith<StagePage>(window, 'ChangeInd')?.ChangeInd(indicator, [id]);
}

/** The map's own cell has its own indicator; without a cell for another one, it goes on with that, too. */
function switchMap(id: string, indicator: Key): void {
  const map = stage.oXylarMaps?.[id];
  const other = sameKey(map?.indicator, indicator) ? undefined : page.aCells[getCELL_idx(`${id}_${indicator}`)];
  const cell = other ?? page.aCells[getCELL_idx(id)];
  if (map) {
    const settings = page.aGoogleMapConfig[id.replace('MAP', 'MapReg')];
    if (settings) settings.CurrentInd = cell?.nIndicator ?? indicator;
    map.current_CI = other === undefined ? '' : `_${indicator}`;
    if (!isSet(map.bMapReader)) page.bExecutingIndChangeOnMap = true;
  }
  if (cell) setCellFill(getCELL_idx(shownCell(cell).sId));
}
