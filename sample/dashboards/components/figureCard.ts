import type { Indicator } from '../../business/cube';
import { nameOf, type Period, periodsOf } from '../../business/periods';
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
  /** The note is about an earlier month, whose name it has. The card stays empty when there is none. */
  monthsBack?: number;
}

/** One number that answers a question, and below it another one that it comes from. */
export function figureCard({ number, figure, note, monthsBack = 0, ...place }: Description): Component[] {
  const [id, noteId] = [`CELL${number}`, `CELL${number}0`];
  const explained: Component = {
    id: noteId,
    showsData: true,
    declare(view) {
      const period = earlier(view, monthsBack);
      return period ? declared(view, noteId, note, period, false) : nothing;
    },
    markup: () => nothing, // it stands in the card
  };
  const card: Component = {
    id,
    showsData: true,
    declare: (view) => (earlier(view, monthsBack) ? declared(view, id, figure) : nothing),
    markup(view) {
      const { language } = view;
      const period = earlier(view, monthsBack);
      const noteName = monthsBack > 0 && period ? nameOf(period, language.texts) : translated(note.name, language);
      return html`
<div class="value" style="${styleOf(place)}"><div>${translated(figure.name, language)}</div>
${period ? html`${cell(id, figure)}<small>${noteName} ${cell(noteId, note)}</small>` : html`<span>–</span><small></small>`}</div>`;
    },
  };
  return [explained, card];
}

const nothing = lines([]);

/** The client writes calculated numbers into the first cell of a table. */
function cell(id: string, { formula }: Figure): Finished {
  return formula ? html`<table id="${id}"><tr><td></td></tr></table>` : html`<span id="${id}"></span>`;
}

function declared(view: View, id: string, figure: Figure, period = view.period, hasAlarms = true): Finished {
  const { looks = '', indicator, formula, format, variable } = figure;
  const isEarlier = period.from !== view.period.from;
  const range = isEarlier ? { range: { first: period, last: period, dates: '' }, hasOwnPeriod: true } : {};
  const parts = { id, ...(format && { format }), ...(variable && { variable }) };
  return lines([
    call('AddCellCol', id, hasAlarms, hasAlarms, false, 0, false, '', '', '', looks, 0, '', '', ''),
    indicator
      ? cellToFill(view, { ...parts, indicator, ...range })
      : calculatedCell(view, { ...parts, formula: formula ?? '' }),
  ]);
}

function earlier({ period }: View, months: number): Period | undefined {
  return periodsOf(period.key).find(({ from }) => from === period.from - months);
}
