/** What the icons of the main menu open: short menus, whose choices run the main menu's commands, and two pages. */

import { page } from '../../../page';
import { choice, keysOf, labelsOf, type MenuEntry, SEPARATOR } from '../../common/menus/entries';
import { type MenuKeys, type MenuLabels, popUpQuickMenu } from '../../common/menus/quickMenu';
import { isReadDashboard } from '../../common/pageKind';
import { duplicate } from '../../common/values/deepCopy';
import { isSet } from '../../common/values/flags';
import { getMultLanFrase } from '../../common/values/translatedNames';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import type { LabelList } from '../../data/stageState/menuLabels';
import '../../data/stageState/userValues';
import { HideNewMainMenu } from '../../stage/menusInView/hidingIconMenu';
import { MainMenu } from '../mainMenu/commands';
import '../mainMenu/classicMenu';
import { SetCheckLang } from '../mainMenu/languageMenu';
import { showPageConfigMM } from './pages/settingsPage';
import { showPageToolsMM } from './pages/toolsPage';

/**
 * The first label is a title, so in a flat menu the key at place i belongs to the label at i + 1.
 * Both lists must keep their order and length together.
 */
interface Lists {
  labels: MenuLabels;
  keys: MenuKeys;
}

/** Above the pages of settings and tools, where most of these menus open. */
const ABOVE_PAGES = 102;

/**
 * These numbers and those of the menus below don't overlap, so an option does one thing. Number 14
 * opens no page but runs command 7.
 */
const pages: Partial<Record<number, () => void>> = {
  3: showPageConfigMM,
  12: showPageToolsMM,
  14: () => MainMenu(7),
};

/**
 * Functions, so that the lists are made at each opening from what the page holds then.
 */
const menus: Partial<Record<number, () => Lists>> = {
  1: () => listsOf(favourites()),
  2: () => listsOf(exports()),
  4: () => listsOf([choice(16, icon(page.ML[564], 'help_doc.gif')), choice(25, icon(page.ML[565], 'help_video.gif'))]),
  5: () => projects(1),
  6: () => projects(2),
  // Pages write the keys as texts, too, which would be other commands.
  7: () => ({ keys: page.aLanguageKeys.map(Number), labels: SetCheckLang(['', ...page.aLanguageDescs.slice(1)]) }),
  8: () => listsOf(models()),
  9: () => ofDesigner('aDashsWDKeysOpen', 'aDashsWDNamsOpen'),
  10: () => ofDesigner('aDashsWDKeysDel', 'aDashsWDNamsDel'),
  11: () => ({
    keys: listAt(page.aKeysFAVS, 1),
    labels: withoutTitle(copied(page.aNamsFAVS[2], true)),
  }),
};

/**
 * Hides the icon menu first, then opens a page or pops up a menu whose chosen key goes to
 * MainMenu. The option may be text: "7" becomes 7, while a text that is no number finds nothing,
 * and only the hiding remains. The language button of the settings arrives here as 7.
 */
export function MainMenu2(event: Event, option: string | number): void {
  HideNewMainMenu();
  const number = Number(option);
  pages[number]?.();
  const menu = menus[number];
  // Pages end here, as they have no menu. With gbExpress the favourites don't open either.
  if (!menu || (number === 1 && page.gbExpress)) return;
  // Must be set before the menu pops up, or it could lie beneath the sheet whose button opened it.
  if (number >= 5) page.jovrelMenuZIndex = ABOVE_PAGES;
  const { labels, keys } = menu();
  popUpQuickMenu(event as MouseEvent, MainMenu, keys, labels);
}

/**
 * Dashboards come before analyses. A dashboard's key gets the prefix FAV_DASH_, which tells it
 * from the plain keys of analyses.
 */
function favourites(): MenuEntry[] {
  const dashboards = page.aKeysFAVSxUSR.map((key, at) => choice(`FAV_DASH_${key}`, page.aNamsFAVSxUSR[at] ?? ''));
  const names = page.aNamsFAVS[1];
  const analyses = listAt(page.aKeysFAVS, 0).flatMap((key, at) => {
    // The names start with a title, so the key at 0 takes the name at 1. An entry without a text
    // for both key and name is left out.
    const name = names?.[at + 1];
    return typeof key === 'string' && typeof name === 'string' ? [choice(key, getMultLanFrase(name))] : [];
  });
  // With no dashboards their separator goes too, or two would follow each other.
  const separated = dashboards.length > 0 ? [...dashboards, SEPARATOR] : [];
  return [choice(4, page.ML[50]), SEPARATOR, ...separated, ...analyses];
}

/** What can't be exported from here shows in grey. */
function exports(): MenuEntry[] {
  const isRead = isReadDashboard();
  const makesPdf = isRead && isSet(page.bSeg_PDF);
  // HTML needs what PDF needs, and a page that isn't offline.
  const makesHtml = makesPdf && !page.bOffline;
  const makesSlides = isRead && parentPage()?.sPHP_SO === 'WIN' && isSet(page.bSeg_PPT);
  const entry = (label: string, image: string, isOffered: boolean) => icon(label, image, isOffered ? 0 : 1);
  // The greyed picture is another file: pdf_icon.gif becomes pdf_icon_disabled.gif. The entry for
  // PPT keeps one picture and differs only by its flag.
  const grey = (name: string, isOffered: boolean) => `${name}${isOffered ? '' : '_disabled'}.gif`;
  return [
    {
      title: entry('PDF', grey('pdf_icon', makesPdf), makesPdf),
      entries: [
        { key: 8, label: entry(page.ML[361], grey('pdf_image', makesPdf), makesPdf) },
        { key: 46, label: entry('HTML', grey('pdf_html', makesHtml), makesHtml) },
      ],
    },
    { key: 26, label: entry('PPT', 'ppt.gif', makesSlides) },
    { key: 57, label: entry(page.ML[460], 'email.png', true) },
  ];
}

function models(): MenuEntry[] {
  const { ML } = page;
  const entry = (key: number, text: string, image: string) => ({ key, label: icon(text, image) });
  return [
    entry(30, ML[787], 'define_models.gif'),
    SEPARATOR,
    {
      title: icon(ML[788], 'load_data_ETL.gif'),
      entries: [entry(31, ML[789], 'download_conn_manager.gif'), entry(32, ML[790], 'download_ETL_engine.gif')],
    },
    {
      title: icon(ML[791], 'load_data_XLS.gif'),
      entries: [entry(33, ML[792], 'download_xls_templates.gif'), entry(34, ML[793], 'upload_data.gif')],
    },
    SEPARATOR,
    entry(35, ML[794], 'model_statistics.gif'),
    entry(36, ML[795], 'del_data.gif'),
  ];
}

/** The projects to edit (1) or to delete (2). */
function projects(place: 1 | 2): Lists {
  const names = page.aNamsBPM[0];
  // The names lie one place further than the keys: for projects to edit, keys at 1 and names at 2.
  return { keys: listAt(listAt(page.aKeysBPM, 0), place), labels: withoutTitle(copied(names?.[place + 1])) };
}

function ofDesigner(
  keys: 'aDashsWDKeysOpen' | 'aDashsWDKeysDel',
  names: 'aDashsWDNamsOpen' | 'aDashsWDNamsDel',
): Lists {
  // The lists belong to the parent page; without them the menu is empty. Here the first label
  // stays as the title.
  const main = parentPage();
  return { keys: main?.[keys] ?? [], labels: copied(main?.[names], true) };
}

function listsOf(entries: readonly MenuEntry[]): Lists {
  return { keys: keysOf(entries), labels: labelsOf('', entries) };
}

/**
 * Whatever isn't a list, outside or at that place, gives an empty one, so callers can map without
 * checks.
 */
function listAt(list: unknown, place: number): readonly unknown[] {
  const found: unknown = Array.isArray(list) ? list[place] : undefined;
  return Array.isArray(found) ? found : [];
}

/** The lists are shared, so nothing is changed in them. */
function copied(list: string | LabelList | undefined, isTranslated = false): LabelList {
  return Array.isArray(list) ? (duplicate(list, isTranslated) as LabelList) : [];
}

/**
 * Blanks the title instead of removing it, which would shift the labels against their keys. An
 * empty list becomes a lone blank title.
 */
function withoutTitle(labels: LabelList): LabelList {
  return ['', ...labels.slice(1)];
}

/**
 * For example, PDF_XWSep_pdf_icon.gif_XWSep_0, where a 1 at the end greys the entry.
 */
function icon(label: string, image: string, isDisabled = 0): string {
  return [label, image, isDisabled].join('_XWSep_');
}
