/** The component whose menu is open, and the two ways in which a choice changes it. */
import { type DesignerPage, page } from '../../../page';
import { call } from '../../common/attempt';
import { getFT_Component, getID_Component } from '../../common/components/designedIds';
import { isDesigning } from '../../common/pageKind';
import '../../menus/hoverToolbars/toolbar';
import { commandTable } from '../../stage/tableCommands/commandsForServer';

export interface MenuComponent {
  readonly element: Element;
  /** "155_1" */
  readonly id: string;
}

/** Carries out a choice. Behind some keys stands more: a number, a key. */
export type Choice = (component: MenuComponent, detail: string) => void;

export function menuComponent(): MenuComponent | null {
  const element = page.oComponentMenuSet;
  return element && { element, id: getFT_Component(element.id) };
}

/** What the designer's page has by name. Pages for readers use these menus too, but lack most of it. */
export const designer = window as unknown as DesignerPage;

export function changeDesign(component: string, option: string, value = ''): void {
  call(designer, { StgParams: [component, option, value, 1] });
}

/** Takes back what a dialog has set. The server gets the flag of these as a word. */
export function takeBack(component: string, option: string): void {
  call(designer, { StgParams: [component, option, '', true] });
}

/** In the designer for everybody; on a page for readers only there, and only tables. */
export function change({ id }: Pick<MenuComponent, 'id'>, option: string, value = ''): void {
  if (isDesigning()) changeDesign(id, option, value);
  else commandTable(getID_Component(id), option, value);
}

/** By the id that the page's scripts know it by: "TD1". */
export function tableOf({ id }: Pick<MenuComponent, 'id'>): string {
  return getID_Component(id);
}

/** The dashboard's variables, as "[name]". */
export function designedVariables(): string[] {
  return designer.aCompsInfo?.SYNC.Variables ?? [];
}
