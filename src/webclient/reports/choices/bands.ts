/** What is chosen for a band, or a group. */
import type { Band } from '../../../surroundings/reportLayout/bands/band';
import { operandText, readElements } from '../operands';
import { reportPage } from '../reportPage';
import type { ContainerChoice } from './target';

export const bands: Readonly<Record<string, ContainerChoice>> = {
  'CUT,1PG': ({ groupBreak }) => {
    if (groupBreak) groupBreak.oCut.Rep_bOnePerPage = !groupBreak.oCut.Rep_bOnePerPage;
  },
  RP_IMAGE_FIT: ({ band }) => {
    if (!band) return;
    band.divPart.Rep_bPicStreched = !band.divPart.Rep_bPicStreched;
    if (band.divPart.Rep_bVisible) band.setBackgroundImage();
  },
  RP_SHOWHIDE: ({ band }) => band?.UpdatebVisible(),
  XML: ({ band }) => band && editXML(band),
};

/** The text can name what lies on the band. */
function editXML(band: Band): void {
  const { RepDimension, RepIndicator, RepTotal, RepCalculated, RepVariable, RepLabel } = reportPage;
  const types: number[] = [];
  for (const type of [RepDimension, RepIndicator, RepTotal, RepCalculated, RepVariable, RepLabel]) types[type] = 1;
  const operands = readElements(band.getElementsWithWork(false, '', '', types)).map(operandText);
  reportPage.editXML(band.divPart.ariaLabel ?? '', band.divPart.Rep_xmlcode, operands);
}
