/** How the server's page wants the explorer to look and behave. */
import { page } from '../../../page';
import { isInPhoneApp } from '../../common/session';

declare module '../../../page' {
  interface PageState {
    /** The explorer stays open while it shows the dashboards. */
    bShowMenuConf: boolean;
    /** The end of the names of pictures that go with the template: empty, or its number. */
    nTempt: string | number;
    /** The key of the person who has signed in. */
    nUserKLogged: number;
    /** In the main page: the kind of the person's connection, and whether the person administrates it. */
    connType: number;
    userxylaradmin: number;
    /** The folder of the pictures that people have given to their favourites. */
    sPathFavImages: string;
    /** Stands before and after names that can be opened. */
    sSpaceNode: string;
    /** The width of trees when they are made, and the space to their left and to that of each level, in pixels. */
    nWTree?: number;
    nLeftTree?: number;
    nLeftTreeItem?: number;
    /** Colours of the page's own, in place of its template's. */
    backgroundColorExplorer?: string;
    colorNodeTree?: string;
    backgroundColorNodeSel?: string;
    colorNodeSel?: string;
  }
}
page.bShowMenuConf ??= false;
page.nTempt ??= '';
page.nTemplate ??= '';
page.sPathFavImages ??= '';
page.sSpaceNode ??= '&nbsp;';

interface Colours {
  ground: string;
  text: string;
  /** Under the pointer and of the selected name. */
  activeGround: string;
  activeText: string;
}

/** The dark templates; the others take their colours from the style sheet. */
const COLOURS: Readonly<Record<string, Colours | undefined>> = {
  1: {
    ground: '#2a3f54',
    text: 'rgba(255,255,255,0.75)',
    activeGround: 'rgba(255,255,255,0.06)',
    activeText: '#ffffff',
  },
  2: { ground: '#5C5C5C', text: '#FFFFFF', activeGround: '#363434', activeText: '#FFFFFF' },
};

export function templateColours(): { [Part in keyof Colours]: string | undefined } {
  const colours = COLOURS[page.nTemplate];
  return {
    ground: page.backgroundColorExplorer ?? colours?.ground,
    text: page.colorNodeTree ?? colours?.text,
    activeGround: page.backgroundColorNodeSel ?? colours?.activeGround,
    activeText: page.colorNodeSel ?? colours?.activeText,
  };
}

/** The width of a tree, until it fits into the explorer's frame. */
export function firstWidth(): number {
  return page.nWTree ?? (isInPhoneApp() ? 350 : 144);
}

/** The space in pixels to the left of the trees. */
export function treeIndent(): number {
  return page.nLeftTree ?? (Number(page.nTemplate) === 1 ? 15 : 0);
}

/** The space to the left of each level in them. */
export function levelIndent(): number | undefined {
  return page.nLeftTreeItem ?? (Number(page.nTemplate) === 2 ? 15 : undefined);
}
