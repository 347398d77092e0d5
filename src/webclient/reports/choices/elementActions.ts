/** Functions, copies, filters, links and deletion of elements; sections are filtered, too. */
import { DelElement } from '../elementActions/deleting';
import { SetFilterRep } from '../elementActions/filter';
import { Link_Section, Linker_Reports } from '../elementActions/links';
import { SetSeeDupAs } from '../elementActions/seenAs';
import type { ContainerChoice, ElementChoice } from './target';

/**
 * Both kinds of key go to one function, which is told by its second argument which of them was
 * chosen; the option is what stands behind the comma.
 */
export const elementActionChoices: Readonly<Record<string, ElementChoice>> = {
  'SEE,*': ({ element, band }, option) => SetSeeDupAs(element, 'SEE', option, band),
  'DUP,*': ({ element, band }, option) => SetSeeDupAs(element, 'DUP', option, band),
  FILTER: ({ element }) => SetFilterRep(element, 'Component'),
  // Deletion needs the band as well as the element, and is skipped without one.
  DELELEM: ({ element, band }) => band && DelElement(element, band),
  LINKER_REP: ({ element }) => Linker_Reports(element),
  LinkSect: ({ element }) => Link_Section(element),
};

export const sectionFilterChoices: Readonly<Record<string, ContainerChoice>> = {
  // Sections use the same filter function as elements; the second argument tells it which of the
  // two it gets.
  SETFILTER: ({ section }) => section && SetFilterRep(section, 'Section'),
};
