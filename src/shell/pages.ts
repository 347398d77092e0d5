/** The pages of the app's window, one of which is in front. */
export type AppPage =
  | 'xylarf'
  | 'divLoginPage'
  | 'divRepositoryList'
  | 'divServersPage'
  | 'popupfilterspage'
  | 'favspage'
  | 'favorites'
  | 'explorer'
  | 'stagelist';

/** The dashboard lies below the others, so that it keeps its size and place while one of them covers it. */
const LOWEST: AppPage = 'xylarf';

let active: AppPage = LOWEST;

/** A dialog that still asks something belongs to the page before, and ends with it. */
export function showPage(id: AppPage): void {
  active = id;
  for (const dialog of document.querySelectorAll<HTMLDialogElement>('body > dialog[open]')) dialog.close();
  for (const page of document.querySelectorAll<HTMLElement>('.appPage')) {
    page.hidden = page.id !== id && page.id !== LOWEST;
    page.inert = page.id !== id;
  }
}

export function activePage(): AppPage {
  return active;
}

/** Asks something in one of the app's own dialogs. Resolves with whether the user agreed. */
export function confirmDialog(id: string): Promise<boolean> {
  const dialog = document.getElementById(id) as HTMLDialogElement;
  const cancel = dialog.querySelector<HTMLButtonElement>('.cancel');
  if (cancel) cancel.onclick = () => dialog.close();
  dialog.returnValue = '';
  dialog.showModal();
  return new Promise((resolve) => {
    dialog.addEventListener('close', () => resolve(dialog.returnValue === 'ok'), { once: true });
  });
}
