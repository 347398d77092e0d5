/** The script of the dialog in which people choose the layers of a map that a map server draws. */
import { page, publish } from '../page';
import { common } from '../webclient/common/published';
import { catalogue } from '../webclient/data/catalogue/published';
import { mapLayers } from '../webclient/maps/markers/mapServer/layers/published';
import { MapData, MapReg_Change_Ind, ShowMapRegIndMenu } from '../webclient/maps/markers/mapServer/mapEvents';

/** For pages that show such a map themselves. */
const events = { MapData, MapReg_Change_Ind, ShowMapRegIndMenu };
export const published = { ...common, ...catalogue, ...mapLayers, ...events };
declare module '../page' {
  interface PublishedBy {
    mapData: typeof published;
  }
}
publish(published);
page.bLoading ??= 1; // nothing of it comes later, so its menus open at once
