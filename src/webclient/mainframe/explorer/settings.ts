/** How the server's page wants the explorer to look and behave. */
import { type PageState, page } from '../../../page';
import { isInPhoneApp } from '../../common/pageContext';
import { takeSwitchesAsTexts } from '../../common/values/flags';

declare module '../../../page' {
  interface PageState {
    /** The explorer stays open while it shows the dashboards. */
    bShowMenuConf: boolean;
    /** The end of the names of pictures that go with the template: empty, or its number. */
    nTempt: string | number;
    /** The key of the person who has signed in. */
    nUserKLogged: number;
    /** In the main page: the kind of the person's connection, and whether the person administrates it, also as a text. */
    connType: number;
    userxylaradmin: boolean | 0 | 1 | '0' | '1';
    /** The folder of the pictures that people have given to their favourites. */
    sPathFavImages: string;
    /** Stands before and after names that can be opened. */
    sSpaceNode: string;
    /** The width of trees when they are made, and the space to their left and to that of each level, in pixels. */
    nWTree?: number;
    nLeftTree: number;
    nLeftTreeItem?: number;
    /** The colours of the trees. */
    backgroundColorExplorer?: string;
    colorNodeTree?: string;
    /** Under the pointer and of the selected name. */
    backgroundColorNodeSel?: string;
    colorNodeSel?: string;
  }
}
page.bShowMenuConf ??= false;
page.nTempt ??= '';
page.nTemplate ??= '';
page.sPathFavImages ??= '';
page.sSpaceNode ??= '&nbsp;';
takeSwitchesAsTexts('bShowMenuConf');

/** The dark templates; the others take their colours from the style sheet. */
const COLOURS: Readonly<Record<string, Partial<PageState> | undefined>> = {
  1: {
    backgroundColorExplorer: '#2a3f54',
    colorNodeTree: 'rgba(255,255,255,0.75)',
    backgroundColorNodeSel: 'rgba(255,255,255,0.06)',
    colorNodeSel: '#ffffff',
  },
  2: {
    backgroundColorExplorer: '#5C5C5C',
    colorNodeTree: '#FFFFFF',
    backgroundColorNodeSel: '#363434',
    colorNodeSel: '#FFFFFF',
  },
};

beginWith('nWTree', () => (isInPhoneApp() ? 350 : 144));
beginWith('nLeftTree', () => (Number(page.nTemplate) === 1 ? 15 : 0));
beginWith('nLeftTreeItem', () => (Number(page.nTemplate) === 2 ? 15 : undefined));
for (const name of ['backgroundColorExplorer', 'colorNodeTree', 'backgroundColorNodeSel', 'colorNodeSel'] as const)
  beginWith(name, () => COLOURS[page.nTemplate]?.[name]);

/** The value follows the template, which the page may name after this script, until the page writes one of its own. */
function beginWith<Name extends keyof PageState & string>(name: Name, first: () => PageState[Name] | undefined): void {
  let own: PageState[Name] | undefined = Reflect.get(page, name);
  if (Object.getOwnPropertyDescriptor(window, name)?.configurable === false) {
    Reflect.set(page, name, own ?? first()); // the page's own `var`
    return;
  }
  Object.defineProperty(window, name, {
    get: () => own ?? first(),
    set: (written: PageState[Name] | undefined) => {
      own = written;
    },
    enumerable: true,
    configurable: true,
  });
}
