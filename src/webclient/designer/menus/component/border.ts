/** The border of a component, as its menu offers it. */
import { page } from '../../../../page';
import { choice, keysOf, labelsOf, type MenuEntry, type MenuRow } from '../../../common/menus/entries';
import type { MenuLabels } from '../../../common/menus/quickMenu';
import '../../../common/texts/table';
import { propertiesOf } from '../../layout/components';
import { numberOf } from '../properties';

/** The component's border stands at that place of its properties. */
export function borderMenu(component: string, place: number): MenuEntry {
  return { labels: getBorderMenu(component, place), keys: keysOf(borders(component, place)) };
}

export function getBorderMenu(sCompId: string, nIndex: number): MenuLabels {
  return labelsOf(page.ML[595], borders(sCompId, nIndex));
}

/** The last two have a second code. */
function borders(component: string, place: number): MenuRow[] {
  const { ML } = page;
  const border = numberOf(propertiesOf(component)[place]);
  return [
    choice('Border0', ML[245], border === 0),
    choice('Border1', ML[127], border === 1),
    choice('Border2', ML[596], border === 2 || border === 4),
    choice('Border3', ML[597], border === 3 || border === 5),
  ];
}
