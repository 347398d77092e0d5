/** What menus, choices and the layout of a report call its elements, its data and two marks of its stored text. */
import { ELEMENT_TYPES } from './elements';
import { GROUP_BREAK, PROPERTIES } from './marks';

export const VOCABULARY = {
  ...ELEMENT_TYPES,
  /** What a section or an element shows. */
  JovrelCube: 0,
  Concept: 1,
  /** The types of concepts. */
  CptNormal: 0,
  CptSQL: 1,
  CptSP: 2,
  XWCut: GROUP_BREAK,
  XWProps: PROPERTIES,
} as const;
