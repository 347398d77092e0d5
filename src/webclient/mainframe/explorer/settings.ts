/** How the server's page wants the explorer to look and behave. */
import { page } from '../../../page';
import '../../common/session';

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
  }
}
page.bShowMenuConf ??= false;
page.nTempt ??= '';
page.nTemplate ??= '';
page.sPathFavImages ??= '';

interface Colours {
  ground?: string;
  text?: string;
  /** Under the pointer and of the selected name. */
  activeGround?: string;
  activeText?: string;
}

/** The dark templates; the others take their colours from the style sheet. */
const COLOURS: Readonly<Record<string, Colours>> = {
  1: {
    ground: '#2a3f54',
    text: 'rgba(255,255,255,0.75)',
    activeGround: 'rgba(255,255,255,0.06)',
    activeText: '#ffffff',
  },
  2: { ground: '#5C5C5C', text: '#FFFFFF', activeGround: '#363434', activeText: '#FFFFFF' },
};

export function templateColours(): Colours {
  return COLOURS[page.nTemplate] ?? {};
}

/** The space in pixels to the left of the trees. */
export function treeIndent(): number {
  return Number(page.nTemplate) === 1 ? 15 : 0;
}

/** The space to the left of each level in them. */
export function levelIndent(): number | undefined {
  return Number(page.nTemplate) === 2 ? 15 : undefined;
}
