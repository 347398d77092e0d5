import type { Indicator } from '../../business/cube';
import { nameOf, type Period, periodNumber } from '../../business/periods';
import { translated } from '../../server/language';
import { call, type Finished, html, lines } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';
import type { View } from '../view';
import { calculatedCell, cellToFill } from './cellToFill';

/** A number of the business, or one that is worked out from variables: "[Amount] / [Target] - 1". */
interface Figure {
  name: string;
  indicator?: Indicator;
  formula?: string;
  format?: string;
  /** Formulas may use it by this name. */
  variable?: string;
  /** Conditional formats, joined by "_XWSep_". */
  looks?: string;
}

interface Description extends Place {
  number: number;
  width: number;
  height?: number;
  figure: Figure;
  /** Stands small below the figure, which it explains. */
  note: Figure;
  /** The note is about an earlier month, whose name it has. */
  monthsBack?: number;
}

/** One number that answers a question, and below it another one that it comes from. */
export function figureCard({ number, figure, note, monthsBack = 0, ...place }: Description): Component[] {
  const id = `CELL${number}`;
  const noteId = `CELL${number}0`;
  const noteName = ({ period, language }: View) =>
    monthsBack > 0 ? nameOf(monthBefore(period, monthsBack), language.texts) : translated(note.name, language);
  const explained: Component = {
    id: noteId,
    showsData: true,
    declare: (view) => lines([coloured(noteId, note), asked(view, noteId, note, monthsBack)]),
    markup: () => nothing, // it stands in the card
    refill: (view) =>
      lines([call('UpdateHtml', `${noteId}_name`, noteName(view)), asked(view, noteId, note, monthsBack)]),
  };
  const card: Component = {
    id,
    showsData: true,
    declare: (view) => lines([coloured(id, figure), asked(view, id, figure)]),
    markup: (view) => html`
<div class="value" style="${styleOf(place)}"><div>${translated(figure.name, view.language)}</div>
${cell(id, figure)}<small><i id="${noteId}_name">${noteName(view)}</i> ${cell(noteId, note)}</small></div>`,
    refill: (view) => asked(view, id, figure),
  };
  return [explained, card];
}

const nothing = lines([]);

/** The client writes calculated numbers into the first cell of a table. */
function cell(id: string, { formula }: Figure): Finished {
  return formula ? html`<table id="${id}"><tr><td></td></tr></table>` : html`<span id="${id}"></span>`;
}

/** Whether alarms and conditional formats colour it. */
function coloured(id: string, { looks = '' }: Figure, hasAlarms = looks !== ''): Finished {
  return call('AddCellCol', id, hasAlarms, hasAlarms, false, 0, false, '', '', '', looks, 0, '', '', '');
}

function asked(view: View, id: string, figure: Figure, monthsBack = 0): Finished {
  const { indicator, formula = '', format, variable } = figure;
  const period = monthBefore(view.period, monthsBack);
  const range = monthsBack > 0 ? { range: { first: period, last: period, dates: '' }, hasOwnPeriod: true } : {};
  const parts = { id, ...(format && { format }), ...(variable && { variable }) };
  return indicator ? cellToFill(view, { ...parts, indicator, ...range }) : calculatedCell(view, { ...parts, formula });
}

/** Before the first one there are no data. */
function monthBefore({ key, from }: Period, months: number): Period {
  return periodNumber(key, from - months);
}
