import { numberText, translated } from '../../server/language';
import { call, Finished, globals, html, lines } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';
import type { View } from '../view';
import { fieldOver } from './fieldOver';

interface Description extends Place {
  width?: number;
  number: number;
  name: string;
  value: number;
}

/** A number that nobody has measured: people set it, and formulas use it by its name. */
export function assumedValue({ number, name, value, ...place }: Description): Component {
  const id = `CELL${number}`;
  const variable = `[${name}]_XWDim_`;
  /** What people have typed comes back with the form. */
  const assumed = ({ form }: View) => form.get('Variables')?.replace(variable, '') || value;
  return {
    id,
    declare: () =>
      lines([
        call('AddCellCol', id, true, true, false, 0, false, '', '', '', '', 0, name, '', ''),
        globals({ [`aCellCol.${id}.componentName`]: name }),
      ]),
    markup: (view) => {
      const { dashboard, language } = view;
      const field = `${id}_${dashboard.key}`;
      const shown = numberText(Number(assumed(view)), language);
      const onKey = call('ExecWhatIf', new Finished('event'));
      return html`
<div class="value" style="${styleOf(place)}"><div><label for="${field}">${translated(name, language)}</label></div>${fieldOver({ id, field, shown, onKey })}</div>`;
    },
    inputs: (view) => ({ Variables: variable + assumed(view) }),
  };
}
