/** What the pages in the panel beside an analysis have in common. Their fields change the analysis at once. */
import { type Finished, html } from '../../../server/markup';
import type { PageRequest } from '../../../server/request';
import { formPage } from '../../dialog';

export interface Section {
  /** By these ids the client opens it. */
  id: string;
  title: string;
  fields: Finished;
}

/** The script fills the fields in `fill`. */
export function propertiesPage(request: PageRequest, sections: readonly Section[], script: string): Finished {
  const body = sections.map(
    ({ id, title, fields }) => html`<details id="${id}" name="section"><summary>${title}</summary>${fields}</details>`,
  );
  const column = request.query.get('nCol') ?? '';
  return formPage(request, html`${STYLE}<input type="hidden" id="column" value="${column}">${body}`, COMMON + script);
}

export function choices(
  id: string,
  change: string,
  options: readonly (readonly [key: string | number, name: string])[],
) {
  return html`<select id="${id}" onchange="${change}">${options.map(([key, name]) => html`<option value="${key}">${name}</option>`)}</select>`;
}

const STYLE = html`<style>
body { padding: 0; }
details { border-bottom: 1px solid var(--line-soft); }
summary { padding: 10px 16px; font-weight: 700; cursor: pointer; }
summary:hover { background: var(--hover); }
details > :not(summary, details) { margin: 4px 16px 12px; }
details details { margin-left: 12px; }
</style>`;

/** The page of the analysis may have asked for a section, and for more, while this one was on its way. */
const COMMON = `
const field = (id) => document.getElementById(id);
const table = () => parent.oEASJovrelTable;
const column = () => table().aColumns[field("column").value];
function run(choice) {
  parent.nColAction = column().nId;
  parent.colAction(choice);
}
function ask() {
  fill();
  const wanted = field(parent.lastAccordionNameOpened) ?? document.querySelector("details");
  wanted.open = true;
  const inner = field(parent.lastSubAccordionNameOpened);
  if (inner) inner.open = true;
  parent.lastSubAccordionNameOpened = "";
  for (const action of parent.sOpstionOnPropsLoaded.splice(0)) {
    if (action === 1) field("cmbVis").value = 3;
    if (action === 2) field("ckColor").checked = true;
  }
}`;
