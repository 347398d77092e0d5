/*
 * Turns one form field into stored targets. The field is cut by nested separators: first into its
 * parts, then into cells, then into the values of a cell. Each cell's members, joined with the
 * filter, become the condition under which setTarget keeps the number. The reply is a script that
 * calls into the parent frame, so it has to load inside a frame of the dashboard.
 */
import { dimensionWith, memberTerm, target } from '../business/cube';
import { periodAt } from '../business/periods';
import { setTarget } from '../business/targets';
import { call, type Finished, html, lines } from '../server/markup';
import type { PageRequest } from '../server/request';

/** Stores the values that somebody typed into a table, and has the dashboard ask for its data again. */
export function saveValues({ form }: PageRequest): Finished {
  const [, date = '', period = '', filter = '', dimensions = '', , cells = ''] = (
    form.get('valuesToSaveTC') ?? ''
  ).split('_XWSepTC_');
  // A key that dimensionWith does not know adds no dimension, since flatMap drops the empty list.
  const described = dimensions.split('_XWD_').flatMap((key) => dimensionWith(Number(key)) ?? []);
  for (const cell of cells.split('_XWSepCell_')) {
    const members = cell.split('_XWSepVal_');
    // The last two values of a cell are the indicator and the number, and splice takes them off,
    // so members keeps just the dimension members. For example, A, B, 7, 250 gives indicator 7,
    // value 250 and members A and B.
    const [indicator, value] = members.splice(-2).map(Number);
    const terms = described.map((dimension, place) => memberTerm(dimension, members[place] ?? ''));
    const shown = [filter, ...terms].filter(Boolean).join(' AND ');
    // Values typed under another indicator are passed over without a message; the reply is the
    // same.
    if (indicator === target.key) setTarget(shown, periodAt(Number(period), date), value ?? 0);
  }
  return html`<!DOCTYPE html>
<html><head><meta charset="utf-8"><title>Saved</title></head><body><script>
${lines([call('parent.hidePogressPage'), call('parent.postPartialUpdate', 'values')])}
</script></body></html>`;
}
