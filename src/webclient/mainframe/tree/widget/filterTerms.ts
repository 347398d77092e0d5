/** The ticked members of hierarchies as a filter: a term for each, such as `[Area].[AreaKey].[1] AND [Town].[TownKey].[7]`. */

import { specialhtmltochars } from '../../../common/markup';
import { PutHtmlNonChar } from '../../../common/requests/escapeCodes';
import type { JovrelTreeNode } from '../node/node';
import type { JovrelTree } from './tree';

/** A "|" in a term, which would end a field of the key that carries it. */
export const PIPE = '_XWSPIPE_';

export const filterTerms = {
  /**
   * Adds the terms of the ticked members, and what people read of them, to the lists. A member below which others are
   * ticked has no term: theirs hold it. Returns the deepest level of those found last, or -1.
   */
  get_nodes_checkeds(
    this: JovrelTree,
    nodes: readonly JovrelTreeNode[] | null | undefined,
    terms: string[],
    descriptions?: string[],
  ): number {
    const siblings = nodes ?? this.nodes;
    let level = -1;
    for (const node of siblings) {
      const first = descriptions?.length ?? 0;
      const levelBelow = this.get_nodes_checkeds(node.nodes, terms, descriptions);
      if (!node.checked_value || (node.type !== 'CheckBox' && node.type !== 'CheckDrag')) continue;
      const isHeldBelow = levelBelow >= node.level;
      level = isHeldBelow ? levelBelow : node.level;
      if (!isHeldBelow) {
        const term = termOf(node);
        terms.push(term);
        if (descriptions) this.set_formated_desc(descriptions, term);
      }
      if (descriptions) nameKeys(this, descriptions, first, node, siblings[1]);
    }
    return level;
  },

  /** Adds the term as people read it, with the name of its level in front of each member. */
  set_formated_desc(descriptions: string[], term: string): string[] {
    const references = referencesIn(PutHtmlNonChar(term));
    const lines = references.flatMap((reference) => {
      const [table, column] = reference.slice(1, -1).split('].[');
      return table && column ? [`[${table}].[${column}]: ${reference}`] : [];
    });
    descriptions.push(lines.map(specialhtmltochars).join('<BR>'));
    return descriptions;
  },

  /** Replaces the text where it stands first, in each description from the given one on. */
  replace_keys_nams(descriptions: string[], text: string, replacement: string, from = 0): string[] {
    for (let index = from; index < descriptions.length; index++)
      descriptions[index] = (descriptions[index] ?? '').replace(text, () => replacement);
    return descriptions;
  },
};

/**
 * The ticked members among the nodes as one filter for drops on tables. Without any, `pressed` alone is the filter, and
 * without that one the drop takes the filter away.
 */
export function memberFilter(tree: JovrelTree, nodes: readonly JovrelTreeNode[], pressed?: JovrelTreeNode): string {
  const terms: string[] = [];
  tree.get_nodes_checkeds(nodes, terms);
  if (terms.length === 0 && pressed) terms.push(termOf(pressed));
  return `_XWSepMFilter_${joinedTerms(terms)}`;
}

export function joinedTerms(terms: readonly string[]): string {
  return terms.length > 0 ? `((${terms.join(') OR (')}))` : '';
}

/** The members that a term names, each in its brackets. */
export function referencesIn(term: string): string[] {
  const parts = term.split('] AND [');
  return parts.map((part, index) => `${index > 0 ? '[' : ''}${part}${index < parts.length - 1 ? ']' : ''}`);
}

function termOf({ key }: JovrelTreeNode): string {
  const [, , filter = '', , member = ''] = key.split('|').map((field) => field.replaceAll(PIPE, '|'));
  return [filter, member].filter(Boolean).join(' AND ');
}

/** In what was described for the node and below it, its key becomes its name, and so does that of its level. */
function nameKeys(
  tree: JovrelTree,
  descriptions: string[],
  from: number,
  { dragValue, name }: JovrelTreeNode,
  title: JovrelTreeNode | undefined,
): void {
  if (dragValue) tree.replace_keys_nams(descriptions, specialhtmltochars(dragValue), name, from);
  if (title?.type === 'NoDrag' && title.key.startsWith('FDBC'))
    tree.replace_keys_nams(descriptions, specialhtmltochars(title.key.slice('FDBC|'.length)), title.name, from);
}
