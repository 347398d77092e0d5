/** What every page offers by name to the server's pages and to other frames. */
import { GetElementWithId } from './elements';

export const common = { GetElementWithId };
