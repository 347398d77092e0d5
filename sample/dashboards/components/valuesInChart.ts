import type { Indicator } from '../../business/cube';
import { translated } from '../../server/language';
import { call, html, lines } from '../../server/markup';
import { chartDefinition } from '../chartLook';
import { type Box, type Component, styleOf } from '../dashboard';
import type { View } from '../view';
import { cellToFill } from './cellToFill';

interface ShownValue {
  /** Of its cell. */
  number: number;
  indicator: Indicator;
  colour: string;
}

/** Single values, and a chart that the client makes of them. The first one declares it. */
export function valuesInChart({ values, ...place }: Box & { values: readonly ShownValue[] }): Component[] {
  const ids = values.map(({ number }) => `CELL${number}`);
  const [first = ''] = ids;
  const series = values.map(({ colour }) => ({ colour, hasLabels: true }));
  const chart = chartDefinition({ ...place, kind: 'gantt', series });
  const plotted = ids.map((id) => `${id}-`).join(';');
  return values.map(({ indicator }, at) => {
    const id = ids[at] ?? '';
    const looks = id === first ? [chart, plotted] : ['', ''];
    const cell = (view: View) => cellToFill(view, { id, indicator });
    return {
      id,
      showsData: true,
      declare: (view) =>
        lines([call('AddCellCol', id, false, false, false, 0, false, ...looks, '', '', 0, '', '', ''), cell(view)]),
      markup: ({ language }) =>
        id === first
          ? html`
<div class="value" style="${styleOf(place)};display:flex;gap:32px">
${values.map((one, at) => html`<div style="color:#${one.colour}">${translated(one.indicator.name, language)}<br><span id="${ids[at]}"></span></div>`)}
<div id="divChart${first}" style="position:absolute;inset:56px 8px -8px"></div></div>`
          : lines([]),
      refill: cell,
    };
  });
}
