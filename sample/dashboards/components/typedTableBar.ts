import { translated } from '../../server/language';
import { call, html } from '../../server/markup';
import { type Box, type Component, type Place, styleOf } from '../dashboard';

/** Says what people can type into a table, and saves it. */
export function typedTableBar({
  table,
  hint,
  ...place
}: Place & Partial<Box> & { table: number; hint: string }): Component {
  return {
    id: `bar${table}`,
    markup: ({ language }) => html`
<div class="typedTableBar choices" style="${styleOf(place)}"><span>${translated(hint, language)}</span>
<button type="button" onclick="${call('TDEAS', `SaveBDTD${table}`).text}">${language.texts[90]}</button></div>`,
  };
}
