import { translated } from '../../server/language';
import { call, globals, html, lines } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';

interface Description extends Place {
  width?: number;
  number: number;
  title: string;
  /** Others write the value: they know it by this name. */
  name: string;
}

/** A value that is not the server's, with its name above. */
export function namedValue({ number, title, name, ...place }: Description): Component {
  const id = `CELL${number}`;
  return {
    id,
    declare: () =>
      lines([
        call('AddCellCol', id, false, false, false, 0, false, '', '', '', '', 0, '', '', ''),
        globals({ [`aCellCol.${id}.componentName`]: name }),
      ]),
    markup: ({ language }) => html`
<div class="value" style="${styleOf(place)}"><div>${translated(title, language)}</div><span id="${id}">–</span></div>`,
  };
}
