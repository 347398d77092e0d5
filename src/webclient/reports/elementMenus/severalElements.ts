/** What several selected elements offer together. They are lined up and made equal by the one selected first. */
import { page } from '../../../page';
import { type MenuEntry, SEPARATOR } from '../../common/menus/entries';
import '../../common/texts/table';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { propertiesMenu } from './propertiesMenu';
import { deleteEntry } from './singleEntries';
import { elementOfMenu } from './target';

/** The element that was pressed decides which properties they can have. */
export function entriesForSeveral(): MenuEntry[] {
  const properties = propertiesMenu(elementOfMenu().node.Rep_type, true);
  return [properties, alignmentOfSeveral(), adjustmentOfSeveral(), SEPARATOR, deleteEntry()];
}

export function alignmentOfSeveral(): MenuEntry {
  const { ML } = page;
  const entries = [
    entry('alignm_left', ML[886], 'alignleft.gif'),
    entry('alignm_vert', ML[887], 'alignvert.gif'),
    entry('alignm_right', ML[888], 'alignright.gif'),
    SEPARATOR,
    entry('alignm_up', ML[889], 'alignup.gif'),
    entry('alignm_hor', ML[890], 'alignhor.gif'),
    entry('alignm_down', ML[891], 'aligndown.gif'),
  ];
  return { title: withIcon(ML[885], 'alignment.gif'), entries };
}

export function adjustmentOfSeveral(): MenuEntry {
  const { ML } = page;
  const entries = [
    entry('adjustmentwidth', ML[893], 'adjustmentwidth.gif'),
    entry('adjustmentheight', ML[894], 'adjustmentheight.gif'),
    entry('adjustmentsize', ML[895], 'adjustmentsize.gif'),
  ];
  return { title: withIcon(ML[892], 'adjustment.gif'), entries };
}
