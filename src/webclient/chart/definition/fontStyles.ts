/** Fonts, titles and axes as definitions hold them, turned into what is drawn. */
import { page } from '../../../page';
import { getMultLanFrase } from '../../common/phrases';
import type { Paint } from '../colours/paint';
import { decimalColorToHTMLcolor_HC } from '../colours/storedColours';
import type { oAxis } from '../model/axis';
import type { FontStyle } from '../model/labels';
import { axis as axisFormat } from './axes';

/** Charts show their texts this many pixels larger than their definitions say. */
export const fontAdd = 3;

/** The style of a font, given as a text ("calibri-b.ttf|10|0|-1|0") or its items. */
export function getGenericFontStyle(font: string | readonly string[], addend = fontAdd): FontStyle {
  const [file = '', size, colour, background] = itemsOf(font);
  const [family, letters = ''] = file.split('-');
  return {
    fontFamily: family,
    fontWeight: letters.includes('b') ? 'bold' : 'normal',
    fontStyle: letters.includes('i') ? 'italic' : 'normal',
    textDecoration: letters.includes('u') ? 'underline' : 'none',
    fontSize: `${integer(size) + addend}px`,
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
  return [`${name}${letters && '-'}${letters}.ttf`, size, colour, '-1', '0'];
}

/** Gives an axis its title: a font, "_F_" and the text. */
export function setAxisFormat(axis: oAxis, title: string): void {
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
  axis.bWordWrap = integer(settings.wordwrap);
  axis.enabled = integer(settings.visible) === 1;
  axis.bMinCalc = integer(settings.bMinCalc);
  axis.bMaxCalc = integer(settings.bMaxCalc);
  axis.dMin = integer(settings.dMin);
  axis.dMax = integer(settings.dMax);
  axis.scaleUnit = integer(settings.scale);
  axis.step = integer(settings.step);
  axis.labelStep = integer(settings.showEach);
  axis.numSep = integer(settings.numSep);
  axis.TickMark = settings.TickMark;
  if (settings.axisColor.trim()) axis.lineColor = decimalColorToHTMLcolor_HC(settings.axisColor);
  if (settings.format_per.trim()) axis.formatPer = settings.format_per;
  if (settings.varMax) Object.assign(axis, { bMaxCalc: 0, dMax: variable(settings.varMax) });
  if (settings.varMin) Object.assign(axis, { bMinCalc: 0, dMin: variable(settings.varMin) });
}

function variable(name: string): number {
  return Number(page.aVariables?.[`[${name.toLowerCase()}]`]);
}

function integer(text: string | undefined): number {
  return Number.parseInt(text ?? '', 10);
}
