/** One value as it scrolls by: "Amount (Thousands) : 1,234 Mar 2024", with its picture. */
import { page } from '../../../page';
import { actionAttributes } from '../../common/actions/painted';
import { escapeMarkup } from '../../common/markup';
import { formatNumber } from '../../common/masks/formatNumber';
import '../../data/alarmProperties';
import { textLook } from '../painting/lookParts';
import { clickOf, type cPBarElement } from '../progressBars/side';
import type { cBanner } from './banner';

/** So that one text at a time shows, also in a narrow box. */
const LEAST_WIDTH = 292;

export function textOf(indicator: cPBarElement, banner: cBanner): string {
  const { nHeight, nWidth, sFontSize } = banner;
  const click = clickOf(indicator);
  const look = [styleOf(indicator, banner), `height:${nHeight}px;font-size:${sFontSize}px`, click && 'cursor:pointer'];
  const style = escapeMarkup(look.filter(Boolean).join(';'));
  const cell = `width:${Math.max(nWidth, LEAST_WIDTH)}px;text-align:center;vertical-align:middle;white-space:nowrap`;
  const content = escapeMarkup(wordsOf(indicator, banner)) + pictureOf(indicator, banner);
  return `<table cellspacing="0" cellpadding="0" style="${style}"${click && actionAttributes(click)}><tr><td style="${cell}">${content}</td></tr></table>`;
}

function wordsOf({ sName, OpName, nValue, sFormat, sFecha }: cPBarElement, { sSep, bShowPeriod }: cBanner): string {
  const name = OpName ? `${sName}(${OpName})` : sName;
  const words = [name, sSep, formatNumber(nValue, sFormat), bShowPeriod ? sFecha : ''].filter(Boolean).join(' ');
  return words.replace(/<br>/gi, ' ');
}

function pictureOf({ sStyle: address }: cPBarElement, { nHeight, sFontSize }: cBanner): string {
  if (!address) return '';
  const height = nHeight - sFontSize - 4;
  return `&nbsp;<img src="${escapeMarkup(address)}" alt="" style="max-height:${height}px;vertical-align:middle">`;
}

/** The banner's own style, or that of the value's first alarm. */
function styleOf({ sAlarms }: cPBarElement, { bViewAlarm, sFontName, textDecoration }: cBanner): string {
  const [alarm = ''] = sAlarms.split(',');
  const look = bViewAlarm && alarm ? page.aProperties?.[alarm] : undefined;
  if (!look) return written({ 'font-family': sFontName, 'text-decoration': textDecoration });
  const [, , color, background, font, , isBold, isItalic, isUnderlined] = look;
  const text = textLook(`#${color}`, isBold, isItalic, isUnderlined);
  return written({ 'font-family': String(font || sFontName), 'background-color': `#${background}`, ...text });
}

function written(style: Readonly<Record<string, string>>): string {
  return Object.entries(style)
    .filter(([, value]) => value !== '')
    .map(([property, value]) => `${property}:${value}`)
    .join(';');
}
