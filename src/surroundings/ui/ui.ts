/**
 * The kit of controls that pages are put together from. Each page has its own; another frame reaches it as
 * `parent.ui`.
 */
import { ask } from './ask';
import type { CellOptions } from './cell';
import { CheckCombo } from './checkCombo';
import { Form, type FormField } from './form';
import { Layout, type Split } from './layout';
import { Popup } from './popup';
import { RadioList, type RadioRow } from './radioList';
import { Tabs, type TabsOptions } from './tabs';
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
  form: (base: HTMLElement, fields: readonly FormField[]): Form => new Form(base, fields),
  layout: (base: HTMLElement, split: Split, options?: Readonly<Record<string, CellOptions>>): Layout =>
    new Layout(base, split, options),
  popup: (content: HTMLElement): Popup => new Popup(content),
  radioList: (base: HTMLElement, label: string, rows: readonly RadioRow[]): RadioList =>
    new RadioList(base, label, rows),
  tabs: (base: HTMLElement, options?: TabsOptions): Tabs => new Tabs(base, options),
  twoLists: (base: HTMLElement, options: TwoListsOptions): TwoLists => new TwoLists(base, options),
  tiles: (base: HTMLElement, label?: string): Tiles => new Tiles(base, label),
  toolbar: (base: HTMLElement, buttons: readonly ToolbarButton[]): Toolbar => new Toolbar(base, buttons),
};
