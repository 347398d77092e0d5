/** What is on or off for an element, with a tick in its menu. */
import type { ElementNode } from '../../../surroundings/reportLayout/elements/reportElement';
import type { ElementChoice } from './target';

type Switch = { [Name in keyof ElementNode]: ElementNode[Name] extends boolean ? Name : never }[keyof ElementNode] &
  `Rep_${string}`;

const flip =
  (property: Switch): ElementChoice =>
  ({ node }) => {
    node[property] = !node[property];
  };

export const switches: Readonly<Record<string, ElementChoice>> = {
  PIVRESUME: flip('Rep_bPivResumen'),
  REPEATCUT: flip('Rep_bEachCut'),
  REPEATPIVOT: flip('Rep_bEachPivot'),
  ShowKeys: flip('Rep_bShowKeys'),
  VIEWASIMG: flip('Rep_bShowAsImage'),
};
