/** What the page of an analysis offers by name to its toolbar. */
import { tableWithAllRows } from '../../../table/body/longTables/longTables';
import { DisBtPerTB } from './analysisButtons';
import { fSetValueItemTB } from './elements';
import { DisNavPage, DisReportPending } from './reportButtons';
import { CheckTBLoading, fEnableItemTB } from './toolbarButtons';

export const toolbarButtons = {
  CheckTBLoading,
  DisBtPerTB,
  DisNavPage,
  DisReportPending,
  fEnableItemTB,
  fSetValueItemTB,
  tableWithAllRows,
};
