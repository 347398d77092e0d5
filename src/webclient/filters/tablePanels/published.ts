/** What a dashboard offers by name to its filter panels: to their markup, and to whoever fills them. */
import { setFilterShowHide } from './applyingList';
import {
  createTableColFilterComp,
  createTableFilterComp,
  getDivComponentTF,
  initializeTableFilterMD,
} from './building';
import { SHTableColFilter, SHTColF } from './choosingColumns';
import { getFormulaVisSel, SHTableFilter, SHTableVisFilter, SHTF, SHTVisF } from './choosingRows';
import { getTableColFilterInfo } from './columnItems';
import { SHLiTF, SHTFShowZ } from './listItems';
import { getTableFilterInfo, getTableVisibilitiesInfo } from './rowItems';

export const tablePanels = {
  SHLiTF,
  SHTColF,
  SHTF,
  SHTFShowZ,
  SHTVisF,
  SHTableColFilter,
  SHTableFilter,
  SHTableVisFilter,
  createTableColFilterComp,
  createTableFilterComp,
  getDivComponentTF,
  getFormulaVisSel,
  getTableColFilterInfo,
  getTableFilterInfo,
  getTableVisibilitiesInfo,
  initializeTableFilterMD,
  setFilterShowHide,
};
