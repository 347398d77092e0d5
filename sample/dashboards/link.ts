/** What a link from another dashboard passes on: members, the period, and the filter that held there. */
import { memberTerm, sales } from '../business/cube';
import { dimensionsIn } from '../business/filter';
import { type Period, periodAt } from '../business/periods';

export interface Link {
  /** Filter texts by the key of their dimension. */
  filters: ReadonlyMap<number, string>;
  period?: Period;
}

/** Reads entries such as "3_2_XWDim_7_XWDim_Cocoa_XWSep_Date_XWDim_2024-03-01_XWDim_2024-03-31_XWDim_4". */
export function readLink(text: string): Link {
  const filters: string[] = [];
  let period: Period | undefined;
  for (const entry of text.split('_XWSep_')) {
    const [source, value = '', , periodKey] = entry.split('_XWDim_');
    const dimension = sales.dimensions.find(({ key }) => source === `${sales.key}_${key}`);
    if (dimension && value) filters.push(memberTerm(dimension, value));
    if (source === `${sales.key}_0`) filters.push(...value.split(' AND '));
    if (source === 'Date') period = periodAt(Number(periodKey), value);
  }
  // The clicked members stand first and win over the filter that held where the link was.
  const byDimension = filters.toReversed().map((filter) => [dimensionsIn(filter)[0] ?? 0, filter] as const);
  return { filters: new Map(byDimension), period };
}
