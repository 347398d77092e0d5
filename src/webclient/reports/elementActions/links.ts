/** Where readers get from an element: to other reports, or to a section of this one. */
import { page } from '../../../page';
import type { ReportElement } from '../../../surroundings/reportLayout/elements/reportElement';
import { openWindowDialog } from '../../common/dialogs/opening';
import { getckIdparam } from '../../common/requests/addresses';
import '../../common/texts/table';

type Asked = readonly [asking: ReportElement];

const LONGEST_NAME = 40;

/**
 * The element goes along with the question, so the answer is written to it whatever menu is open
 * by then.
 */
export function Linker_Reports(asking: ReportElement): void {
  const given = [window, page.ML[665], page.arrSections, page.arrParamRep, asking.element.Rep_sLinker];
  const address = `rep_linker.php${getckIdparam('?')}`;
  openWindowDialog<Asked, string>(address, given, [asking], 650, 625, dcb_Linker_Reports_menucomponent);
}

/** An empty answer removes the links. */
export function dcb_Linker_Reports_menucomponent(answer: string, [{ element }]: Asked): void {
  element.Rep_sLinker = answer;
}

/** The list begins with the section that the element leads to now. */
export function Link_Section(asking: ReportElement): void {
  const sections = Array.from(page.arrSections ?? []).flatMap((section) => {
    // Empty places in the list are skipped.
    if (!section) return [];
    const { id, section_name } = section.divSection;
    return [{ id, entry: `${id}|${listedName(section_name)}` }];
  });
  // Without a link, or when its section is gone, nothing is found and the list begins with "None".
  const current = sections.find(({ id }) => id === asking.element.Rep_sLinkerSec);
  // The current section comes twice, in front and at its usual place. "None" has an empty id, so
  // choosing it answers ''.
  const entries = [...(current ? [current.entry] : []), `|${page.ML[245]}`, ...sections.map(({ entry }) => entry)];
  const list = entries.join('_XWSep_').replaceAll(',', '_XWSCOMA_');
  const given = [page.ML[783], window, page.ML[578], 'SEL', list, ''];
  openWindowDialog<Asked, string>(
    `ask_data.php${getckIdparam('?')}`,
    given,
    [asking],
    400,
    180,
    SetLinkSectModalValues,
  );
}

function listedName(name: string): string {
  // Cut first and stripped of "|" afterwards, so a cut name can end up shorter than 40. "|" has to
  // go because it parts the id from the name in an entry.
  const short = name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME - 3)}...` : name;
  return short.replaceAll('|', '');
}

export function SetLinkSectModalValues(section: string | null | undefined, [{ element }]: Asked): void {
  // Null or undefined keeps the link, while an empty text removes it; `||` would lose that
  // difference.
  element.Rep_sLinkerSec = section ?? element.Rep_sLinkerSec;
}
