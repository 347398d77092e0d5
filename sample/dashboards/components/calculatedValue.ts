/*
 * Shows one number that the client works out from a formula. The declaration first registers the
 * look and then the formula under one id, and the markup gives that id to a table with a single
 * empty cell.
 */
import { translated } from '../../server/language';
import { call, html, lines } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';
import { calculatedCell } from './cellToFill';

interface Description extends Place {
  width?: number;
  number: number;
  name: string;
  /** Over variables: "[amount] - [cost]". */
  formula: string;
  format: string;
  variable: string;
  /** How the value looks while a condition holds. */
  looks?: string;
}

/** One number that is worked out from others. */
export function calculatedValue(description: Description): Component {
  const { number, name, formula, format, variable, looks = '', ...place } = description;
  const id = `CELL${number}`;
  return {
    id,
    showsData: true,
    // Without an indicator the cell goes out with key 0 for both cube and indicator, so that the
    // formula alone decides the value.
    declare: (view) =>
      lines([
        call('AddCellCol', id, true, true, false, 0, false, '', '', '', looks, 0, '', '', ''),
        calculatedCell(view, { id, formula, format, variable }),
      ]),
    markup: ({ language }) => html`
<div class="value" style="${styleOf(place)}"><div>${translated(name, language)}</div><table id="${id}"><tr><td></td></tr></table></div>`,
  };
}
