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
const USUAL = '#84B5F8';
/** Of the text, where it can be read over the colours. */
const DARK = '#1f2937';

export function progressBar(element: ReportElement, { series, highest }: PlottedData, language: Language): Finished {
  const value = series[0]?.values[0];
  if (value === undefined || highest <= 0) return html``;
  const share = Math.max(0, value / highest);
  const { Rep_color_I1: first, Rep_color_I2: last, Rep_BorderColor: style } = element;
  const [from = USUAL, to = from] = [first, last].flatMap((stored) => colourIn(stored) ?? []).map((each) => `#${each}`);
  const colours = `linear-gradient(90deg, ${from}, ${to})`;
  const light = LIGHTS[style];
  const end = `${(share * 100).toFixed(2)}%`;
  const filled = `width:${end};height:100%;border-radius:inherit;background:${light ? `${light}, ` : ''}${colours}`;
  const text = maskedNumber(share, element.Rep_ShowDecimals ? '0.0%' : '0%', language);
  const frame = 'position:relative;height:100%;border-radius:4px;background:#eaecf0;overflow:hidden';
  const written = `linear-gradient(90deg, ${[from, to].some(isDark) ? '#fff' : DARK} ${end}, ${DARK} ${end})`;
  // Figures reach up from their line, but not down.
  const label = `position:absolute;inset:0;padding-top:.25em;display:grid;place-items:center;background:${written};-webkit-background-clip:text;color:transparent`;
  // Around it, line breaks count.
  return html`<div style="${frame}"><div style="${filled}"></div><span style="${label}">${text}</span></div>`;
}

/** Six digits; anything else is none. */
function colourIn(stored: string): string | undefined {
  return /^[\da-f]{6}$/i.test(stored) ? stored : undefined;
}

/** As the eye sees it, which takes green for the brightest. */
function isDark(colour: string): boolean {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
  return 0.3 * red + 0.6 * green + 0.1 * blue < 128;
}
