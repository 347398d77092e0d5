/** A progress bar in a report: how much of the highest value of its column a row has. */
import type { Language } from '../../../server/language';
import { type Finished, html } from '../../../server/markup';
import type { ReportElement } from '../reading/elements';
import { maskedNumber } from '../reading/maskedNumber';
import type { PlottedData } from './plottedData';

/** What lies over the colours: light from the side, from above, or hardly any. */
const LIGHTS: Readonly<Record<string, string | undefined>> = {
  CilBar: 'linear-gradient(#0003, #fff9 35%, #0000 60%, #0003)',
  GlassBar: 'linear-gradient(#fff9, #fff3 50%, #0000 50%, #0001)',
  SoftBar: 'linear-gradient(#fff4, #0000)',
};
const USUAL = '84B5F8';

export function progressBar(element: ReportElement, { series, highest }: PlottedData, language: Language): Finished {
  const value = series[0]?.values[0];
  if (value === undefined || highest <= 0) return html``;
  const share = Math.max(0, value / highest);
  const { Rep_color_I1: first, Rep_color_I2: last, Rep_BorderColor: style } = element;
  const [from, to] = [first, last].map(colourIn);
  const colours = `linear-gradient(90deg, #${from ?? to ?? USUAL}, #${to ?? from ?? USUAL})`;
  const light = LIGHTS[style];
  const filled = `width:${(share * 100).toFixed(2)}%;height:100%;border-radius:inherit;background:${light ? `${light}, ` : ''}${colours}`;
  const text = maskedNumber(share, element.Rep_ShowDecimals ? '0.0%' : '0%', language);
  const frame = 'position:relative;height:100%;border-radius:4px;background:#eaecf0;overflow:hidden';
  // Around it, line breaks count.
  return html`<div style="${frame}"><div style="${filled}"></div><span style="position:absolute;inset:0;display:grid;place-items:center">${text}</span></div>`;
}

/** Six digits; anything else is none. */
function colourIn(stored: string): string | undefined {
  return /^[\da-f]{6}$/i.test(stored) ? stored : undefined;
}
