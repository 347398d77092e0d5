import { page } from '../../../page';
import { hiddenFrame } from '../../common/requests/hiddenFrames';
import { getsubData } from '../subResult/getsubData';
import { getColsInfoGJD } from './componentColumns';
import { fillDataPage } from './testPage';
import { getUniqueFilter } from './uniqueFilter';

/** Puts data into the frame of a request, for tests. The rows and the settings are those of `fillDataPage`. */
export function answerRequest(frameId: string, ...data: Parameters<typeof fillDataPage>): void {
  fillDataPage(...data);
  const { aDims, aDimsDTK, aIndKeys, aIndNames, aIndFormats, oResult, bTendencia, bComparative } = page;
  const values = { aDims, aDimsDTK, aIndKeys, aIndNames, aIndFormats, oResult, bTendencia, bComparative, sFilter: '' };
  const answer = { getColsInfoGJD, getsubData, getUniqueFilter, ...values };
  Object.assign(hiddenFrame(`frameAppCache${frameId}`).contentWindow ?? {}, answer);
}
