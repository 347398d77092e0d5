/** Buttons of the analysis toolbar leave it when they are dropped on a tree. */
import { page, type StagePage } from '../../../../page';
import { submitForm } from '../../../common/requests/forms';
import '../../../common/texts/table';

declare module '../../../../page' {
  interface PageState {
    /** In the analysis toolbar: the drag under way began on one of its buttons. */
    bDeleteEAS?: boolean;
  }
}

/** What can also be dragged from a tree stays in the toolbar. */
const FROM_TREE = /^(?:IND|DIM|PER|PED|MOV)/;
const DROP = 1;

interface Around {
  toolbar: StagePage | undefined;
  /** The window's title says what a drop would do, and else what the window shows. */
  titled: Window | undefined;
  shown: Window | undefined;
}

/** For drags of the browser's own. 0: a button is over the tree, 1: it is dropped there. */
export function takeToolbarButton(mode: 0 | 1, { toolbar, titled, shown }: Around): void {
  const event = window.event as DragEvent | undefined;
  if (!shown || !toolbar?.bDeleteEAS || !event) return;
  const value = event.dataTransfer?.getData('text').trim() ?? '';
  const leaves = mode !== DROP && canLeave(value);
  if (leaves) event.preventDefault(); // it can be dropped here
  if (mode === DROP) removeToolbarButton(toolbar, value);
  if (titled) titled.document.title = leaves ? (page.ML[391] ?? '') : shown.document.title;
}

export function canLeave(value: string): boolean {
  return value !== '' && !FROM_TREE.test(value) && !/#|https?:\/\//.test(value);
}

/** The server answers with the toolbar as it is then. */
export function removeToolbarButton({ document: toolbar }: StagePage, value: string): void {
  if (!canLeave(value)) return;
  for (const [id, text] of Object.entries({ value_dd: value, insert_delete: 'delete' })) {
    const field = toolbar.getElementById(id) as HTMLInputElement | null;
    if (field) field.value = text;
  }
  const form = toolbar.getElementById('UpdateEasToolBar') as HTMLFormElement | null;
  if (form) submitForm(form, '');
}
