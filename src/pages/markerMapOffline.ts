/** The script of the frame that shows markers on a stored picture of the map, where there is no connection. */
import { publish } from '../page';
import { offlineMap } from '../webclient/maps/markers/offline/published';

export const published = { ...offlineMap };
publish(published);
