/** What pages with tables offer by name to the server's pages. */
import { hiderowtt } from './model/rowTooltip';
import { setAdvTextDataForRowTooltip } from './rowTooltips/rowTooltips';

export const table = { hiderowtt, setAdvTextDataForRowTooltip };
