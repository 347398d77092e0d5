/** Where a panel stands, and how it looks. */
import { page } from '../../../page';
import { hexToRgb } from '../../common/colours/conversions';
import { addAlphaToColor, makeGradientColor } from '../../common/colours/mixing';
import { LIST, listSetting } from './owners';

type Style = Partial<CSSStyleDeclaration>;

export interface PanelLook {
  id: string;
  /** Of the panel, if it is made now: one that the page has stays where it is. */
  box: Style;
  text: Style;
}

/** Of what the server says nothing about. */
export const PLAIN_PANEL: Style = {
  position: 'absolute',
  overflow: 'auto',
  background: 'transparent',
  color: '#5f5e5d',
  fontSize: '12px',
  fontFamily: 'calibri, var(--font)',
  textAlign: 'left',
};

const BLACK = { r: 0, g: 0, b: 0 };
/** Of the way from the background to black. */
const SHADE = 35;
const ALIGNMENTS = ['left', 'center', 'right'];

/** The server describes the panels of tables in texts with up to 16 fields. */
export function lookOfTablePanel(description: string): PanelLook {
  const [id = '', top, height, left, width, ...look] = description.split(',');
  const box = placeOf([top, height, left, width]);
  if (look.length === 0) return { id, box, text: {} };
  const [background, colour, isBold, isItalic, isUnderlined, size, fontFamily = '', radius, shadow, alignment, alpha] =
    look;
  const opacity = Math.min(Number(alpha || 1), 1);
  if (Number(radius) > 0) box.borderRadius = `${radius}px`;
  if (background) box.background = addAlphaToColor(`#${background}`, opacity).alpha;
  if (background && shadow === '1') box.boxShadow = `3px 3px 0 ${shadeOf(background, opacity)}`;
  box.textAlign = ALIGNMENTS[Number(alignment)] ?? 'left';
  const text: Style = {
    color: colour ? `#${colour}` : '',
    fontWeight: isBold === '1' ? 'bold' : 'normal',
    fontStyle: isItalic === '1' ? 'italic' : 'normal',
    textDecoration: isUnderlined === '1' ? 'underline' : 'none',
    fontSize: size ? `${size}px` : '',
    fontFamily,
  };
  return { id, box, text };
}

/** A list on the dashboard has them among its settings. Whoever makes a panel may name another place and id. */
export function lookOfList(owner: string, place = listSetting(owner, LIST.place), id = owner): PanelLook {
  const setting = (name: keyof typeof LIST) => listSetting(owner, LIST[name]);
  const size = Number.parseInt(setting('fontSize'), 10);
  return {
    id,
    box: {
      ...placeOf(place.split(',')),
      background: setting('background'),
      boxShadow: page.aMetaFilters[owner]?.[LIST.hasShadow] === 1 ? 'var(--shadow-low)' : '',
    },
    text: {
      color: setting('colour'),
      fontFamily: setting('fontFamily'),
      fontSize: size ? `${size}px` : '',
      fontWeight: setting('fontWeight'),
      textDecoration: setting('textDecoration'),
      fontStyle: setting('fontStyle'),
    },
  };
}

function placeOf(place: readonly (string | undefined)[]): Style {
  const [top, height, left, width] = place.map((length) => `${Number(length) || 0}px`);
  return { top, height, left, width } as Style;
}

function shadeOf(background: string, opacity: number): string {
  const colour = hexToRgb(`#${background}`);
  if (!colour || typeof colour === 'string') return '';
  return addAlphaToColor(makeGradientColor(colour, BLACK, SHADE).cssColor, opacity).alpha;
}
