/** What the frame of a map without a connection offers by name. */
import { DrillDown } from '../infoWindows/filterByMarker';
import { myErr, myLog } from '../settings/log';
import { Marker } from '../settings/marker';
import { AddArea, addBubble, addImg, addNewBubble } from './drawing';
import { initialize } from './start';

export const offlineMap = { AddArea, DrillDown, Marker, addBubble, addImg, addNewBubble, initialize, myErr, myLog };
