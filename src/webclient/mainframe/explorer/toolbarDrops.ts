/** Buttons of the analysis toolbar leave it when they are dropped on the explorer. */
import { page, type StagePage } from '../../../page';
import { submitForm } from '../../common/forms';
import { readablePage } from '../../common/otherPages';

declare module '../../../page' {
  interface PageState {
    /** In the analysis toolbar: the drag under way began on one of its buttons. */
    bDeleteEAS?: boolean;
  }
}

/** What can also be dragged from a tree stays in the toolbar. */
const FROM_TREE = /^(?:IND|DIM|PER|PED|MOV)/;
const DROP = 1;

/** 0: a button is over the explorer, 1: it is dropped there. */
export function hDD_EAS_TB(mode: 0 | 1): void {
  const stage = frameOf(window.top, 'mainFrame');
  const toolbar = frameOf(stage, 'frameeastoolbar');
  const event = window.event as DragEvent | undefined;
  if (!stage || !toolbar?.bDeleteEAS || !event?.dataTransfer) return;
  const value = event.dataTransfer.getData('text').trim(); // browsers tell it only when it is dropped
  const leaves = !FROM_TREE.test(value) && !/#|https?:\/\//.test(value);
  if (leaves) event.preventDefault(); // it can be dropped here
  if (mode === DROP && leaves && value) removeButton(toolbar, value);
  if (window.top) window.top.document.title = mode !== DROP && leaves ? (page.ML[391] ?? '') : stage.document.title;
}

function removeButton({ document: toolbar }: StagePage, value: string): void {
  for (const [id, text] of Object.entries({ value_dd: value, insert_delete: 'delete' })) {
    const field = toolbar.getElementById(id) as HTMLInputElement | null;
    if (field) field.value = text;
  }
  const form = toolbar.getElementById('UpdateEasToolBar') as HTMLFormElement | null;
  if (form) submitForm(form, '');
}

function frameOf(around: Window | null | undefined, name: string): StagePage | undefined {
  return readablePage(Reflect.get(readablePage(around) ?? {}, name));
}
