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

/** The filter, and how people read it. Who has ticked nothing before all its levels were there keeps the stored one. */
export function Get_Checkeds(): [filter: string, description: string] {
  const terms: string[] = [];
  const descriptions: string[] = [];
  const [tree] = page.jovrelTrees;
  if (tree?.lacksStoredTicks) {
    terms.push(...storedTerms());
    for (const term of terms) tree.set_formated_desc(descriptions, term);
  } else tree?.get_nodes_checkeds(null, terms, descriptions);
  return [`DIC ${joinedTerms(terms)}`, descriptions.join('<BR><BR>') || page.ML[333]];
}

/** Ticks what the filter names. Where a level is not there yet, its reply calls this again. */
export function Set_Checkeds(): void {
  page.iShow_Hide_Title = getCookieSH_Titles('dimensions_title');
  const [tree] = page.jovrelTrees;
  if (!page.nfilters || !tree) return;
  page.nfilters = page.nfilters.replaceAll('_XWSP_', ' ');
  tree.lacksStoredTicks = !storedTerms().every((term) => tree.set_nodes_checkeds(keyField(term)));
}

function storedTerms(): string[] {
  const terms = page.nfilters.replace(/^\(\(/, '').replace(/\)\)$/, '').split(') OR (');
  return terms.map((term) => term.replace(/&(?:lt|gt|amp);/gi, (code) => CHARACTERS[code.toLowerCase()] ?? code));
}
