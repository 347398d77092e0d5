import { Convert_Hex_To_Dec, hexColour } from '../../common/colours/conversions';
import type { oChart } from '../model/chart';
import { rgbToHex } from './channels';
import { type ColouredChart, gradientOf, translucent } from './effects';
import { readGradient } from './gradientTexts';
import { isGradient, type Paint, type StoredColour } from './paint';

const ALIASES: Readonly<Record<string, string>> = {
  soft: 'radial',
  glass: 'bubble',
  gradient: 'brightenGra',
  normal: '',
};

/**
 * A stored colour as it is painted, with an effect such as "radial" or "cil". "gauge" asks for the plain text. A chart's
 * transparency counts when the chart is given.
 */
export function decimalColorToHTMLcolor_HC(colour: StoredColour, effect?: string | null, chart?: oChart | null): Paint {
  if (isGradient(colour)) return colour;
  const word = ALIASES[effect ?? ''] ?? effect ?? '';
  const text = String(colour ?? '');
  if (text === 'transparent') return text;

  const keepsGradient = text.includes('linear') && (word === '' || word.includes('semiTrans'));
  if (text.includes('radial') || text.startsWith('rgba(') || keepsGradient) {
    const style = text.replaceAll('=', ',');
    return word === 'gauge' || !style.includes('gradient(') ? style : readGradient(style);
  }
  if (text.includes('rgb(') || text.includes('linear')) {
    const style = text.replaceAll('=', ',');
    return word === 'gauge' ? style : paint(firstColour(style), effect, word, chart);
  }
  return paint(/^(?=.*[a-f])[\da-f]{6}$/i.test(text) ? `#${text}` : text, effect, word, chart);
}

function paint(text: string, effect: string | null | undefined, word: string, chart?: ColouredChart | null): Paint {
  const isHexadecimal = text.length === 7 && text.startsWith('#');
  if (isHexadecimal && !effect) return text;
  const number = Number.parseInt(String(isHexadecimal ? Convert_Hex_To_Dec(text) : text), 10) || 0;
  if (number === -1 || number === -2) return 'transparent';
  const plain = hexColour([number & 255, (number >> 8) & 255, (number >> 16) & 255]);
  if (word === 'gauge') return plain;
  if (word.startsWith('cil')) return gradientOf(plain, word, chart);
  if (word.includes('semiTrans') || chart?.bSemiTrans) return translucent(plain, word, chart);
  return word === '' ? plain : gradientOf(plain, word, chart);
}

/** The first "rgb(…)" of a text, as "#" and six digits. */
function firstColour(style: string): string {
  const [, red = '', green = '', blue = ''] = /rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)/.exec(style) ?? [];
  return rgbToHex(red, green, blue);
}
