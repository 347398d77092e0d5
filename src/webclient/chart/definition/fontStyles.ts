/** Fonts, titles and axes as definitions hold them, turned into what is drawn. */
import { page } from '../../../page';
import { getMultLanFrase } from '../../common/values/translatedNames';
import type { Paint } from '../colours/paint';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import type { oAxis } from '../model/axis';
import type { FontStyle } from '../model/textLook';
import { axis as axisFormat } from './axes';

declare module '../../../page' {
  interface PageState {
    /** Charts show their texts this many pixels larger than their definitions say. */
    fontAdd: number;
  }
}
page.fontAdd ??= 3;

/**
 * The style of a font, given as a text ("calibri-b.ttf|10|0|-1|0") or its items. Those of an axis go on with its settings
 * behind an "F", which the axis takes when it is given.
 */
export function getGenericFontStyle(
  font: string | readonly string[],
  axis?: oAxis | null,
  addend = page.fontAdd,
): FontStyle {
  const items = itemsOf(font);
  if (axis) setAxisSettings(axis, `${items.slice(0, 5).join('|')}_F_${items.slice(6).join('|')}`);
  const [file = '', size, colour, background] = items;
  const [family, letters = ''] = file.split('-');
  return {
    fontFamily: family,
    fontWeight: letters.includes('b') ? 'bold' : 'normal',
    fontStyle: letters.includes('i') ? 'italic' : 'normal',
    textDecoration: letters.includes('u') ? 'underline' : 'none',
    fontSize: `${(numberIn(size) ?? 10) + Number(addend)}px`,
    textOutline: '0px',
    textShadow: 'none',
    'background-color': decimalColorToHTMLcolor_HC(background),
    color: decimalColorToHTMLcolor_HC(colour),
  };
}

export function getGenericFontBackColor(font: string | readonly string[]): Paint {
  return decimalColorToHTMLcolor_HC(itemsOf(font)[3]);
}

/** The older form has commas: name, size, bold, italic, underlined, an item without a meaning, and the colour. */
function itemsOf(font: string | readonly string[]): readonly string[] {
  if (typeof font !== 'string') return font;
  if (font.includes('|') || !font.includes(',')) return font.split('|');
  const [name, size = '', bold, italic, underlined, , colour = ''] = font.split(',');
  const letters = `${Number(bold) ? 'b' : ''}${Number(italic) ? 'i' : ''}${Number(underlined) ? 'u' : ''}`;
  return [`${name}-${letters}.ttf`, size, colour, '-1', '0'];
}

/** Gives an axis its title: a font, "_F_" and the text. The margin was for titles that placed themselves. */
export function setAxisFormat(axis: oAxis, _margin: number, title: string): void {
  const [font = '', text = ''] = title.split('_F_');
  axis.title.text = getMultLanFrase(text);
  axis.title.x = 0;
  axis.title.common.style = getGenericFontStyle(font);
}

/** Gives an axis the font of its labels and its settings, from its part of a definition. */
export function setAxisSettings(axis: oAxis, definition: string): void {
  const { objFont, ...settings } = axisFormat.read(definition);
  axis.labels.common.style = getGenericFontStyle(Object.values(objFont));
  axis.rotation = objFont.rot === '' ? '' : integer(objFont.rot);
  axis.bWordWrap = integer(settings.wordwrap) > 0;
  axis.enabled = integer(settings.visible) === 1;
  axis.bMinCalc = integer(settings.bMinCalc) > 0;
  axis.bMaxCalc = integer(settings.bMaxCalc) > 0;
  axis.dMin = numberIn(settings.dMin);
  axis.dMax = numberIn(settings.dMax);
  axis.scaleUnit = integer(settings.scale);
  axis.step = numberIn(settings.step) ?? 0;
  axis.labelStep = integer(settings.showEach);
  axis.numSep = integer(settings.numSep);
  axis.TickMark = settings.TickMark;
  if (settings.axisColor.trim()) axis.lineColor = decimalColorToHTMLcolor_HC(settings.axisColor);
  if (settings.format_per.trim()) axis.formatPer = settings.format_per;
  const { varMax, varMin } = settings;
  if (varMax) [axis.dMax, axis.bMaxCalc] = boundFrom(varMax);
  if (varMin) [axis.dMin, axis.bMinCalc] = boundFrom(varMin);
}

/** The value of a variable. Until it has one, the bound follows the data. */
function boundFrom(variable: string): [value: number | undefined, followsData: boolean] {
  const name = `[${variable.toLowerCase()}]`;
  const value = page.aVariablesFilled?.[name] === 0 ? undefined : numberIn(page.aVariables?.[name]);
  return [value, value === undefined];
}

function numberIn(value: string | number | undefined): number | undefined {
  const number = Number.parseFloat(String(value));
  return Number.isNaN(number) ? undefined : number;
}

function integer(text: string): number {
  return Number.parseInt(text, 10) || 0;
}
