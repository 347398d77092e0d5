/** What is on or off for an element, with a tick in its menu. */
import type { ElementNode } from '../../../surroundings/reportLayout/elements/reportElement';
import type { ElementChoice } from './target';

type Switch =
  | 'Rep_bEachCut'
  | 'Rep_bEachPivot'
  | 'Rep_bPivResumen'
  | 'Rep_bPivotValue'
  | 'Rep_bShowAsImage'
  | 'Rep_bShowKeys'
  | 'Rep_bWordWrap';

const flip =
  (property: Switch, show?: (node: ElementNode) => void): ElementChoice =>
  ({ node }) => {
    node[property] = !node[property];
    show?.(node);
  };

export const switches: Readonly<Record<string, ElementChoice>> = {
  PIVRESUME: flip('Rep_bPivResumen'),
  REPEATCUT: flip('Rep_bEachCut'),
  REPEATPIVOT: flip('Rep_bEachPivot'),
  // Either each pivot has the label, or its value stands there.
  SHOWPIVVAL: flip('Rep_bPivotValue', (node) => {
    if (node.Rep_bPivotValue) node.Rep_bEachPivot = false;
  }),
  ShowKeys: flip('Rep_bShowKeys'),
  VIEWASIMG: flip('Rep_bShowAsImage'),
  WORDWRAP: flip('Rep_bWordWrap', (node) => {
    node.style.whiteSpace = node.Rep_bWordWrap ? 'pre-wrap' : 'pre';
  }),
};
