import type { JovrelTreeNode } from '../node/node';
import { tick } from '../node/ticking';
import { referencesIn } from './filterTerms';
import type { JovrelTree } from './tree';

export const filterTicks = {
  /**
   * Ticks the members that a filter's term names, level by level. False: a level is not there yet. It was asked for, and
   * its reply begins again.
   */
  set_nodes_checkeds(this: JovrelTree, term: string): boolean {
    const references = referencesIn(term);
    let [node] = this.nodes;
    while (node && references.length > 0 && !node.key.startsWith('XDBC')) {
      if (node.full === 0) {
        this.get_dimfilter_data(node, 'Set_Checkeds');
        this.toggle(node);
        return false;
      }
      if (node.state === 0) this.updateTree(node.id);
      const level = node.nodes[1]?.key.split('|')[1]; // its title stands behind the placeholder
      const position = references.findIndex((reference) => levelOf(reference) === level);
      const [reference] = position < 0 ? [] : references.splice(position, 1);
      if (reference === undefined) return true;
      node = memberOf(node, reference);
      if (node) tick(node, true);
    }
    return true;
  },
};

interface Members {
  /** The last child, when they were read: whoever adds or takes away some changes it. */
  last: JovrelTreeNode | undefined;
  byReference: Map<string | undefined, JovrelTreeNode>;
}
const known = new WeakMap<JovrelTreeNode, Members>();

/** A filter may name thousands of members, each by a term of its own. */
function memberOf(parent: JovrelTreeNode, reference: string): JovrelTreeNode | undefined {
  const last = parent.nodes.at(-1);
  let members = known.get(parent);
  if (members?.last !== last) {
    members = { last, byReference: new Map() };
    for (const node of parent.nodes.toReversed()) // the first of the same name counts
      if (node.type === 'CheckBox' || node.type === 'CheckDrag') members.byReference.set(node.key.split('|')[4], node);
    known.set(parent, members);
  }
  return members?.byReference.get(reference);
}

/** The level that a member's reference begins with: of `[Area].[AreaKey].[1]` it is `[Area].[AreaKey]`. */
function levelOf(reference: string): string {
  return `${reference.split('].[').slice(0, 2).join('].[')}]`;
}
