/** The script of the hidden data frames. A dashboard opens dozens of them, so this one stays small. */
import { GetElementWithId } from '../webclient/common/elements';

export const published = { GetElementWithId };
Object.assign(window, published);
