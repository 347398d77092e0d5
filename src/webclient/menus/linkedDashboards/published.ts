import { ShowTreeScsMenu } from './menu';
import { ShowTreeScsMenu_SubGrupos } from './subGroups';

export const linkedDashboards = { ShowTreeScsMenu, ShowTreeScsMenu_SubGrupos };
