import type { Indicator } from '../../business/cube';
import { translated } from '../../server/language';
import { call, html, lines } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';
import type { PeriodRange } from '../periodRange';
import { cellToFill } from './cellToFill';

interface CellDescription extends Place {
  number: number;
  indicator: Indicator;
  /** Without one, it has that of its indicator. */
  name?: string;
  variable?: string;
  /** Instead of the dashboard's period. */
  ownPeriod?: PeriodRange | undefined;
  width?: number;
  /** A click leads to this dashboard, not to the menu of the value. */
  leadsTo?: number;
  /** Or does this. */
  action?: string | undefined;
  /** Its indicator's alarms colour it. */
  hasAlarms?: boolean;
}

/** One number with its name above: the total of an indicator in what is chosen. */
export function valueCell({
  number,
  indicator,
  name,
  variable,
  ownPeriod,
  leadsTo,
  action = leadsTo ? `leadTo(${leadsTo})` : '',
  hasAlarms = false,
  ...place
}: CellDescription): Component {
  const id = `CELL${number}`;
  const cell = {
    ...{ id, indicator },
    ...(variable && { variable }),
    ...(ownPeriod && { range: ownPeriod, hasOwnPeriod: true }),
  };
  return {
    id,
    showsData: true,
    declare: (view) =>
      lines([
        call('AddCellCol', id, hasAlarms, hasAlarms, false, 0, false, '', '', action, '', 0, '', '', ''),
        cellToFill(view, cell),
      ]),
    markup: ({ language }) => html`
<div class="value" style="${styleOf(place)}"><div id="${id}_name">${name ?? translated(indicator.name, language)}</div><span id="${id}"></span></div>`,
    refill: (view) => cellToFill(view, cell),
  };
}
