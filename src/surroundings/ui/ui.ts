/**
 * The kit of controls that pages are put together from. Each page has its own; another frame reaches it as
 * `parent.ui`.
 */
import { ask } from './ask';
import type { CellOptions } from './cell';
import { CheckCombo } from './checkCombo';
import { Layout, type Split } from './layout';
import { Popup } from './popup';
import { Tabs } from './tabs';
import { Tiles } from './tiles';
import { Toolbar, type ToolbarButton } from './toolbar';
import { TwoLists, type TwoListsOptions } from './twoLists';
import { closeWindowOf, topWindow, WindowSet } from './windows';

export const ui = {
  ask,
  checkCombo: (choices: HTMLSelectElement): CheckCombo => new CheckCombo(choices),
  closeWindowOf,
  topWindow,
  /** Windows in the whole page, or inside one of its elements. */
  windows: (viewport: HTMLElement = document.body): WindowSet => new WindowSet(viewport),
  layout: (base: HTMLElement, split: Split, options?: Readonly<Record<string, CellOptions>>): Layout =>
    new Layout(base, split, options),
  popup: (content: HTMLElement): Popup => new Popup(content),
  tabs: (base: HTMLElement): Tabs => new Tabs(base),
  twoLists: (base: HTMLElement, options: TwoListsOptions): TwoLists => new TwoLists(base, options),
  tiles: (base: HTMLElement, label?: string): Tiles => new Tiles(base, label),
  toolbar: (base: HTMLElement, buttons: readonly ToolbarButton[]): Toolbar => new Toolbar(base, buttons),
};
