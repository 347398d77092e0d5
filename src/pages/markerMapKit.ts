/** The script of the frame that shows a dashboard's members as markers on the map kit. */
import '../webclient/maps/markers/settings/onMapKit';
import { publish } from '../page';
import '../webclient/common/requests/addresses';
import { markerMapOnMapKit } from '../webclient/maps/markers/publishedOnMapKit';
import { startMapKit } from '../webclient/maps/markers/startUp/kitTokens';

export const published = { ...markerMapOnMapKit };
publish(published);
startMapKit();
