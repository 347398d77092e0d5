import { html } from '../../server/markup';
import { type Component, type Place, styleOf } from '../dashboard';

/** Says which rows of a table filter the dashboard, where the table itself may be out of sight. The client writes it. */
export function chosenRows({ number, table, ...place }: Place & { number: number; table: number }): Component {
  const id = `TXT${number}`;
  return {
    id,
    markup: () => html`
<style>:root:not(:has(#TableTD${table}[data-chosen])) #${id} { display: none; }</style>
<div id="${id}" style="${styleOf(place)};padding:4px 10px;border-radius:6px;background:var(--selected);font-size:14px;font-weight:bold"></div>`,
  };
}
