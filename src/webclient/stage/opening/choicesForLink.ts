/** What people have chosen on this dashboard, as the links of the phone app take it along. Elsewhere the posted form does. */
import { fieldsOf } from '../../common/requests/forms';
import { FiltertoArray, filterInValue, NO_FILTER } from '../../data/filterText/terms';
import { fieldsOfEntries } from '../../data/masterFilter/entries';

type Fields = ReadonlyMap<string, string>;

/** Behind the clicked members come the period and a filter for each cube, together with those that the link has itself. */
export function withChoices(link: string, form: HTMLFormElement): string {
  const fields = new Map(fieldsOf(form));
  const filters = filtersIn(fields);
  const entries = link.split('_XWSep_').map((entry) => {
    const [source = '', own = ''] = entry.split('_XWDim_');
    const others = filters.get(source)?.filter((term) => !own.includes(term)) ?? [];
    filters.delete(source);
    return others.length > 0 ? filterEntry(source, [own, ...others]) : entry;
  });
  const period = link.includes('Date_XWDim_') ? [] : periodIn(fields);
  return [...entries, ...period, ...Array.from(filters, ([source, terms]) => filterEntry(source, terms))].join(
    '_XWSep_',
  );
}

function filterEntry(source: string, terms: readonly string[]): string {
  return `${source}_XWDim_${terms.join(' AND ')}_XWDim_`;
}

function periodIn(fields: Fields): string[] {
  const name = [...fields.keys()].find((field) => /^paramDate_\d+$/.test(field)) ?? '';
  const start = fields.get(name) ?? '';
  if (!/^\d/.test(start)) return []; // from today on: the other dashboard begins there by itself
  const end = fields.get(name.replace('_', 'R_')) || start;
  return [['Date', start, end, fields.get(`${name}_PK`)].join('_XWDim_')];
}

/** The terms by "3_0", which stands for all dimensions of the cube. */
function filtersIn(fields: Fields): Map<string, string[]> {
  const filters = new Map<string, string[]>();
  for (const [place, text] of choicesIn(fields)) {
    const terms = FiltertoArray(text);
    const source = `${Number.parseInt(place, 10)}_0`;
    if (terms.length > 0) filters.set(source, [...(filters.get(source) ?? []), ...terms.map(({ text }) => text)]);
  }
  return filters;
}

/** By cube and dimension, "3_2". The master filter also has the rows that were clicked, which count most. */
function choicesIn(fields: Fields): Map<string, string> {
  const choices = new Map<string, string>();
  for (const [name, value] of fields) {
    const [, place] = /^paramDim_(\d+_.+)/.exec(name) ?? [];
    if (place) choices.set(place, filterInValue(value));
  }
  const entries = fieldsOfEntries(fields.get('MasterFilter') || fields.get('MasterFilterSyncAut') || '');
  for (const [cube, dimension, term] of entries)
    if (term && term !== NO_FILTER) choices.set(`${cube}_${dimension}`, term);
  return choices;
}
