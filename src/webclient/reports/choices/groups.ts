/** New groups and totals. What is chosen for a group itself: `bands.ts`. */
import { AddCutMenu } from '../groups/addGroup';
import { AddTotal } from '../groups/addTotal';
import type { ElementChoice } from './target';

export const groupChoices: Readonly<Record<string, ElementChoice>> = {
  'CUT,ADD': ({ node, section }) => section && AddCutMenu(section, node.Rep_key),
  'TTL,ADD,*': ({ element }, target) => AddTotal(element, target),
};
