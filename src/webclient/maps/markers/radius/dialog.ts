/** The button that asks for a place, and for how much around it counts. */
import { page } from '../../../../page';
import { call } from '../../../common/attempt';
import '../../../stage/lifeCycle/thisStage';
import { readDataRequest } from '../../services/radiusRequest';
import { giveUpWaiting, waitForDialog } from '../data/waits';
import '../settings/frameSettings';
import { stage } from '../settings/stagePage';
import '../settings/sharedValues/radius';
import { chosenIndicator } from './shownMarkers';
import { checkUpdateRadioInfluencia } from './takeSettings';

const FIRST_RADIUS = 1;

export function radioInfluencia(): void {
  try {
    const data = stage.oXylarMaps?.[`MapReg${page.iMapIndex}`]?.objJovrelDataInf;
    if (typeof data !== 'string') throw new Error('The map does not say where its data come from');
    const about = {
      mapID: `MAP${page.iMapIndex}`,
      stage: stage.nAuxStage ?? '',
      nRadio: FIRST_RADIUS,
      nCube: page.iCube,
      nDim: page.iDim,
      nDimCercana: page.iDimAgr,
      currentInd: Number.parseInt(String(chosenIndicator() ?? -1), 10),
      ...readDataRequest(data),
    };
    page.bMustRefresh_RI = true;
    const open = () => call(stage, { radioInfluencia: page.bMapKit ? [about, true] : [about] });
    waitForDialog(open, 500, checkUpdateRadioInfluencia);
  } catch (error) {
    giveUpWaiting('radioInfluencia', error);
  }
}
