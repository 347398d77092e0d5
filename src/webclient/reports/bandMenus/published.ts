/** The menus of bands and sections, by the names that the layout of the report calls. */
import { GetMiscMenuST, GetSectionTitleMenu, GetSTMenu } from './bandMenu';

export const bandMenus = { GetMiscMenuST, GetSTMenu, GetSectionTitleMenu };
