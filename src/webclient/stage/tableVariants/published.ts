/** What changes between the variants of a table, by name. */
import { ChartActivate, hideChartByLink } from './charts';
import { checkChartCreated, checkTableCreated, onclickTable_CI } from './copies';
import { showHideEnlTableFilter } from './filterPanels';
import { getMapForTableID, getSetOnlyMapOriginal_VisibleForTableID, MapChangeInd } from './maps';
import { changeDimsIndsTables } from './refreshing';
import { ChangeIndEASSOLO, setChangeInd } from './requests';
import { ChangeInd } from './switching';

export const tableVariants = {
  ChangeInd,
  ChangeIndEASSOLO,
  ChartActivate,
  MapChangeInd,
  changeDimsIndsTables,
  checkChartCreated,
  checkTableCreated,
  getMapForTableID,
  getSetOnlyMapOriginal_VisibleForTableID,
  hideChartByLink,
  onclickTable_CI,
  setChangeInd,
  showHideEnlTableFilter,
};
