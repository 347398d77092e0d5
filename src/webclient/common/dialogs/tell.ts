import { type MainPage, page, pageWith } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import '../texts/table';

const open = new Set<string>();

/** Tells the user something, once at a time: several requests may fail for the same reason. `next` runs when it was read. */
export function tell(message: string, next?: () => void): void {
  if (open.has(message)) return;
  open.add(message);
  const close = () => {
    open.delete(message);
    next?.();
  };
  ui.ask({ title: '', message, closable: false, buttons: [{ label: page.ML[69], run: close }], escape: close });
}

/** For a frame that is narrow or out of sight: the page around it says it. */
export function tellAround(message: string): void {
  (pageWith<MainPage>(parent, 'tell') ?? { tell }).tell(message);
}
