/** Everything that concerns the whole page is chosen here: by the main menu, the explorer, shortcuts and other pages. */

import { page } from '../../../page';
import { tell } from '../../common/dialogs/tell';
import { getckIdparam } from '../../common/requests/addresses';
import { stagePage } from '../../common/requests/stagePages';
import { isSet } from '../../common/values/flags';
import '../../data/stageState/userValues';
import { HideNewMainMenu } from '../../stage/menusInView/hidingIconMenu';
import { Stage } from '../../stage/opening/stages';
import { editStage } from '../dashboards/designing';
import { SetConfig, switchSetting } from '../dashboards/keepSettings';
import { ProcessBPM } from '../drillChoices/projectItems';
import { mayUse } from '../rights';
import { changeLanguage } from './changeLanguage';
import { languageOf, numberedCommands } from './numberedCommands';
import { deleteStage, switchDefaultStage, switchFavourite } from './ownDashboards';
import { ProcessFavs, ProcessReps } from './savedAnalyses';
import { saveTransitions } from './saveTransitions';
import { openWindow } from './serverPages';
import { openEnterpriseManager } from './tasks';

/** What else a caller tells: the number of the dashboard, or the folder to show. */
type Addition = string | number | undefined;

/** By how a text option begins, the first that fits. */
const namedCommands: readonly (readonly [RegExp, (rest: string, addition: Addition, option: string) => void])[] = [
  [/^ChartMenu$/, () => !page.gbExpress && switchSetting('showChartMenu')],
  [/^RepAdmin$/, (_, folder) => manageReports(folder)],
  [/^ShowEASToolBar$/, () => !page.gbExpress && switchSetting('bshowEASToolbar')],
  [/^MultipleWindows$/, () => !page.gbExpress && switchSetting('bMultipleWindows')],
  [/^BPM/, (_, __, option) => ProcessBPM(option)],
  [/^FAV_DASH_/, (stage) => Stage(stagePage(stage))],
  [/^FAV/, (_, __, option) => mayUse('bSeg_NF') && ProcessFavs(option)],
  [/^REP/, (_, __, option) => mayUse('bShowRep') && ProcessReps(option)],
  [/^TSK/, (rest) => mayUse('bHarlune') && changeTasks(rest.includes('DEL'))],
  [/^EST,/, editStage],
  [/^DST,/, deleteStage],
  [/^SETDEFDASHWEB$/, () => switchDefaultStage('Web')],
  [/^SETDEFDASHMOBILE$/, () => switchDefaultStage('Mobile')],
  [/^SETDEFDASH$/, () => switchDefaultStage('Web')],
  [/^SETFAVDASH$/, switchFavourite],
  [/^FloatingMenus$/, () => switchSetting('ucfFLOATING_MENUS')],
  [/^transitionOptions$/, () => saveTransitions(storeTransitions)],
];

export function MainMenu(option: string | number, addition?: Addition): void {
  HideNewMainMenu();
  if (typeof option === 'number') runNumbered(option, addition);
  else runNamed(option, addition);
}

function runNumbered(option: number, addition: Addition): void {
  const language = languageOf(option);
  if (language !== undefined) changeLanguage(language);
  else numberedCommands[option]?.(addition === undefined ? undefined : Number(addition));
}

function runNamed(option: string, addition: Addition): void {
  const [beginning, run] = namedCommands.find(([pattern]) => pattern.test(option)) ?? [];
  if (beginning) run?.(option.replace(beginning, ''), addition, option);
}

function storeTransitions(effects: string, takeBack: () => void): void {
  SetConfig('ucfTRANSITION_OPTIONS', 628, effects, {
    failed(message) {
      takeBack();
      tell(message);
    },
  });
}

function manageReports(folder: Addition): void {
  if (page.gbExpress) return;
  const hasFavourites = page.aKeysFAVS.length > 0 && isSet(page.bSeg_NF);
  if (hasFavourites || mayUse('bShowRep')) openEnterpriseManager(folder);
}

function changeTasks(deletes: boolean): void {
  openWindow(`del_task.php?DeleteTask=${deletes ? 1 : 0}&_child=:child:${getckIdparam()}`, [430, 315]);
}
