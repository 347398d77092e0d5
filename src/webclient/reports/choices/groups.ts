/** New groups and totals, and what lines and charts show. What is chosen for a group itself: `bands.ts`. */
import { AddCutMenu } from '../groups/addGroup';
import { AddTotal } from '../groups/addTotal';
import { EditElements } from '../groups/chartElements';
import { SetLine } from '../groups/lines';
import type { ElementChoice } from './target';

export const groupChoices: Readonly<Record<string, ElementChoice>> = {
  'CUT,ADD': ({ node, section }) => section && AddCutMenu(section, node.Rep_key),
  'TTL,ADD,*': ({ element }, target) => AddTotal(element, target),
  'LINE,*': ({ element }, option) => SetLine(element, option),
  EDELEMSGRP: ({ element, band, section }) => band && EditElements(element, band, section),
};
