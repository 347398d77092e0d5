/** What elements show: texts, members, formatted values, pictures. */
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import { lineGradient } from '../../../../src/surroundings/reportLayout/elements/lines';
import * as codes from '../../../../src/webclient/table/model/codes';
import { ringingAlarm } from '../../../business/alarms';
import { indicatorWith } from '../../../business/cube';
import { today } from '../../../business/periods';
import { attributesOf } from '../../../business/places';
import { type Language, translated } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import { drawing } from '../charts/drawing';
import type { PlottedData } from '../charts/plottedData';
import { dimensionOf, type ReportElement } from './elements';
import type { Place } from './groups';
import { maskedNumber } from './maskedNumber';
import { memberIn, type Source, type ValueAt } from './values';

export interface Reader {
  readonly source: Source;
  readonly valueAt: ValueAt;
  readonly language: Language;
  plotted(element: ReportElement, place: Place): PlottedData;
}

type Content = Finished | string | undefined;

const types = ELEMENT_TYPES;
const COUNTS = [codes.NFM_RankingAsc, codes.NFM_RankingDesc, codes.NFM_Count];
const GOOD = '067647';
const BAD = 'B42318';
/** How a variation is shown (`Rep_nTypeVar`); anything else is an arrow. */
const NUMBER = 3;

export function contentOf(element: ReportElement, place: Place, reader: Reader): Content {
  const { source, language } = reader;
  switch (element.type) {
    case types.RepLabel:
      return labelText(element, language);
    case types.RepDimension:
    case types.RepDimensionAtt:
      return dimensionOf(element) ? memberText(element, place, source) : valueContent(element, place, reader);
    case types.RepVariable:
      return variableText(element, language);
    case types.RepImage: {
      const address = element.Rep_image || element.Rep_Picture;
      return address
        ? html`<img src="${address}" alt="" ${element.Rep_picstretched ? 'class=fitted' : ''}>`
        : undefined;
    }
    case types.RepLine:
      return html`<div class="fitted" style="background:${lineGradient(element)}"></div>`;
    case types.RepChart:
    case types.RepGauge:
    case types.RepPBar:
      return drawing(element, reader.plotted(element, place), language);
    default:
      return valueContent(element, place, reader);
  }
}

/** Labels of the business are in the reader's language, too. */
export function labelText({ Rep_caption, Rep_name }: ReportElement, language: Language): string {
  return translated(Rep_caption || Rep_name, language);
}

export function formatOf(element: ReportElement): string {
  const { Rep_nMask: mask, Rep_format } = element;
  if (COUNTS.includes(mask)) return '#,##0';
  if (codes.SHARE_MASKS.includes(mask)) return Rep_format.includes('%') ? Rep_format : '0.0%';
  return Rep_format || indicatorWith(Number(element.Rep_key))?.format || '';
}

function valueContent(element: ReportElement, place: Place, { source, valueAt, language }: Reader): Content {
  const value = valueAt(element, place);
  if (value === undefined) return undefined;
  const text = maskedNumber(value, formatOf(element), language);
  const { Rep_nMask: mask } = element;
  if (mask === codes.NFM_Comparative && element.Rep_nTypeVar !== NUMBER) return arrow(value, text);
  if (mask !== codes.NFM_Icon && mask !== codes.NFM_Alarm) return text;

  const indicator = indicatorWith(Number(element.Rep_key));
  const totals = source.figures(source.asked(element), place.members, place.pivot);
  const alarm = indicator && totals && ringingAlarm(indicator, totals[indicator.measure], totals);
  if (mask === codes.NFM_Icon) {
    return alarm && html`<span style="color:#${alarm.color}" title="${translated(alarm.name, language)}">●</span>`;
  }
  const isChosen = alarm && (element.Rep_nAlarm === 0 || element.Rep_nAlarm === alarm.key);
  return isChosen ? html`<span style="color:#${alarm.color};background:#${alarm.background}">${text}</span>` : text;
}

function arrow(change: number, text: string): Finished {
  const [sign, colour] = change < 0 ? ['▼', BAD] : change > 0 ? ['▲', GOOD] : ['=', '475569'];
  return html`<span style="color:#${colour}" title="${text}">${sign}</span>`;
}

function memberText(element: ReportElement, place: Place, { dimensions }: Source): string | undefined {
  const member = memberIn(dimensions, element, place);
  if (!member) return undefined;
  const [, attribute] = attributesOf(member).find(([key]) => `${key}` === element.Rep_key) ?? [];
  if (attribute !== undefined) return String(attribute);
  return element.Rep_bShowKeys ? `${member.key} ${member.name}` : member.name;
}

/** On the screen, the whole report is on one page. On paper, each page has its number in the margin. */
function variableText({ Rep_key }: ReportElement, { locale }: Language): Content {
  if (Rep_key === 'Page') return html`<span class="onScreen">1</span>`;
  if (Rep_key === 'Hour') return new Date().toLocaleTimeString(locale, { timeStyle: 'short' });
  return Rep_key === 'Date' ? new Date(today).toLocaleDateString(locale, { dateStyle: 'long' }) : undefined;
}
