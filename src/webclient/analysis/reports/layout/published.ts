/** What changes the pages and sections of a report, by the names that its designer calls them by. */
import { SetVisibilityReport } from './elementVisibility';
import { SetPivSepModalValues, setPivSep } from './gaps';
import { GetPageSizeValues, SetPageSizeModalValues } from './pageSize';
import { dcb_showOrderSections_eas, setOrderSections, showOrderSections } from './sectionOrder';

export const reportLayout = {
  GetPageSizeValues,
  SetPageSizeModalValues,
  SetPivSepModalValues,
  SetVisibilityReport,
  dcb_showOrderSections_eas,
  setOrderSections,
  setPivSep,
  showOrderSections,
};
