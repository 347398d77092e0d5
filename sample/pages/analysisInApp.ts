/** A favourite analysis as the phone app shows it: a table to read on the way. */
import { type Dimension, product, region } from '../business/cube';
import { MONTHLY, nameOf, periodsOf } from '../business/periods';
import { ask, type Result } from '../business/query';
import { languageOf, translated } from '../server/language';
import { type Finished, globals, html } from '../server/markup';
import { notFound, type PageRequest, type Reply } from '../server/request';
import { visitorOf } from '../server/visitor';
import { analyses } from './analysesAndReports';
import { repository } from './catalogue';

/**
 * A table has one row for each member of `rows` and, per month, one cell for each entry of
 * `values`. The head has one column per month or one per value, never their product, so an entry
 * may have several months or several values, not both.
 */
interface Analysis {
  rows: Dimension;
  /** So many of the last months, side by side. */
  months: number;
  /** What stands side by side for each month. */
  values: Readonly<Record<string, (totals: Result['totals']) => number>>;
}

/**
 * The numbers must also be keys in `analyses`, which supplies the title; a key known to one side
 * only gives notFound. The names of the values serve as column heads after translation, and their
 * order here is the order of the columns.
 */
const ANALYSES: Readonly<Record<number, Analysis>> = {
  21: { rows: region, months: 3, values: { Amount: ({ amount }) => amount } },
  22: {
    rows: product,
    months: 1,
    values: { Amount: ({ amount }) => amount, Cost: ({ cost }) => cost, Margin: ({ amount, cost }) => amount - cost },
  },
  23: { rows: region, months: 1, values: { Amount: ({ amount }) => amount, Units: ({ units }) => units } },
  24: { rows: product, months: 1, values: { Units: ({ units }) => units, Amount: ({ amount }) => amount } },
};

/** The app loads it out of sight, and then keeps what it lists: the analysis, and the page around it, which is the same. */
export function preparedAnalysisPage(request: PageRequest): Finished | Reply {
  // A missing key becomes 0 or NaN, and neither has an entry, so the next line answers notFound.
  const key = Number(request.query.get('key'));
  if (!ANALYSES[key]) return notFound;
  // Person and analysis are both part of the name, so that the files of two people or two analyses
  // don't overwrite each other: person 5 and analysis 22 end in "_5_22.html".
  const place = `${repository.replace('projects/', '')}_${visitorOf(request).key}_${key}.html`;
  const files = [`appcache_eas_${place}`, `appcache_easmain_${place}`];
  return html`<!DOCTYPE html>
<html><head><meta charset="utf-8"><script src="js/analysisFrames.js"></script>
<script>${globals({ bAllDashCompsLoaded: true, aFilesManifest: files })}</script></head><body></body></html>`;
}

export function analysisInAppPage(request: PageRequest): Finished | Reply {
  const key = Number(request.parts.favourite ?? request.query.get('key'));
  const analysis = ANALYSES[key];
  const name = analyses.find((each) => each.key === key)?.name;
  if (!analysis || !name) return notFound;
  const language = languageOf(request);
  const number = new Intl.NumberFormat(language.locale, { maximumFractionDigits: 0, useGrouping: 'always' });
  // `months` must be at least 1: slice(-3) takes the last three periods, but slice(-0) would take
  // them all.
  const periods = periodsOf(MONTHLY).slice(-analysis.months);
  const results = ask({ dimensions: [analysis.rows], filter: '', periods });
  // Rows come from the dimension and not from the results, so a member without results keeps its
  // row.
  const rows = analysis.rows.members.map((member) => {
    const values = periods.flatMap((period) => {
      // Periods and members are compared by identity, not by key. One dimension is asked for,
      // hence members[0]. Without a match no value is computed, but the cell stays and the columns
      // keep their places.
      const found = results.find((result) => result.period === period && result.members[0] === member);
      return Object.values(analysis.values).map((of) => html`<td>${found && number.format(of(found.totals))}</td>`);
    });
    return html`<tr><th scope="row">${member.name}</th>${values}</tr>`;
  });
  const months = periods.map((period) => nameOf(period, language.texts));
  const names = Object.keys(analysis.values).map((each) => translated(each, language));
  // Analysis 21 gets three months as heads. Analysis 22 has one month, so its heads are Amount,
  // Cost and Margin, and the month stands in a paragraph above the table.
  const heads = months.length > 1 ? months : names;
  return html`<!DOCTYPE html>
<html lang="${language.locale}"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>${translated(name, language)}</title>
<link rel="stylesheet" href="css/client.css">
<style>
body { padding: 16px; }
h1 { font-size: 20px; }
table { width: 100%; border-collapse: collapse; }
th, td { padding: 10px 0 10px 8px; border-bottom: 1px solid var(--line-soft); text-align: right; }
th:first-child { padding-left: 0; text-align: left; }
thead th { color: var(--text-soft); }
tbody th { font-weight: 400; }
</style></head>
<body><h1>${translated(name, language)}</h1>
${months.length > 1 ? undefined : html`<p>${months}</p>`}
<table><thead><tr><th scope="col">${translated(analysis.rows.name, language)}</th>${heads.map((head) => html`<th scope="col">${head}</th>`)}</tr></thead>
<tbody>
${rows}
</tbody></table></body></html>`;
}
