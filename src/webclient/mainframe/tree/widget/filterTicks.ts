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
      node = node.nodes.find(
        ({ key, type }) => (type === 'CheckBox' || type === 'CheckDrag') && key.split('|')[4] === reference,
      );
      if (node) tick(node, true);
    }
    return true;
  },
};

/** The level that a member's reference begins with: of `[Area].[AreaKey].[1]` it is `[Area].[AreaKey]`. */
function levelOf(reference: string): string {
  return `${reference.split('].[').slice(0, 2).join('].[')}]`;
}
