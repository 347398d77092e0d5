/** The settings of the dashboard itself, spread over tabs of their own. Each change goes to the server at once. */
import { page } from '../../../../page';
import type { Cell } from '../../../../surroundings/ui/cell';
import { ui } from '../../../../surroundings/ui/ui';
import { attempt } from '../../../common/attempt';
import '../../../common/texts/table';
import '../../mainPage/layoutParts';
import { reloadDetailsRestoreTab } from '../backups/list';
import { restoreCheckDashSaved } from '../backups/restoring';
import '../detailTabs';
import { attachFilterForm } from '../popupFilters/form';
import { closeColourPicker } from './background';
import { buildCache } from './cache';
import { buildProperties } from './properties';
import { noteShownSettings, renewDetails } from './renewal';
import { buildSizes } from './sizes';
import { stageEntry, storedText } from './stored';

const RESTORE = 'details_restore';

/**
 * Clears the tab and builds everything again from the stored settings, so it can run over an older
 * build. Without a cell for the details it does nothing.
 */
export function buildDetails(): void {
  const place = page.objFormTabs?.cells('details');
  if (!place) return;
  const { ML } = page;
  place.content.replaceChildren();
  const tabs = ui.tabs(place.content);
  page.detailTabbar = tabs;
  const pictures = document.querySelector<HTMLInputElement>('form[action*="upload"] input[type="file"]');
  if (pictures) pictures.accept = 'image/*';
  const look = { image_sel: storedText('picture'), palette: storedText('palette') };
  const parts: [id: string, label: string, build: (tab: Cell) => void][] = [
    ['details_size', ML[289], ({ content }) => buildSizes(content)],
    ['details_cache', ML.Cache, ({ content }) => buildCache(content)],
    ['details_properties', ML[101], ({ content }) => buildProperties(content)],
    ['details_templates', ML[862], (tab) => tab.load('editstagewiz.php', look)],
    [RESTORE, ML[51], reloadDetailsRestoreTab],
    ['details_filters', ML.pop_filters, () => attachFilterForm(stageEntry())],
  ];
  for (const [id, label, build] of parts) {
    const tab = tabs.add(id, label);
    // The tab is added before its build runs on its own, so a part that fails leaves its tab
    // unfinished and the rest still follows.
    attempt({ [id]: () => build(tab) });
  }
  // Comes after the build: what the page holds now is what later pages are compared with.
  noteShownSettings();
  tabs.on('click', (id) => {
    closeColourPicker();
    // A new page isn't compared while the templates are open, so their changes are caught here,
    // when people press another tab.
    renewDetails();
    if (id === RESTORE) restoreCheckDashSaved();
  });
}

/**
 * Null tells the rest that no details are showing.
 */
export function forgetDetails(): void {
  page.detailTabbar?.element.remove();
  page.detailTabbar = null;
}
