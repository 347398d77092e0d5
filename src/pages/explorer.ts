/** The script of the page with the trees of dashboards, cubes, analyses and reports. */
import { common } from '../webclient/common/published';
import { catalogue } from '../webclient/data/catalogue/published';
import { periods } from '../webclient/data/periods/published';
import { trees } from '../webclient/mainframe/tree/published';

export const published = { ...common, ...catalogue, ...periods, ...trees };
Object.assign(window, published);
