import type { Indicator } from '../../business/cube';
import { translated } from '../../server/language';
import { call, html, lines } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';
import { cellToFill } from './cellToFill';

interface CellDescription extends Place {
  number: number;
  indicator: Indicator;
  variable?: string;
  width?: number;
  /** A click leads to this dashboard, not to the menu of the value. */
  leadsTo?: number;
}

/** One number with its name above: the total of an indicator in what is chosen. */
export function valueCell({ number, indicator, variable, leadsTo, ...place }: CellDescription): Component {
  const id = `CELL${number}`;
  const link = leadsTo ? `leadTo(${leadsTo})` : '';
  const cell = {
    id,
    indicator,
    ...(variable && { variable }),
  };
  return {
    id,
    showsData: true,
    declare: (view) =>
      lines([
        call('AddCellCol', id, false, false, false, 0, false, '', '', link, '', 0, '', '', ''),
        cellToFill(view, cell),
      ]),
    markup: ({ language }) => html`
<div class="value" style="${styleOf(place)}"><div id="${id}_name">${translated(indicator.name, language)}</div><span id="${id}"></span></div>`,
    refill: (view) => cellToFill(view, cell),
  };
}
