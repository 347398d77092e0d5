/**
 * What a dashboard knows of the person who looks at it. It takes over these values while its scripts load, so that the
 * server's page and all that follows find them.
 */
import { page, type StagePage } from '../../../page';
import { copy } from '../../common/values/deepCopy';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import { openerPage } from '../../common/windows/otherPages';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/pageContext';
import type { Key } from '../catalogue/cubes';
import { type LabelList, ReplaceMLStageVars } from './menuLabels';

declare module '../../../page' {
  interface PageState {
    /** By the code of a menu entry, whether the person may use it. Nearly all codes that are missing are allowed. */
    aMenuConf: Record<Key, boolean>;
    /** The person's own templates for analyses: keys and names, in parallel. */
    keys_Ana_Templates: Key[];
    descs_Ana_Templates: string[];
    /** Dashboards without table menus and most options. */
    gbExpress: boolean;
    bshowEASToolbar: boolean;
    /** Export and print are separate entries of the menus. */
    bSep_Exp_Print: boolean;
    /** Today, as the server writes it, and the person's name: new comments carry both. */
    sFechaActual: string;
    sUserName: string;
    userlangkey: Key;
    /** The menus offer the explorer. */
    bMenuExplorer: boolean;
    /** Menus of the project manager: the dashboard's first, then those of tables and cells. */
    aKeysBPM: unknown[];
    aNamsBPM: LabelList;
    /** The menu of favourites: what it opens and what it deletes. */
    aKeysFAVS: unknown[];
    aNamsFAVS: LabelList;
    /** The favourite dashboards, in parallel. */
    aKeysFAVSxUSR: Key[];
    aNamsFAVSxUSR: string[];
    /** The person has tasks to edit or delete. */
    bHaveAdvsTasks: boolean;
    /** The menu of reports, in the form of the favourites'. */
    aKeysREPS: unknown[];
    aNamsREPS: LabelList;
    /** The look of dimension filters; its fields are joined by "|". */
    sDesignTemplateMD: string;
    /** Reports and components have toolbars that float over them. */
    ucfFLOATING_MENUS: boolean;
    /** In the phone app, dashboards still ask for their data. */
    bGJDOffline: boolean;
    /** The designer and what is still in development are hidden. */
    ghProduction: boolean;
  }
}
page.aMenuConf ??= {};
page.keys_Ana_Templates ??= [];
page.descs_Ana_Templates ??= [];
page.gbExpress ??= false;
page.bshowEASToolbar ??= false;
page.bSep_Exp_Print ??= true;
page.sFechaActual ??= '';
page.sUserName ??= '';
page.userlangkey ??= 2;
page.bMenuExplorer ??= true;
page.aKeysBPM ??= [];
page.aNamsBPM ??= [];
page.aKeysFAVS ??= [];
page.aNamsFAVS ??= [];
page.aKeysFAVSxUSR ??= [];
page.aNamsFAVSxUSR ??= [];
page.bHaveAdvsTasks ??= false;
page.aKeysREPS ??= [];
page.aNamsREPS ??= [];
page.sDesignTemplateMD ??= '';
page.ucfFLOATING_MENUS ??= false;
page.bGJDOffline ??= true;
page.ghProduction ??= false;
takeSwitchesAsTexts(
  'gbExpress',
  'bshowEASToolbar',
  'bSep_Exp_Print',
  'bMenuExplorer',
  'bHaveAdvsTasks',
  'ucfFLOATING_MENUS',
  'bGJDOffline',
  'ghProduction',
);

const LISTS = [
  'aMenuConf',
  'keys_Ana_Templates',
  'descs_Ana_Templates',
  'aKeysBPM',
  'aNamsBPM',
  'aKeysFAVS',
  'aNamsFAVS',
  'aKeysFAVSxUSR',
  'aNamsFAVSxUSR',
  'aKeysREPS',
  'aNamsREPS',
];

/** What counts where the other page lacks the value: nobody gets a right by an omission. */
const VALUES = {
  CurrentUserKey: -1,
  bChangePass: false,
  bGJDOffline: true,
  bHaveAdvsTasks: false,
  bHaveNewMsgs: false,
  bMenuExplorer: false,
  bSep_Exp_Print: false,
  bshowEASToolbar: false,
  gbExpress: false,
  ghProduction: false,
  sDesignTemplateMD: '',
  sFechaActual: '',
  sLogginFrom: 'XYLAR',
  sUserName: '',
  ucfFLOATING_MENUS: false,
  userlangkey: 2,
};

/** The page that opened this one, when it knows who the person is. */
export function openerWithUser(): StagePage | undefined {
  const opener = openerPage();
  return opener?.CurrentUserKey === undefined ? undefined : opener;
}

/** Takes everything from the page that opened this one or, if that knows nobody, from the page around it. */
export function takeUserValues(): void {
  const holder = openerWithUser() ?? parentPage();
  if (holder?.CurrentUserKey === undefined) return;
  ReplaceMLStageVars('bpm', holder.aNamsBPM);
  ReplaceMLStageVars('fav', holder.aNamsFAVS);
  for (const name of LISTS) copy(Reflect.get(holder, name) ?? [], Reflect.get(page, name));
  for (const [name, missing] of Object.entries(VALUES)) Reflect.set(page, name, Reflect.get(holder, name) ?? missing);
}
takeUserValues();
