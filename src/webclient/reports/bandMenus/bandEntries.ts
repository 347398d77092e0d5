/** What the menu offers for a band with all that lies in it. */
import { page } from '../../../page';
import type { BandNode } from '../../../surroundings/reportLayout/bands/band';
import '../../analysis/reports/layout/designer';
import { type MenuEntry, SEPARATOR, when } from '../../common/menus/entries';
import { getStrBool } from '../../common/values/storedValues';
import '../../common/texts/table';
import { withIcon } from '../../data/catalogue/dimensionMenus/groupedEntries';
import { entry } from '../../designer/menus/table/entries';
import { containerTarget } from '../choices/target';
import { reportPage } from '../reportPage';
import { templateLists } from '../templates/lists';
import { addEntries } from './addEntries';
import { isGroupBand } from './target';

/** Where the report's settings tell whether its title has a page of its own. */
const TITLE_ALONE = 19;

/**
 * Puts the parts in their fixed order and leaves the details to the functions for each submenu.
 * The ticks show the state of the band that containerTarget finds. It takes no arguments, so
 * GetSectionTitleMenu stores the pressed band on the page before it builds the menu.
 */
export function bandEntries(sectionId: string, kind: string | undefined): MenuEntry[] {
  const { ML } = page;
  const target = containerTarget();
  // Undefined if there is no target; the ticks that depend on it then stay off.
  const band = target?.band?.divPart;
  // Counted from 0, so this is the twentieth value. A shorter list gives undefined, which is
  // tested below before getStrBool reads it.
  const titleAlone = page.arrParamRep.split(',')[TITLE_ALONE];
  const isTitle = sectionId === 'ReportTitle';
  const { keys, labels } = templateLists(sectionId);
  // Separators that belong to an optional entry stand inside its `when`. Otherwise a band that is
  // no group would show two of them in a row between adding and deleting.
  return [
    ...when(
      isTitle,
      entry('bALONE', ML[801], 'new_page_each_cut.gif', titleAlone !== undefined && getStrBool(titleAlone)),
    ),
    { title: withIcon(ML[101], 'comp_properties.gif'), entries: propertyEntries(band) },
    ...when(keys.length > 0, { keys, labels }),
    SEPARATOR,
    { title: withIcon(ML[157], 'comp_agregar.gif'), entries: addEntries(target?.section ?? null, kind) },
    ...when(
      isGroupBand(kind),
      SEPARATOR,
      entry('CUT,1PG', ML[739], 'new_page_each_cut.gif', target?.groupBreak?.oCut.Rep_bOnePerPage),
    ),
    SEPARATOR,
    { title: withIcon(ML[689], 'comp_borrar.gif'), entries: deletionEntries(kind) },
    SEPARATOR,
    entry('XML', `${ML[81]} XML`, 'xml.gif', Boolean(band?.Rep_xmlcode)),
  ];
}

/**
 * Of the entries for the image, fitting is the one with a state, so it alone gets a tick, taken
 * from the band.
 */
function propertyEntries(band: BandNode | undefined): MenuEntry[] {
  const { ML } = page;
  const image = [
    entry('RP_IMAGE_SEL', ML[362], 'image_sel.gif'),
    entry('RP_IMAGE_DEL', ML[85], 'image_del.gif'),
    entry('RP_IMAGE_FIT', ML[590], 'image_fit.gif', band?.Rep_bPicStreched),
  ];
  return [
    entry('RP_BCKGCOLOR', ML[104], 'back_color.gif'),
    { title: withIcon(ML[361], 'image.gif'), entries: image },
    entry('RP_SHOWHIDE', ML[583], 'show_hide.gif'),
  ];
}

function deletionEntries(kind: string | undefined): MenuEntry[] {
  const { ML } = page;
  // The last section has to stay: with one section 1 > 1 is false and the entry is missing. Bands
  // other than the body don't offer it at all.
  const canDeleteSection = kind === 'body' && reportPage.GetNumberSections() > 1;
  return [
    entry('DEL_COMP_ALL', ML[690], 'comp_borrar_all.gif'),
    entry('DEL_COMP_GRP', ML[691], 'comp_borrar_temp.gif'),
    ...when(isGroupBand(kind), SEPARATOR, entry('DEL,CUT', ML[605], 'del_cut.gif')),
    ...when(canDeleteSection, SEPARATOR, entry('DEL,SEC', ML[578], 'del_section.gif')),
  ];
}
