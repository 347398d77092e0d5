/** The script of the frame that shows a dashboard's members as markers on a street map. */
import { publish } from '../page';
import '../webclient/common/requests/addresses';
import { markerMap } from '../webclient/maps/markers/published';

export const published = { ...markerMap };
declare module '../page' {
  interface PublishedBy {
    markerMap: typeof published;
  }
}
publish(published);
