/** The main menu as a list: it offers what the person may do here, and nothing of it runs here. */
import { page } from '../../../page';
import { isReadDashboard } from '../../common/pageKind';
import '../../common/device/browser';
import { fieldWithId } from '../../common/elements';
import {
  choice,
  type FinishedMenu,
  type MenuEntry,
  openMenu,
  SEPARATOR,
  when,
  withoutLooseSeparators,
} from '../../common/menus/entries';
import type { MenuKeys, MenuLabels } from '../../common/menus/quickMenu';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/pageContext';
import '../../common/texts/table';
import '../../data/stageState/userValues';
import { GetStageAct } from '../../stage/lifeCycle/stageNumber';
import '../../stage/lifeCycle/thisStage';
import '../dashboards/keepSettings';
import { HavePrivileges } from '../rights';
import { MainMenu } from './commands';
import { FIRST_LANGUAGE } from './languageMenu';
import './ownDashboards';
import { takeSwitchesAsTexts } from '../../common/values/flags';

declare module '../../../page' {
  interface PageState {
    /** The server's page offers the designer. */
    bShowWebDesigner: boolean;
    /** The operating system of the server: only "WIN" makes slides. */
    sPHP_SO?: string;
  }
}
page.bShowWebDesigner ??= true;
takeSwitchesAsTexts('bShowWebDesigner');

export function ShowEscMenu(event: MouseEvent): void {
  const entries = entriesOfMainMenu();
  openMenu(event, entries, (key) => MainMenu(key as string | number));
}

export function entriesOfMainMenu(): MenuEntry[] {
  const groups = [goTo(), explorer(), ...(page.gbExpress ? [] : professionalGroups()), aboutAndExit()];
  return withoutLooseSeparators(groups.flatMap((group) => [...group, SEPARATOR]));
}

function professionalGroups(): MenuEntry[][] {
  return [analyses(), designer(), learning(), models(), documents(), configuration()];
}

function goTo(): MenuEntry[] {
  const { ML } = page;
  const stage = Number(GetStageAct());
  const isDefault = stage === Number(parentPage()?.StageDefault);
  const hasPrevious = Boolean(fieldWithId('PrevStage')?.value);
  return [
    choice(43, ML[302]),
    ...when(HavePrivileges(1001), choice(1, `${ML[784]} - ${ML[46]}`)),
    ...when(HavePrivileges(1002), choice(2, `${ML[784]} - ${ML[47]}`, false, !hasPrevious)),
    ...when(stage !== -1 && HavePrivileges(1022), choice('SETDEFDASH', ML[46], isDefault)),
  ];
}

function explorer(): MenuEntry[] {
  return when(HavePrivileges(1003), choice(3, page.ML[48]));
}

function analyses(): MenuEntry[] {
  const { ML, bShowRep, bSeg_NF, bSeg_NFPlantillas, aKeysFAVS, aNamsFAVS } = page;
  const hasFavourites = aKeysFAVS.length > 0;
  const managesReports = HavePrivileges(1017) && (bShowRep || (hasFavourites && bSeg_NF));
  const favourites = when(HavePrivileges(1017) && hasFavourites, finished(aNamsFAVS, aKeysFAVS));
  const published = [...when(bSeg_NF, choice(10, ML[58])), ...when(bShowRep, choice(12, ML[575]))];
  return [
    ...when(managesReports, choice('RepAdmin', ML[666])),
    ...when(HavePrivileges(1004) && bSeg_NF, { title: ML[49], entries: [choice(4, ML[50]), ...favourites] }),
    ...when(HavePrivileges(1012) && bSeg_NFPlantillas && !page.bIsMobile, choice(23, ML[201])),
    ...when(HavePrivileges(1009) && published.length > 0, { title: ML[57], entries: published }),
  ];
}

function designer(): MenuEntry[] {
  const { ML } = page;
  if (!page.bShowWebDesigner || !HavePrivileges(1023) || page.bIsMobile || page.ghProduction) return [];
  const main = parentPage();
  const canDelete = (main?.aDashsWDKeysDel?.length ?? 0) > 0;
  const entries = [
    choice(27, ML[50]),
    ...when(canDelete, finished(main?.aDashsWDNamsOpen, main?.aDashsWDKeysOpen)),
    ...when(canDelete, finished(main?.aDashsWDNamsDel, main?.aDashsWDKeysDel)),
    ...when(main?.bDashEditionMode, SEPARATOR, choice(42, `${ML[529]} (${ML.Stage})`)),
  ];
  return [{ title: 'WebDesigner', entries: [{ title: ML[59], entries }] }];
}

function learning(): MenuEntry[] {
  if (page.bIsMobile) return [];
  const { ML, aKeysBPM, aNamsBPM } = page;
  return [
    ...when(HavePrivileges(1007), choice(24, ML[530])),
    ...when(HavePrivileges(1011), choice(22, ML[93])),
    ...when(HavePrivileges(1005) && aKeysBPM.length > 0, finished(aNamsBPM[0], aKeysBPM[0])),
  ];
}

function models(): MenuEntry[] {
  if (page.bIsMobile) return [];
  const { ML } = page;
  const hasRights = Object.keys(page.aMenuConf).length > 0;
  const modelManager = [
    choice(30, ML[787]),
    SEPARATOR,
    { title: ML[788], entries: [choice(31, ML[789]), choice(32, ML[790])] },
    { title: ML[791], entries: [choice(33, ML[792]), choice(34, ML[793])] },
    SEPARATOR,
    choice(35, ML[794]),
    choice(36, ML[795]),
  ];
  return [
    ...when(hasRights && HavePrivileges(1018), { title: ML[786], entries: modelManager }),
    ...when(hasRights && HavePrivileges(1019), choice(37, ML[796])),
    ...when(page.gbQTM_WMode, { title: ML[806], entries: [choice(38, ML[804]), choice(39, ML[805])] }),
  ];
}

function documents(): MenuEntry[] {
  const { ML, bSeg_PDF, bSeg_PPT } = page;
  const makesSlides = parentPage()?.sPHP_SO === 'WIN';
  const files = [
    choice(8, 'PDF', false, !isReadDashboard() || !bSeg_PDF),
    choice(26, 'PPT', false, !isReadDashboard() || !makesSlides || !bSeg_PPT),
  ];
  const tasks = [
    choice(20, ML[145]),
    ...when(page.bHaveAdvsTasks, choice('TSK_EDIT', ML[81]), choice('TSK_DEL', ML[193])),
    ...when(page.gbQTM_WMode, SEPARATOR, choice(40, 'Harlune Web G6')),
  ];
  return [
    ...when(HavePrivileges(1006), choice(7, ML[53])),
    ...when(HavePrivileges(1008), { title: ML[54], entries: [{ title: ML[614], entries: files }, choice(9, ML[615])] }),
    ...when(HavePrivileges(1010), { title: ML[94], entries: tasks }),
  ];
}

function configuration(): MenuEntry[] {
  if (!HavePrivileges(1014)) return [];
  const { ML, aLanguageKeys, userlangkey } = page;
  const [title = '', ...names] = page.aLanguageDescs;
  const languages = names.map((name, at) => {
    const key = Number(aLanguageKeys[at] ?? 0); // pages write it as a text, too
    return choice(key, name, key - FIRST_LANGUAGE === Number(userlangkey));
  });
  const changesPassword = page.bChangePass && HavePrivileges(1016) && !page.gbQTM_WMode;
  const entries = [
    ...when(HavePrivileges(1013), choice('ChartMenu', ML[505], Boolean(page.showChartMenu))),
    choice('FloatingMenus', ML[909], Boolean(page.ucfFLOATING_MENUS)),
    choice('ShowEASToolBar', ML[538], Boolean(page.bshowEASToolbar)),
    choice('MultipleWindows', ML[687], Boolean(page.bMultipleWindows)),
    ...when(changesPassword, choice(15, ML[64])),
    ...when(HavePrivileges(1015) && names.length > 0, { title, entries: languages }),
  ];
  return [{ title: ML[440], entries }];
}

function aboutAndExit(): MenuEntry[] {
  const { ML } = page;
  return [
    { title: ML[65], entries: [choice(16, ML[564]), choice(25, ML[565])] },
    choice(17, ML[66]),
    ...when(page.sLogginFrom === 'XYLAR' && !page.gbQTM_WMode, choice(18, ML[712])),
  ];
}

/** Lists that others made come in the form of a finished menu. */
function finished(labels: unknown, keys: unknown): FinishedMenu {
  return { labels: (labels ?? []) as MenuLabels, keys: (keys ?? []) as MenuKeys };
}
