/** What the layout of a report offers by name to the menus, the selection and the frames around. */
import { mayAddElement } from './adding/addElement';
import { mayAddSection } from './adding/addSection';
import { GetConsecElement } from './bands/band';
import { editXML } from './bands/editXML';
import { ELEMENT_TYPES } from './definition/elements';
import { GROUP_BREAK, PROPERTIES } from './definition/marks';
import { DelSection, mayDelCut } from './deleting';
import { openReport } from './openReport';
import { GetNumberSections, GetReportSection, GetSection, GetSubsection, getSecPart } from './parts';

/** What a section or an element shows, and the types of concepts. */
const KINDS = { JovrelCube: 0, Concept: 1, CptNormal: 0, CptSQL: 1, CptSP: 2 } as const;

export const reportLayout = {
  ...ELEMENT_TYPES,
  ...KINDS,
  DelSection,
  GetConsecElement,
  GetNumberSections,
  GetReportSection,
  GetSection,
  GetSubsection,
  XWCut: GROUP_BREAK,
  XWProps: PROPERTIES,
  editXML,
  getSecPart,
  mayAddElement,
  mayAddSection,
  mayDelCut,
  openReport,
};
