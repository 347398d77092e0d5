import { page } from '../../../page';
import { hiddenFrame } from '../../common/hiddenFrames';
import { getColsInfoGJD } from '../../data/dataPage/componentColumns';
import { fillDataPage } from '../../data/dataPage/testPage';
import { getsubData } from '../../data/subResult/getsubData';

/** Puts data into the frame of a request, for tests. The rows and the settings are those of `fillDataPage`. */
export function answerRequest(frameId: string, ...data: Parameters<typeof fillDataPage>): void {
  fillDataPage(...data);
  const { aDims, aIndKeys, aIndNames, oResult } = page;
  const answer = { getColsInfoGJD, getsubData, aDims, aIndKeys, aIndNames, oResult, sFilter: '' };
  Object.assign(hiddenFrame(`frameAppCache${frameId}`).contentWindow ?? {}, answer);
}
