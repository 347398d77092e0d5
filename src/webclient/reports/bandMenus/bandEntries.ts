/** What the menu offers for a band with all that lies in it. */
import { page } from '../../../page';
import type { BandNode } from '../../../surroundings/reportLayout/bands/band';
import { reportParameters } from '../../analysis/reports/layout/designer';
import { choice, type MenuEntry, SEPARATOR, when } from '../../common/menus/entries';
import { getStrBool } from '../../common/storedValues';
import '../../common/texts/table';
import { containerTarget } from '../choices/target';
import { reportPage } from '../reportPage';
import { templateLists } from '../templates/lists';
import { addEntries } from './addEntries';
import { isGroupBand } from './target';

/** Where the report's settings tell whether its title has a page of its own. */
const TITLE_ALONE = 19;

export function bandEntries(sectionId: string, kind: string | undefined): MenuEntry[] {
  const { ML } = page;
  const target = containerTarget();
  const band = target?.band?.divPart;
  const titleAlone = reportParameters()[TITLE_ALONE];
  const isTitle = sectionId === 'ReportTitle';
  const { keys, labels } = templateLists(sectionId);
  return [
    ...when(isTitle, choice('bALONE', ML[801], titleAlone !== undefined && getStrBool(titleAlone))),
    { title: ML[101], entries: propertyEntries(band) },
    ...when(keys.length > 0, { keys, labels }),
    SEPARATOR,
    { title: ML[157], entries: addEntries(target?.section ?? null, kind) },
    ...when(isGroupBand(kind), SEPARATOR, choice('CUT,1PG', ML[739], target?.groupBreak?.oCut.Rep_bOnePerPage)),
    SEPARATOR,
    { title: ML[689], entries: deletionEntries(kind) },
    SEPARATOR,
    choice('XML', `${ML[81]} XML`, Boolean(band?.Rep_xmlcode)),
  ];
}

function propertyEntries(band: BandNode | undefined): MenuEntry[] {
  const { ML } = page;
  const image = [
    choice('RP_IMAGE_SEL', ML[362]),
    choice('RP_IMAGE_DEL', ML[85]),
    choice('RP_IMAGE_FIT', ML[590], band?.Rep_bPicStreched),
  ];
  return [choice('RP_BCKGCOLOR', ML[104]), { title: ML[361], entries: image }, choice('RP_SHOWHIDE', ML[583])];
}

function deletionEntries(kind: string | undefined): MenuEntry[] {
  const { ML } = page;
  const canDeleteSection = kind === 'body' && reportPage.GetNumberSections() > 1;
  return [
    choice('DEL_COMP_ALL', ML[690]),
    choice('DEL_COMP_GRP', ML[691]),
    ...when(isGroupBand(kind), SEPARATOR, choice('DEL,CUT', ML[605])),
    ...when(canDeleteSection, SEPARATOR, choice('DEL,SEC', ML[578])),
  ];
}
