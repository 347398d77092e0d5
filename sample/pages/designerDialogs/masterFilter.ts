/** What filters the whole dashboard at the moment. */
import { languageOf, translated } from '../../server/language';
import { type Finished, html } from '../../server/markup';
import type { PageRequest } from '../../server/request';

/** The dimension's name, then what was chosen in brackets. */
const DESCRIPTION = 4;

export function masterFilterPage(request: PageRequest): Finished {
  const language = languageOf(request);
  // A missing field becomes an empty text, and splitting that still gives one empty entry.
  // Dropping empty entries is what lets the page notice that nothing is filtered.
  const entries = (request.form.get('sMasterFilter') ?? '').split('_XWSep_').filter(Boolean);
  // The parts of an entry are counted from 0, so 'a_XWDim_b_XWDim_c_XWDim_d_XWDim_Region [North]'
  // shows 'Region [North]'.
  const filters = entries.map((entry) => html`<li>${entry.split('_XWDim_')[DESCRIPTION]}</li>`);
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><title>${language.texts.filtapply}</title><link rel="stylesheet" href="css/client.css">
<style>body { padding: 24px; } ul { margin: 0; padding: 0; list-style: none; } li { padding: 10px 0; border-bottom: 1px solid var(--line-soft); } p { color: var(--text-soft); }</style>
</head><body>${filters.length > 0 ? html`<ul>${filters}</ul>` : html`<p>${translated('Nothing is filtered', language)}</p>`}</body></html>`;
}
