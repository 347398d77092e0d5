/**
 * Templates of tooltips may hold anything. On their way through the chart wizard they stay on the page, and the texts
 * only name the element that holds them.
 */
import { GetElementWithId } from '../../common/elements';

const REFERENCE = 'ReadDataOn-';

/** Gives the name that stands for the template. */
export function layAside(template: string, chartId: string): string {
  if (template.startsWith(REFERENCE)) return template;
  const id = `${REFERENCE}inp${chartId.replace('_', '')}`;
  GetElementWithId(id)?.remove();
  const holder = Object.assign(document.createElement('template'), { id }); // whose content is never run
  holder.innerHTML = template;
  GetElementWithId('waitDiv')?.append(holder);
  return id;
}

/** The template behind such a name. Another text is one itself. */
export function templateBehind(text: string): string {
  return (text.startsWith(REFERENCE) && GetElementWithId(text)?.innerHTML) || text;
}

/** Definitions join their options with these. */
const STAND_INS = [
  [',', ':RTF-COMA:'],
  ['.', ':RTF-PUNTO:'],
] as const;

export function storeTemplate(template: string): string {
  return STAND_INS.reduce((text, [sign, standIn]) => text.replaceAll(sign, standIn), template);
}

function restoreTemplate(stored: string): string {
  return STAND_INS.reduce((text, [sign, standIn]) => text.replaceAll(standIn, sign), stored);
}

/** Brings the template among a chart's options to the form that is stored, or back. */
export function prepareGradientColorsOnChartSorSave_ForComponent(
  options: { tooltip_RTF?: string },
  bForSave: boolean,
): void {
  if (options.tooltip_RTF === undefined) return;
  options.tooltip_RTF = (bForSave ? storeTemplate : restoreTemplate)(options.tooltip_RTF);
}
