/** The person's own settings: switches, the language, and dashboards to start with. */
import { page } from '../../../../page';
import { escapeMarkup } from '../../../common/markup';
import { sameKey } from '../../../common/values/sameKey';
import { parentPage } from '../../../common/windows/parentPage';
import '../../../common/texts/table';
import { getDashInfo } from '../../../data/catalogue/dashboards';
import '../../../data/stageState/userValues';
import '../../../stage/lifeCycle/inheritedValues';
import { GetStageAct } from '../../../stage/lifeCycle/stageNumber';
import '../../dashboards/keepSettings';
import { getCheckLang } from '../../mainMenu/languageMenu';
import { namesOfStart } from '../../mainMenu/ownDashboards';
import { HavePrivileges } from '../../rights';
import { buttonMarkup, getCheckBoxConfig, picture, runs, sectionMarkup } from './sections';
import { transitionRow } from './transitions';

/**
 * Stands for "none" both as the current dashboard and as the one to start with.
 */
const NO_DASHBOARD = -1;

/**
 * A refused row is false, and transitionRow gives an empty text when it has nothing to offer; the
 * filter at the end drops both. Rows that are about the current dashboard need one to be open.
 */
export function getSectionConfigHTML(): string {
  const { ML } = page;
  // The number may come as text, so it is converted before the strict comparison: "-1" counts as
  // no dashboard, too.
  const hasDashboard = Number(GetStageAct()) !== NO_DASHBOARD;
  const rows = [
    HavePrivileges(1013) && getCheckBoxConfig([ML[505], page.showChartMenu, 'ChartMenu', 'mm_chkb_ChartMenu']),
    getCheckBoxConfig([ML[909], page.ucfFLOATING_MENUS, 'FloatingMenus', 'mm_chkb_FloatingMenus']),
    getCheckBoxConfig([ML[687], page.bMultipleWindows, 'MultipleWindows', 'mm_chkb_MultipleWindows']),
    HavePrivileges(1015) && rowOf(ML[60], buttonMarkup([7, getCheckLang(), 'changelang.gif', 'MainMenu2'])),
    hasDashboard && HavePrivileges(1022) && startRow('Web') + startRow('Mobile'),
    hasDashboard && HavePrivileges(-2929) && favouriteRow(),
    transitionRow(),
  ];
  return sectionMarkup(picture('configuracion.gif') + escapeMarkup(ML[440]), rows.filter(Boolean).join(''));
}

/**
 * The name is escaped here, but the content goes in as markup, so callers must escape the texts
 * within it.
 */
export function rowOf(name: string, content: string): string {
  return `<div class="mm_setting"><b>${escapeMarkup(name)}</b><div>${content}</div></div>`;
}

/** The dashboard that the person starts with there, and the offer to start with this one. */
function startRow(place: 'Web' | 'Mobile'): string {
  const { ML } = page;
  // Only null or undefined falls back to -1; a start of 0 is kept as a real key.
  const start = parentPage()?.[`StageDefault${place}`] ?? NO_DASHBOARD;
  const [group, name] = namesOfStart(start);
  const shown = `<span id="lbl_mm_gpo_dash_def${place}">${escapeMarkup(group)}</span>`;
  const shownName = `<span id="lbl_mm_dash_def${place}">${escapeMarkup(name)}</span>`;
  const text = `<p class="mm_start">${ML[679]}: ${shown}. ${ML.Stage}: ${shownName}.</p>`;
  return rowOf(`${ML[46]} (${place})`, text + offerToStart(place, start));
}

/**
 * Gives an empty text when the current dashboard already is the start for that place, or when its
 * group or name isn't known, as the label needs the name.
 */
function offerToStart(place: 'Web' | 'Mobile', start: string | number): string {
  const { ML } = page;
  const stage = GetStageAct();
  const [group, name] = getDashInfo(stage);
  if (sameKey(stage, start) || !group || !name) return '';
  const label = `${ML[923]} ${name} ${ML[924]} (${place})`;
  // For "Web" the command is SETDEFDASHWEB, for "Mobile" SETDEFDASHMOBILE.
  const action = runs(`SETDEFDASH${place.toUpperCase()}`);
  const look = picture('custom_dashboard.gif') + escapeMarkup(label);
  return `<button type="button" id="btnMMSetCustDash${place}"${action}>${look}</button>`;
}

function favouriteRow(): string {
  const { ML } = page;
  // Keys are compared with sameKey rather than by includes. Without a parent page or its list, the
  // dashboard counts as no favourite.
  const isFavourite = (parentPage()?.aKeysFAVSxUSR ?? []).some((key) => sameKey(key, GetStageAct()));
  const look = picture(isFavourite ? 'dashfav16.png' : 'dashfav16_0.png') + escapeMarkup(ML[938]);
  // The fav attribute and the picture carry the state; the label is the same in both.
  const state = `id="btnMMSetFavDash" fav="${isFavourite ? 1 : 0}"`;
  return rowOf(ML[714], `<button type="button" ${state}${runs('SETFAVDASH')}>${look}</button>`);
}
