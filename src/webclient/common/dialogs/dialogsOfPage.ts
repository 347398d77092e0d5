/** The server's pages in panels open dialogs in windows of their own, which go with them. */
import { attempt } from '../attempt';

export interface PageWithDialogs extends Window {
  /** The dialogs that it has opened, by their addresses. */
  openDialogs?: Readonly<Record<string, Window & { closeDialog?(): void }>>;
  /** The section for filters, which is a page of its own: an element, or a control that knows its frame. */
  MainFilter?: { getFrame?(): HTMLIFrameElement | null } | null;
}

/** Those of its section for filters first. */
export function closeDialogsOf(hosted: PageWithDialogs | undefined): void {
  const frame = hosted?.MainFilter?.getFrame?.() ?? hosted?.document.querySelector('#MainFilter iframe');
  const filter = (frame as HTMLIFrameElement | null | undefined)?.contentWindow;
  for (const owner of [filter as PageWithDialogs | null | undefined, hosted])
    for (const dialog of Object.values(owner?.openDialogs ?? {})) {
      if (dialog.closed) continue;
      attempt({ closeDialog: () => dialog.closeDialog?.() });
      dialog.close();
    }
}
