/** The menu with the properties of a report as a whole. Its sections and elements have menus of their own. */
import { page } from '../../../page';
import { PAGE_SIZES } from '../../../surroundings/reportLayout/definition/sections';
import { choice, type MenuEntry, openMenu, SEPARATOR, when } from '../../common/menus/entries';
import '../../common/texts/table';
import { sameKey } from '../../common/values/sameKey';
import '../../data/stageState/userValues';
import { isInEdition } from '../../common/pageKind';
import { FIRST_LANGUAGE } from '../../menus/mainMenu/languageMenu';
import { reportParameters } from '../reports/layout/designer';
import { setProperties } from './setProperties';

const HEIGHT = 15;
const WIDTH = 16;

/** The report may be scrolled below the toolbar. */
export function openReportProperties(press?: MouseEvent | null): void {
  openMenu(press, entries(), (key) => setProperties(String(key)), undefined, scrollY);
}

function entries(): MenuEntry[] {
  const { ML } = page;
  return [
    { title: ML[733], entries: sizes() },
    choice('setPivSep', ML[798]),
    choice('setARSEspExpXLS', ML.arsespexpxls),
    ...when(isInEdition(), choice('setOrderSections', ML[811])),
    ...when(page.aLanguageKeys.length > 0, SEPARATOR, { title: page.aLanguageDescs[0] ?? '', entries: languages() }),
  ];
}

function sizes(): MenuEntry[] {
  const { ML } = page;
  const parameters = reportParameters();
  const names = [ML[734], ML[735], ML[736], ML[737], ML[738]];
  const usual = names.map((name, place) => {
    const [width, height] = PAGE_SIZES[place + 1] ?? [];
    const isChosen = Number(parameters[WIDTH]) === width && Number(parameters[HEIGHT]) === height;
    return choice(`PageSize${place + 1}`, name, isChosen);
  });
  return [...usual, SEPARATOR, choice('PageSize0', ML[336])];
}

function languages(): MenuEntry[] {
  const current = FIRST_LANGUAGE + Number(page.userlangkey);
  return page.aLanguageKeys.map((key, place) => {
    return choice(`LAN,${key - FIRST_LANGUAGE}`, page.aLanguageDescs[place + 1] ?? '', sameKey(key, current));
  });
}
