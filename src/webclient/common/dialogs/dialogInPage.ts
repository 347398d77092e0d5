/** One of the server's dialog pages in a window inside this page. */
import { page, pageWith, type StagePage } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import type { Win } from '../../../surroundings/ui/windows';
import { fieldWithId, GetElementWithId } from '../elements';
import type { DesignerWindow } from '../windows/designerWindow';
import '../texts/table';
import { PLACES } from '../components/componentSettings';
import { whenEscaped } from './escape';

/** The page inside leaves its answer on the window, and closes it. */
interface DialogWindow extends DesignerWindow {
  aReturnParams?: readonly unknown[] | undefined;
}

declare module '../../../page' {
  interface PageState {
    /** The open window for sending by mail, or any other of its kind: there is one at a time. */
    objMailDialog: DialogWindow | null;
  }
}
page.objMailDialog ??= null;

type Answered<More> = (answer: readonly unknown[] | undefined, more: More) => void;

interface Place {
  width: number;
  height: number;
  /** In the middle, when nobody says otherwise. */
  left?: number | null | undefined;
  top: number;
  isModal?: boolean;
}

/** The wizard for linked components has the stage of the designer around it. */
const LINKED_COMPONENTS = 2;
const STAGE_OF_DESIGNER = 'winVPAdd';
const SMALLEST_STAGE = '1024x768';

/** `kind` says what the page is asked for: pictures of favourites (1), linked components (2), filters (3). */
export function showWindowDialog<More>(
  kind: number,
  address: string,
  query?: string | null,
  posted?: Readonly<Record<string, string>> | null,
  more?: More,
  title?: string | null,
  onClose?: Answered<More | undefined> | null,
  _holder?: string | null,
  ckid?: string | null,
  width?: number | null,
  height?: number | null,
  left?: number | null,
  top?: number | null,
  isCentered?: boolean | null,
  isModal?: boolean | null,
): void {
  if (!address || !kind) return;
  page.objMailDialog?.close?.();
  const place = {
    width: width ?? 500,
    height: height ?? 500,
    left: left ?? (isCentered === false ? 0 : undefined),
    top: top ?? 50,
    isModal: isModal ?? true,
  };
  const least = Math.max(window.innerHeight, place.height);
  const stage = kind === LINKED_COMPONENTS ? raiseStage(least) : undefined;
  const opened = openDialogWindow(title || page.ML[305], place, stage);
  const session = ckid ?? fieldWithId('ckid')?.value ?? '';
  opened.load(`${address}?kindRequest=${kind}&ckid=${session}${query ? `&${query}` : ''}`, posted ?? undefined);
  opened.on('close', () => {
    if (kind === LINKED_COMPONENTS) lowerStage(stage);
    const answer = opened.aReturnParams as readonly unknown[] | undefined;
    opened.aReturnParams = undefined;
    onClose?.(answer, more);
    return undefined;
  });
}

/** Takes the place of the one that is open. */
export function openDialogWindow(title: string, { isModal = true, ...place }: Place, viewport = document.body): Win {
  page.objMailDialog?.close?.();
  const left = place.left ?? Math.max(0, Math.trunc((viewport.clientWidth - place.width) / 2));
  const opened = ui.windows(viewport).open({ id: 'dialog', title, ...place, left, modal: isModal });
  opened.on('contentLoaded', () => closeOnEscape(opened));
  page.objMailDialog = opened;
  return opened;
}

export function closeOnEscape(opened: Win): void {
  const inside = pageWith<StagePage>(opened.frame?.contentWindow, 'addEventListener');
  if (!inside) return;
  whenEscaped(inside, () => {
    opened._dlgCallbackCancel?.();
    opened._dlgCallbackCancel = null;
    opened.close?.(); // the step before may have closed it
  });
}

/** Windows over the dashboard stand in an element of the designer's, which covers all of it and is at least this high. */
export function raiseStage(least: number): HTMLElement | undefined {
  document.body.style.overflowX = 'hidden';
  const stage = GetElementWithId(STAGE_OF_DESIGNER);
  if (!stage) return undefined;
  const size = (window as unknown as StagePage).aCompsInfo?.INFO?.Stage?.[PLACES.stage.size] ?? SMALLEST_STAGE;
  const [, height] = String(size).split('x');
  Object.assign(stage.style, { zIndex: '100000', minHeight: height ? `${height}px` : '' });
  if (Number(height) < least) stage.style.height = `${least}px`;
  return stage;
}

export function lowerStage(stage: HTMLElement | undefined): void {
  document.body.style.overflowX = 'auto';
  if (stage) Object.assign(stage.style, { zIndex: '', height: '' });
}
