/** What maps offer to the dashboard that they stand on. */
import { MapData, MapReg_Change_Ind, ShowMapRegIndMenu } from './markers/mapServer/mapEvents';
import { clsMapRegion } from './model/map';
import { validateMapfontD3 } from './model/viewFont';
import { endMakingBubbles } from './valueCells/bubblePictures';
import './valueCells/mapPainter';
import { ScsHasMapRI } from './radiusOfInfluence';
import { views } from './views/published';

export const maps = {
  ...views,
  MapData,
  MapReg_Change_Ind,
  ScsHasMapRI,
  ShowMapRegIndMenu,
  clsMapRegion,
  endMakingBubbles,
  validateMapfontD3,
};
