/** Which icons the main menu offers, by what the person may do here. */
import { page } from '../../../page';
import '../../common/device/browser';
import { isInApp } from '../../common/pageContext';
import '../../common/texts/table';
import '../../data/masterFilter/entries';
import '../../data/stageState/userValues';
import '../../stage/lifeCycle/inheritedValues';
import '../mainMenu/classicMenu';
import { HavePrivileges } from '../rights';

/**
 * An icon made below has either runs or opens, not both.
 */
export interface Icon {
  id: string;
  image: string;
  tooltip: string;
  /** The option of the main menu that it runs, or else the menu or page that it opens. */
  runs?: string | number;
  /**
   * The numbers used here are 2, 3, 12 and 14, and quickMenus.ts has an entry for them in its
   * tables of menus and pages. A new number needs an entry there too.
   */
  opens?: number;
}

interface Group {
  icons: readonly Icon[];
  /** What stands behind it, by its id. */
  separator?: string;
}

/**
 * Rights and page settings are read anew at each call. A group whose icons are all refused stays
 * in the result with an empty list and its separator, so whoever paints the groups has to expect
 * that.
 */
export function groupsOfIcons(): Group[] {
  return [
    { icons: dashboards(), separator: 'nmm_sep1' },
    { icons: designs(), separator: 'nmm_sep2' },
    { icons: messages(), separator: 'nmm_sep3' },
    { icons: settings() },
  ];
}

/**
 * Refresh has no condition, so this group has at least one icon.
 */
function dashboards(): Icon[] {
  const { ML, gbExpress } = page;
  // One right covers two icons: the menu of exports (2) and number 14, which runs command 7.
  const exports = !gbExpress && HavePrivileges(1008);
  return [
    { id: 'nmm_refresh', image: 'mm_refresh.png', tooltip: ML[302], runs: 43 },
    ...when(HavePrivileges(1003), { id: 'nmm_dashexpl', image: 'mm_dashboardexplorer.png', tooltip: ML[48], runs: 3 }),
    ...when(HavePrivileges(1001), {
      id: 'nmm_defdash',
      image: 'mm_defaultdashboard.png',
      tooltip: `${ML[784]} - ${ML[46]}`,
      runs: 1,
    }),
    ...when(HavePrivileges(1002), {
      id: 'nmm_prevdash',
      image: 'mm_previousdashboard.png',
      tooltip: `${ML[784]} - ${ML[47]}`,
      runs: 2,
    }),
    ...when(
      exports,
      { id: 'nmm_expdash', image: 'mm_export_dash.png', tooltip: ML[614], opens: 2 },
      { id: 'nmm_cuadimp', image: 'mm_cuadernoimp.png', tooltip: ML[192], opens: 14 },
    ),
    ...when(page.sGDims, { id: 'mm_fildim', image: 'mm_popupfilters.png', tooltip: ML.fildim, runs: 58 }),
    ...when(!gbExpress && page.bMasterFilter, {
      id: 'mm_masterfilter',
      image: 'mm_masterfilter.png',
      tooltip: ML.autofilterbdashs,
      runs: 52,
    }),
  ];
}

function designs(): Icon[] {
  const { ML, gbExpress, bSeg_NF, bShowRep } = page;
  // Both designers below depend on this; the icon for analyses doesn't.
  const isAtDesk = !gbExpress && !page.bIsMobile && !isInApp();
  const designs = isAtDesk && !page.ghProduction && page.bShowWebDesigner && HavePrivileges(1023);
  const analyses = HavePrivileges(1004) && HavePrivileges(1017) && bSeg_NF && !page.ucfDISABLE_FAV_EDITION;
  // bShowRep is enough alone, while favourites count only together with bSeg_NF. With bShowRep
  // off, a filled aKeysFAVS and bSeg_NF off, the icon stays away.
  const hasSaved = bShowRep || (page.aKeysFAVS.length > 0 && bSeg_NF);
  return [
    ...when(designs, { id: 'mm_webdesigner', image: 'mm_webdesigner.png', tooltip: ML.webdesigner, runs: 53 }),
    ...when(isAtDesk && bShowRep && !page.ucfDISABLE_REPORT_EDITION, {
      id: 'mm_ars',
      image: 'mm_ars.png',
      tooltip: ML.reportdesigner,
      runs: 54,
    }),
    ...when(analyses, { id: 'mm_eas', image: 'mm_eas.png', tooltip: ML[89], runs: 55 }),
    ...when(!gbExpress && HavePrivileges(1017) && hasSaved, {
      id: 'nmm_adminreport',
      image: 'mm_adminreport.png',
      tooltip: ML[666],
      runs: 'RepAdmin',
    }),
  ];
}

function messages(): Icon[] {
  const { ML } = page;
  const hasForum = HavePrivileges(1011) && !page.bIsMobile && page.bColaborativeAnalisis;
  // Barred inside the app, but not by bIsMobile, which bars the forum instead.
  const hasDeliveries = page.bHarlune && HavePrivileges(1010) && !isInApp();
  return [
    ...when(hasForum, { id: 'nmm_socialbi', image: 'mm_socialbi.png', tooltip: ML.foro, runs: 22 }),
    ...when(hasDeliveries, { id: 'nmm_harlune', image: 'mm_harlune.png', tooltip: ML.sendbymail, runs: 56 }),
  ];
}

function settings(): Icon[] {
  const { ML, gbExpress } = page;
  const canLeave = page.sLogginFrom === 'XYLAR' && !page.gbQTM_WMode;
  return [
    ...when(!gbExpress, { id: 'nmm_tools', image: 'tools.PNG', tooltip: ML.tools, opens: 12 }),
    ...when(!gbExpress && HavePrivileges(1014), {
      id: 'nmm_config',
      image: 'mm_configuracion.png',
      tooltip: ML[440],
      opens: 3,
    }),
    ...when(canLeave, { id: 'nmm_close', image: 'mm_close.png', tooltip: ML[712], runs: 18 }),
  ];
}

/**
 * Made for spreading: a refusal gives an empty list, which leaves no gap among the neighbours.
 * Truthiness decides, so 0, an empty text or undefined refuses. The icons are arguments and thus
 * already built, so their tooltips are read from ML even when they are refused.
 */
function when(isOffered: unknown, ...icons: Icon[]): Icon[] {
  return isOffered ? icons : [];
}
