/** The script of the stage page. */
import { common } from '../webclient/common/published';
import { data } from '../webclient/data/published';

export const published = { ...common, ...data };
Object.assign(window, published);
