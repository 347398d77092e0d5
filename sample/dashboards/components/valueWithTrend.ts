import type { Indicator } from '../../business/cube';
import { type Period, periodNumber } from '../../business/periods';
import { translated } from '../../server/language';
import { call, html, lines } from '../../server/markup';
import { type Box, type Component, styleOf } from '../dashboard';
import type { View } from '../view';
import { cellToFill } from './cellToFill';

interface Description extends Box {
  number: number;
  indicator: Indicator;
  /** The word for a chart's kind. */
  kind: string;
  colour: string;
}

/** This one and those since the same one a year ago. */
const MONTHS = 13;

/** One number, and below it how it came about. Each point of the trend is a value of its own. */
export function valueWithTrend({ number, indicator, kind, colour, ...place }: Description): Component {
  const id = `CELLP${number}`;
  const values = (view: View) =>
    lines([
      cellToFill(view, { id, indicator }),
      ...lastMonths(view.period).map((month, at) => {
        const range = { first: month, last: month, dates: '' };
        return cellToFill(view, { id: `${id}Trend${at + 1}`, indicator, range, hasOwnPeriod: true });
      }),
    ]);
  return {
    id,
    showsData: true,
    months: [MONTHS],
    declare: (view) => {
      const title = translated(indicator.name, view.language);
      const look = `${kind}_CTSep_${colour}`;
      return lines([
        call('AddCellCol', id, false, false, false, 0, false, '', '', '', '', 0, title, look, ''),
        values(view),
      ]);
    },
    markup: ({ language }) => html`
<div class="value withTrend" style="${styleOf(place)}"><div>${translated(indicator.name, language)}</div>
<table id="${id}"><tr><td id="${id}_VId"></td></tr></table><div id="${id}_Trend"></div></div>`,
    refill: values,
  };
}

/** Oldest first. Before the first one there are no data. */
function lastMonths({ key, from }: Period): Period[] {
  return Array.from({ length: MONTHS }, (_, at) => periodNumber(key, from - MONTHS + 1 + at));
}
