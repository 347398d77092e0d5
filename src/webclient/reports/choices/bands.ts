/** What is chosen for a band, or a group. */
import { page } from '../../../page';
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import '../../common/texts/table';
import { operandText, readElements } from '../operands';
import { reportPage } from '../reportPage';
import type { ContainerChoice } from './target';

export const bands: Readonly<Record<string, ContainerChoice>> = {
  'CUT,1PG': ({ groupBreak }) => {
    // Without a group break in the target nothing changes; with one, the setting is turned over on
    // the node of the break.
    if (groupBreak) groupBreak.oCut.Rep_bOnePerPage = !groupBreak.oCut.Rep_bOnePerPage;
  },
  RP_IMAGE_FIT: ({ band }) => {
    if (!band) return;
    band.divPart.Rep_bPicStreched = !band.divPart.Rep_bPicStreched;
    // A hidden band just keeps the new setting; the picture is set anew at once where the band is
    // visible.
    if (band.divPart.Rep_bVisible) band.setBackgroundImage();
  },
  RP_SHOWHIDE: ({ band }) => band?.UpdatebVisible(),
  XML: ({ band }) => band && editXML(band),
};

/** The names of the parts around the sections, by their ids. */
const PARTS: Readonly<Record<string, 600 | 601 | 602 | 603 | undefined>> = {
  ReportHeader: 600,
  ReportTitle: 601,
  ReportSummary: 602,
  ReportFoot: 603,
};

/** The text can name what lies on the band. */
function editXML(band: Band): void {
  const { RepDimension, RepIndicator, RepTotal, RepCalculated, RepVariable, RepLabel } = reportPage;
  const types: number[] = [];
  // The type numbers serve as places in a sparse array: a type of 7 would put a 1 at types[7] and
  // leave the places between empty, so a type can be looked up by its number.
  for (const type of [RepDimension, RepIndicator, RepTotal, RepCalculated, RepVariable, RepLabel]) types[type] = 1;
  const operands = readElements(band.getElementsWithWork(false, '', '', types)).map(operandText);
  const { id, ariaLabel, textContent, Rep_xmlcode } = band.divPart;
  // An id outside PARTS gives undefined, and the title is then the aria-label, or the text content
  // where that attribute is missing.
  const part = PARTS[id];
  reportPage.editXML(part ? page.ML[part] : (ariaLabel ?? textContent), Rep_xmlcode, operands);
}
