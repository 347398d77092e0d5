/** What maps offer to the dashboard that they stand on. */
import { MapData, MapReg_Change_Ind, ShowMapRegIndMenu } from './markers/mapServer/mapEvents';
import { clsMapRegion } from './model/map';
import { validateMapfontD3 } from './model/viewFont';
import { endMakingBubbles } from './valueCells/bubblePictures';
import './valueCells/mapPainter';
import { mapServices } from './services/published';
import { views } from './views/published';

export const maps = {
  ...views,
  ...mapServices,
  MapData,
  MapReg_Change_Ind,
  ShowMapRegIndMenu,
  clsMapRegion,
  endMakingBubbles,
  validateMapfontD3,
};
