/** The dialog for filters: it offers the members of dimensions, with those ticked that the filter names. */
import { memberTerm, sales } from '../../business/cube';
import { languageOf, translated } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';
import { dialogPage } from '../dialog';

/** Begins the list of dimensions, "3_2,3_7", that a whole dashboard can be filtered by. */
const OF_DASHBOARD = 'GDIMS:';

/** The filter is posted: "|indicators|period|levels|filter". */
export function filterPage(request: PageRequest): Finished {
  const language = languageOf(request);
  const [, about = '', , , filter = ''] = (request.form.get('filterparams') ?? '').split('|');
  const isOfDashboard = about.startsWith(OF_DASHBOARD);
  const offered = about.slice(OF_DASHBOARD.length).split(',');
  const dimensions = sales.dimensions.filter(({ key }) => !isOfDashboard || offered.includes(`${sales.key}_${key}`));
  const fields = dimensions.map((dimension) => {
    const terms = dimension.members.map(({ key, name }) => ({ name, term: memberTerm(dimension, key) }));
    return html`
<details data-key="${dimension.key}" ${filter.includes(dimension.fullName) || dimensions.length === 1 ? 'open' : ''}>
<summary>${translated(dimension.name, language)}</summary>
${terms.map(({ name, term }) => {
  const isChosen = filter.includes(term) ? 'checked' : '';
  return html`<label><input type="checkbox" value="${term}" ${isChosen}>${translated(name, language)}</label>`;
})}
</details>`;
  });
  const script = `${SCRIPT}\nconst answerOf = ${isOfDashboard ? 'answerForDashboard' : 'answerForData'};`;
  return dialogPage(request, html`<style>summary { margin-bottom: 12px; cursor: pointer; }</style>${fields}`, script);
}

/** A dashboard learns of each dimension what is chosen there, also nothing, and how to call it. */
const SCRIPT = `
function ask() {
  document.title = getDialogArgument()[0];
}
function answer(button) {
  const dimensions = Array.from(document.querySelectorAll("details"), (dimension) => {
    const chosen = [...dimension.querySelectorAll(":checked")];
    const names = chosen.map(({ parentNode }) => parentNode.textContent).join(", ");
    return { key: dimension.dataset.key, term: chosen.map(({ value }) => value).join(" OR "), names };
  });
  setDialogReturnValue(answerOf(dimensions));
  closeDialog(button);
}
function answerForData(dimensions) {
  const filtered = dimensions.filter(({ term }) => term);
  return filtered.map(({ key }) => key).join() + "|" + filtered.map(({ term }) => term).join(" AND ");
}
function answerForDashboard(dimensions) {
  const levels = dimensions.map(({ key }) => ",${sales.key}_" + key);
  return levels.join("") + "|" + dimensions.map(({ term, names }) => "_XWDim_" + term + "_XWDesc_" + names).join("");
}`;
