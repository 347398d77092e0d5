import { numberText, translated } from '../../server/language';
import { call, Finished, globals, html, lines } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';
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
  return {
    id,
    declare: () =>
      lines([
        call('AddCellCol', id, true, true, false, 0, false, '', '', '', '', 0, name, '', ''),
        globals({ [`aCellCol.${id}.componentName`]: name }),
      ]),
    markup: ({ dashboard, language }) => {
      const field = `${id}_${dashboard.key}`;
      const shown = numberText(value, language);
      const onKey = call('ExecWhatIf', new Finished('event'));
      return html`
<div class="value" style="${styleOf(place)}"><div><label for="${field}">${translated(name, language)}</label></div>${fieldOver({ id, field, shown, onKey })}</div>`;
    },
    inputs: ({ form }) => ({ Variables: form.get('Variables') || `[${name}]_XWDim_${value}` }),
  };
}
