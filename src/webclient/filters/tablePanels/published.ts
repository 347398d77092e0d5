/** What a dashboard offers by name to its filter panels: to their markup, and to whoever fills them. */
import { setFilterShowHide } from './applyingList';
import { initializeTableFilterMD } from './building';
import { SHTColF } from './choosingColumns';
import { SHTF, SHTVisF } from './choosingRows';
import { SHLiTF, SHTFShowZ } from './listItems';

export const tablePanels = { SHLiTF, SHTColF, SHTF, SHTFShowZ, SHTVisF, initializeTableFilterMD, setFilterShowHide };
