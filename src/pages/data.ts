/** The script of the hidden data frames. A dashboard opens dozens of them, so this one stays small. */
import { dataPage } from '../webclient/data/dataPage/published';

export const published = { ...dataPage };
Object.assign(window, published);
