/**
 * Whatever takes the place of the page comes once the server knows all changes. When it is the same dashboard, anew, the
 * next page sends what people have done until then, and shows it.
 */
import { page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import '../../stage/lifeCycle/thisStage';
import { giveCommand } from './commands';
import { type CommandCall, enqueue, noteNextPage, type Step, waitingCommands } from './queue';
import { showStoredDesign } from './storedDesign';

declare module '../../../page' {
  interface PageState {
    /** On the main page: what the last page in the designer was still asked for. */
    waitingDesignCommands: { stage: number | null; commands: readonly CommandCall[] } | undefined;
  }
}

/**
 * `keepsChanges`: the same dashboard comes anew, as it is now. `stayed`: no other page has come after all. `refuse`: it also
 * saves the dashboard, and doesn't go while the server lacks some of that. `callOff`: it doesn't go when the save before it
 * fails.
 */
export function queueLeaving(
  keepsChanges: boolean,
  leave: (stayed: () => void) => void,
  refuse?: () => void,
  callOff?: () => void,
): void {
  const step: Step = {
    ...(refuse && { refuse }),
    ...(callOff && !keepsChanges && { callOff }),
    givesUp: !keepsChanges,
    run(end) {
      if (!refuse) noteNextPage();
      leave(() => {
        step.givesUp = false;
        if (refuse) end();
        else showStoredDesign(end); // the server may have given up the changes, or know more than this page
      });
    },
  };
  enqueue(step);
}

/** The page goes. */
export function leaveCommandsBehind(): void {
  const commands = waitingCommands();
  const main = parentPage();
  if (main && commands.length > 0) main.waitingDesignCommands = { stage: page.nAuxStage, commands };
}

/** The page has started. It shows what the server has: what fails now is over. */
export function goOnWithCommands(): void {
  const main = parentPage();
  const left = main?.waitingDesignCommands;
  if (!main || !left) return;
  main.waitingDesignCommands = undefined;
  if (left.stage !== page.nAuxStage) return;
  let isOutdated = false;
  for (const command of left.commands) {
    giveCommand(command, () => {
      isOutdated = true;
    });
  }
  enqueue({ run: (end) => (isOutdated ? showStoredDesign(end) : end()) });
}
