/** The script of the main page. */
import { dragging } from '../webclient/common/dragging/published';
import { common } from '../webclient/common/published';

export const published = { ...common, ...dragging };
Object.assign(window, published);
