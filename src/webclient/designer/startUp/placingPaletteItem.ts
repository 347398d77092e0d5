/** What is pressed in the palette's frame is placed by a click on the dashboard. */
import { page } from '../../../page';
import '../../common/dragging/moving';
import { parentPage } from '../../common/windows/parentPage';
import { hDD_WD_TB } from '../newComponents/dropping';

/** The page of the palette. */
interface Palette extends Window {
  sValComponentPress?: string | null;
  OutComponent?: () => void;
}

export function PaintComponent(event: Event): void {
  DropComponent(event);
  palette()?.OutComponent?.();
}

export function DropComponent(event: Event): void {
  const frame = palette();
  const pressed = frame?.sValComponentPress ?? null;
  if (pressed === null) return;
  page.GlobalDrag.dragValue = pressed;
  frame?.OutComponent?.();
  hDD_WD_TB(event, 1);
  page.GlobalDrag.dragValue = null;
}

function palette(): Palette | undefined {
  return parentPage()?.frames['framedesignertoolbar' as never] as Palette | undefined;
}
