/** Pages with the tree of a single hierarchy keep what is ticked in it as a filter. */
import { page } from '../../../../page';
import { getCookieSH_Titles } from '../../../common/device/dimensionTitles';
import { joinedTerms } from '../widget/filterTerms';
import { keyField } from './memberReply';

declare module '../../../../page' {
  interface PageState {
    /** The filter that the page opens with: "((" and its terms joined by ") OR (" and "))". */
    nfilters: string;
  }
}
page.nfilters ??= '';

const CHARACTERS: Readonly<Record<string, string>> = { '&lt;': '<', '&gt;': '>', '&amp;': '&' };

/** What was ticked when a level of the stored filter was still missing. */
let ticksSoFar: string | undefined;

/** The filter, and how people read it. Who ticks nothing else before all levels are there keeps the stored one. */
export function Get_Checkeds(): [filter: string, description: string] {
  const [tree] = page.jovrelTrees;
  let terms: string[] = [];
  let descriptions: string[] = [];
  tree?.get_nodes_checkeds(null, terms, descriptions);
  if (tree && terms.join() === ticksSoFar) {
    terms = storedTerms();
    descriptions = terms.flatMap((term) => tree.set_formated_desc([], term));
  }
  return [`DIC ${joinedTerms(terms)}`, descriptions.join('<BR><BR>') || page.ML[333]];
}

/** Ticks what the filter names. Where a level is not there yet, its reply calls this again. */
export function Set_Checkeds(): void {
  page.iShow_Hide_Title = getCookieSH_Titles('dimensions_title');
  const [tree] = page.jovrelTrees;
  if (!page.nfilters || !tree) return;
  page.nfilters = page.nfilters.replaceAll('_XWSP_', ' ');
  const isComplete = storedTerms().every((term) => tree.set_nodes_checkeds(keyField(term)));
  const ticked: string[] = [];
  tree.get_nodes_checkeds(null, ticked);
  ticksSoFar = isComplete ? undefined : ticked.join();
}

function storedTerms(): string[] {
  const terms = page.nfilters.replace(/^\(\(/, '').replace(/\)\)$/, '').split(') OR (');
  return terms.map((term) => term.replace(/&(?:lt|gt|amp);/gi, (code) => CHARACTERS[code.toLowerCase()] ?? code));
}
