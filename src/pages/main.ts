/** The script of the main page. */
import { common } from '../webclient/common/published';

export const published = { ...common };
Object.assign(window, published);
