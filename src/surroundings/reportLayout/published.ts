/** What the layout of a report offers by name to the menus, the selection and the frames around. */
import { mayAddElement } from './adding/addElement';
import { mayAddSection } from './adding/addSection';
import { GetConsecElement } from './bands/band';
import { editXML } from './bands/editXML';
import { VOCABULARY } from './definition/vocabulary';
import { DelSection, mayDelCut } from './deletingSections';
import { openReport } from './openReport';
import { GetNumberSections, GetReportSection, GetSection, GetSubsection, getSecPart } from './parts';

export const reportLayout = {
  ...VOCABULARY,
  DelSection,
  GetConsecElement,
  GetNumberSections,
  GetReportSection,
  GetSection,
  GetSubsection,
  editXML,
  getSecPart,
  mayAddElement,
  mayAddSection,
  mayDelCut,
  openReport,
};
