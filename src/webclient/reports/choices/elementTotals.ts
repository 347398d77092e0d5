/** How an element is totalled, the pivot that it belongs to, and its way behind the others. */
import type { ElementChoice } from './target';

export const elementTotals: Readonly<Record<string, ElementChoice>> = {
  SENDBACK: ({ node, band }) => band?.moveElement(node.Rep_id, 'first'),
  'GRPP,*': ({ node }, dimension) => {
    node.Rep_sPivotGroup = dimension;
  },
  'TOT,*': ({ element, node }, type) => {
    node.Rep_TotalType = Number(type);
    element.SetTitle?.();
  },
};
