/** The bands of a section as authors have laid them out. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import type { StoredSection } from '../../../../src/surroundings/reportLayout/definition/report';
import { NEW_SECTION, type SectionSettings } from '../../../../src/surroundings/reportLayout/definition/sections';
import { readKnown } from '../../../../src/surroundings/reportLayout/definition/settings';
import { type Dimension, dimensionWith } from '../../../business/cube';
import { type Band, readBandToShow } from './bands';
import type { ReportElement } from './elements';

/**
 * Makes the bands of a stored section ready for reading. `bandsOf` reads the settings and each
 * band, then adjusts two of them: `splitHeader` moves labels that are repeated for each group into
 * a band of their own, and `withTotalTitle` puts the title of the totals into the footer. Both
 * return new bands and leave those they are given as they are. The order of `groupBreaks` is also
 * the order of the levels for whatever groups the rows.
 */
export interface GroupBreak {
  readonly id: string;
  readonly dimension: Dimension;
  readonly before: Band;
  readonly after: Band;
  /** Each of its groups does. */
  readonly beginsPage: boolean;
}

export interface SectionBands {
  readonly settings: SectionSettings;
  readonly header: Band;
  /** Column names that stand above the rows of each group, and not above all of them. */
  readonly headerInGroups?: Band;
  readonly body: Band;
  readonly footer: Band;
  /** From the outermost to the innermost. */
  readonly groupBreaks: readonly GroupBreak[];
}

const { RepLabel, RepTotal } = ELEMENT_TYPES;

export function bandsOf(stored: StoredSection): SectionBands {
  const settings = readKnown(stored.settings, NEW_SECTION);
  const groupBreaks = stored.groupBreaks.flatMap(({ dimension: key, more, ...bands }, place) => {
    // The number in the fallback id counts the stored breaks, including any that are dropped
    // below. The second one is `Cut2` even if the first has no dimension, which matters because
    // sorts refer to groups by this id.
    const { id, Rep_bOnePerPage: beginsPage } = readKnown(more, { id: `Cut${place + 1}`, Rep_bOnePerPage: false });
    const dimension = dimensionWith(Number(key));
    const before = readBandToShow(bands.before);
    const after = readBandToShow(bands.after);
    // A break whose dimension is not found disappears together with its bands and makes no level.
    return dimension ? { id, dimension, before, after, beginsPage } : [];
  });
  const header = readBandToShow(stored.header);
  const body = readBandToShow(stored.body);
  // The body is needed here because its first element may lend its position to the title.
  const footer = withTotalTitle(readBandToShow(stored.footer), settings.sTotalTitle, body);
  // Without groups the header stays whole, and labels marked for each group stand once above all
  // rows.
  const headers = groupBreaks.length > 0 ? splitHeader(header) : { header };
  return { settings, ...headers, body, footer, groupBreaks };
}

function splitHeader(header: Band): Pick<SectionBands, 'header' | 'headerInGroups'> {
  const isRepeated = ({ type, Rep_bEachCut }: ReportElement) => type === RepLabel && Rep_bEachCut;
  const repeated = header.elements.filter(isRepeated);
  if (repeated.length === 0) return { header };
  const elements = header.elements.filter((element) => !isRepeated(element));
  // A header left with nothing is hidden, so that it takes no room as an empty band. The repeated
  // labels keep the other properties of the header, its visibility among them.
  return {
    header: { ...header, elements, isVisible: header.isVisible && elements.length > 0 },
    headerInGroups: { ...header, elements: repeated },
  };
}

/** In the place of what names the totals, or else beside them, below the first column. */
function withTotalTitle(footer: Band, title: string, { elements: [first] }: Band): Band {
  const total = footer.elements.find(({ type }) => type === RepTotal);
  if (!title || !total) return footer;
  const { Rep_top, Rep_height, Rep_FontBold } = total;
  // A label counts as beside the total when their tops differ by less than the total's height.
  // With a top of 40 and a height of 20, labels at 21 to 59 match and one at 60 does not.
  const isBeside = (element: ReportElement) =>
    element.type === RepLabel && Math.abs(element.Rep_top - Rep_top) < Rep_height;
  const name = footer.elements.find(isBeside);
  // Without such a label, a copy of the first body element becomes one: it keeps its horizontal
  // place and takes top and weight from the total. `Rep_bAsVariable` is switched off, or the copy
  // would be collected as a variable of the footer too.
  const named = name ?? (first && { ...first, type: RepLabel, Rep_top, Rep_FontBold, Rep_bAsVariable: false });
  // There is neither a label nor a first column to copy, so the title is not shown.
  if (!named) return footer;
  const others = footer.elements.filter((element) => element !== name);
  // The caption is set on a copy. The renamed label moves to the front, and `others` leaves the
  // old one out so that it does not appear twice.
  return { ...footer, elements: [{ ...named, Rep_caption: title }, ...others] };
}
