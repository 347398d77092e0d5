/** The script of the dialog in which people choose the layers of a map that a map server draws. */
import { publish } from '../page';
import { common } from '../webclient/common/published';
import { catalogue } from '../webclient/data/catalogue/published';
import { mapLayers } from '../webclient/maps/markers/mapServer/layers/published';

export const published = { ...common, ...catalogue, ...mapLayers };
publish(published);
