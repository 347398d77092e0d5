/*
 * Two buttons for a table that stands elsewhere in the page: one asks for printing through TDEAS,
 * the other has the table's client object export itself as CSV.
 */
import { call, html, script } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';

/** Buttons that print a table and save it as a file. */
export function tableBar({ table, ...place }: Place & { table: number }): Component {
  // Has to match the id of the table component with the same number.
  const id = `TD${table}`;
  return {
    id: `bar${id}`,
    markup: ({ language }) => {
      const { 91: print } = language.texts;
      return html`
<div class="choices" style="${styleOf(place)};flex-wrap:nowrap">
<button type="button" title="${print}" onclick="${call('TDEAS', `Print${id}`).text}"><img src="../../images/toolbar_imprimir.png" alt="${print}"></button>
<button type="button" title="CSV" onclick="${script`oEASJovrelTable[${id}]._ExportCSV()`.text}"><img src="../../images/toolbar_exportar_csv.png" alt="CSV"></button>
</div>`;
    },
  };
}
