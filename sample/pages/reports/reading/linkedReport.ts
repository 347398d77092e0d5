/** Members and values may lead to another report, which is then about them. */
import { memberTerm, sales } from '../../../business/cube';
import { plainFilter } from '../../../business/filter';
import { startOf } from '../../../business/periods';
import { type Finished, html } from '../../../server/markup';
import { reportName } from '../../analysesAndReports';
import type { Reader } from './contents';
import type { ReportElement } from './elements';
import type { Place } from './groups';

export const linkForm = html`<form id="Flink_report" name="Flink_report" method="post" action="openfav.php">
<input type="hidden" name="bRep" value="1"><input type="hidden" name="key"><input type="hidden" name="FILTERS"></form>`;

export function withReport(
  element: ReportElement,
  content: Finished | string | undefined,
  { members }: Place,
  { source }: Reader,
): Finished | string | undefined {
  const key = element.Rep_sLinker;
  const name = reportName(Number(key));
  if (!name || content === undefined) return content;
  const { filter, period } = source.asked(element);
  const terms = members.flatMap((member, level) => {
    const dimension = source.dimensions[level];
    return dimension ? memberTerm(dimension, member.key) : [];
  });
  const about = [...filter.split('_XWSep_').map(plainFilter), ...terms].filter(Boolean).join(' AND ');
  const dates = [period.from, period.to].map((from) => startOf({ ...period, from }));
  const scope = ['', period.key, ...dates, about, sales.key].join('_ARSF_');
  return html`<a onclick="ComponentMenu(event)" sLinkers="${key}_XWSLinkSep_${name}" LinkRep${Number(key)}="${scope}">${content}</a>`;
}
