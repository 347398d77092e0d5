/** The dialog for filters: it offers the members of all dimensions, with those ticked that the filter names. */
import { memberTerm, sales } from '../../business/cube';
import { languageOf, translated } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** The filter is posted: "|indicators|period|levels|filter". */
export function filterPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const [, , , , filter = ''] = (request.form.get('filterparams') ?? '').split('|');
  const fields = sales.dimensions.map((dimension) => {
    const terms = dimension.members.map(({ key, name }) => ({ name, term: memberTerm(dimension, key) }));
    return html`
<details data-key="${dimension.key}" ${filter.includes(dimension.fullName) ? 'open' : ''}>
<summary>${translated(dimension.name, language)}</summary>
${terms.map(({ name, term }) => {
  const isChosen = filter.includes(term) ? 'checked' : '';
  return html`<label><input type="checkbox" value="${term}" ${isChosen}>${translated(name, language)}</label>`;
})}
</details>`;
  });
  return dialogPage(request, html`<style>summary { margin-bottom: 12px; cursor: pointer; }</style>${fields}`, SCRIPT);
}

const SCRIPT = `
function ask() {
  document.title = getDialogArgument()[0];
}
function answer(button) {
  const filtered = [...document.querySelectorAll("details")].flatMap((dimension) => {
    const terms = [...dimension.querySelectorAll(":checked")].map(({ value }) => value);
    return terms.length > 0 ? { key: dimension.dataset.key, term: terms.join(" OR ") } : [];
  });
  const keys = filtered.map(({ key }) => key).join();
  setDialogReturnValue(keys + "|" + filtered.map(({ term }) => term).join(" AND "));
  closeDialog(button);
}`;
