/** What a link from another dashboard passes on: members, the period, and the filter that held there. */
import { type Dimension, memberTerm, sales } from '../business/cube';
import { dimensionsIn } from '../business/filter';
import { type Period, periodAt } from '../business/periods';

export interface Choice {
  /** The filter text; empty when everything is chosen. */
  filter: string;
  description: string;
}

export interface Link {
  choices: ReadonlyMap<number, Choice>;
  period?: Period;
}

/** Reads entries such as "3_2_XWDim_7_XWDim_Cocoa_XWSep_Date_XWDim_2024-03-01_XWDim_2024-03-31_XWDim_4". */
export function readLink(text: string): Link {
  const choices = new Map<number, Choice>();
  let period: Period | undefined;
  for (const entry of text.split('_XWSep_')) {
    const [source, value = '', , periodKey] = entry.split('_XWDim_');
    if (source === 'Date') period = periodAt(Number(periodKey), value);
    if (source === `${sales.key}_0`) for (const term of value.split(' AND ')) choose(term);
    const dimension = sales.dimensions.find(({ key }) => source === `${sales.key}_${key}`);
    if (dimension && value) choose(memberTerm(dimension, value));
  }
  return { choices, period };

  /** Members come first and win over the filter that held where the link was. */
  function choose(filter: string): void {
    const dimension = sales.dimensions.find(({ key }) => key === dimensionsIn(filter)[0]);
    if (dimension && !choices.has(dimension.key))
      choices.set(dimension.key, { filter, description: describe(filter, dimension) });
  }
}

/** The names of the members in a filter text. */
function describe(filter: string, dimension: Dimension): string {
  const chosen = dimension.members.filter(({ key }) => filter.includes(memberTerm(dimension, key)));
  return chosen.map(({ name }) => name).join(', ');
}
