/** The dialog for the texts of a component: its name, what it says, how it writes its value. */
import { page } from '../../../page';
import { FT_BANNER, FT_GAUGE, FT_PROGRESSBAR } from '../../common/components/componentTypes';
import '../../common/texts/table';
import { PLACES } from '../../common/components/componentSettings';
import { SetText } from '../../menus/columnMenus/textDialog';
import { settingsOf, typeIn } from '../layout/components';
import { type Choice, type MenuComponent, takeBack } from './changeComponent';

/** Where these types have the text and its font; all others have them where texts do. */
const TEXTS: Readonly<Record<number, { readonly text: number; readonly font: number }>> = {
  [FT_GAUGE]: { text: PLACES.gauge.name, font: PLACES.text.font },
  [FT_PROGRESSBAR]: { text: PLACES.progressBar.name, font: PLACES.text.font },
  [FT_BANNER]: PLACES.banner,
};
/** Name, bold, italic, underlined, size, background and colour. */
const PLAIN_FONT = 'arial_0_0_0_12_#FFFFFF_#000000';
const WITHOUT_FONT = '?commStyle=NODISPLAYCTRL';

const ask =
  (option: string, title: (type: number) => string, hasFont = true): Choice =>
  ({ id }) => {
    const type = typeIn(id);
    const { text, font: storedFont } = settingsOf(id, TEXTS[type] ?? PLACES.text);
    const font = encodeURIComponent(String(storedFont || PLAIN_FONT));
    const query = hasFont ? `?commStyle=${font}` : WITHOUT_FONT;
    SetText(id, String(text ?? ''), query, option, title(type), false);
  };

const askForTemplate = ask('TemplateObj', () => page.ML[74], false);

export const texts: Readonly<Record<string, Choice>> = {
  Format: ask('Format', () => page.ML[78]),
  Name: ask('Name', () => page.ML[74], false),
  SETTEXT: ask('SETTEXT', (type) => (type === FT_BANNER ? page.ML[413] : page.ML[715])),
  TemplateObj: (component, detail) => {
    if (isTemplate(component)) takeBack(component.id, 'TemplateObj');
    else askForTemplate(component, detail);
  },
  VarName: ask('VarName', () => page.ML[74]),
  default: ask('default', () => page.ML[455]),
};

/** Then the choice takes that back. */
function isTemplate({ id }: MenuComponent): boolean {
  const { template } = settingsOf(id, PLACES.table);
  return template !== undefined && template !== null && Number.parseInt(String(template), 10) !== 0;
}
