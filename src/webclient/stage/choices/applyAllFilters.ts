/** Applies all filters at once. */
import { page } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { setInputUsageStats } from '../../common/requests/usageStatistics';
import { filterInValue } from '../../data/filterText/terms';
import { clickAllInPanel } from '../../data/masterFilter/removal';
import '../../data/stageState/components';
import { loadWithFilters } from '../posts/wholeStage';

/**
 * Loads the dashboard again. Without a server, panels of members whose filter was taken away show that. `takeBack` is for a
 * single choice, when no new page comes.
 */
export function ApplyFilters(takeBack?: () => void): void {
  if (page.bOffline) {
    clearPanels();
    return;
  }
  setInputUsageStats();
  loadWithFilters(takeBack);
  setInputUsageStats(true);
}

function clearPanels(): void {
  for (const [panel, settings] of Object.entries(page.aMetaFilters)) {
    const isChosen = filterInValue(fieldWithId(panel.slice('SH'.length))?.value ?? '') !== '';
    if (!panel.startsWith('SHparamDim_') || !settings || isChosen) continue;
    const [cube, dimensions] = settings;
    for (const dimension of String(dimensions).split(',')) clickAllInPanel(panel, cube, dimension);
  }
}
