/** What pages with tables offer by name to the server's pages. */
import { hiderowtt } from './model/rowTooltip';

export const table = { hiderowtt };
