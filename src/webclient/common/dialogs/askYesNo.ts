import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { mayBeHidden } from '../looks/reachOfTexts';
import '../texts/table';

interface YesNoQuestion {
  title: string;
  message: string;
  /** Yes does what can't be taken back. */
  isWarning?: boolean;
}

/**
 * Asks before something happens. Who closes the question without an answer wants neither. Where an author could hide the
 * question, the browser asks, which no text reaches.
 */
export function askYesNo({ title, message, isWarning = false }: YesNoQuestion, onYes: () => void, onNo?: () => void) {
  if (!onNo && mayBeHidden()) {
    if (confirm(message)) onYes();
    return;
  }
  const { 698: yes, 699: no } = page.ML;
  const buttons = [
    { label: no, run: onNo },
    { label: yes, warning: isWarning, run: onYes },
  ];
  ui.ask({ title, message, buttons });
}
