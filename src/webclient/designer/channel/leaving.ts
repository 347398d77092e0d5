/**
 * Whatever takes the place of the page comes once the server knows all changes. When it is the same dashboard, anew, the
 * next page sends what people have done until then, and shows it.
 */
import { page } from '../../../page';
import { parentPage } from '../../common/windows/parentPage';
import '../../stage/lifeCycle/thisStage';
import { loadFrom } from '../../stage/posts/wholeStage';
import { StgParams } from './commands';
import { type CommandCall, enqueue, waitingCommands } from './queue';
import { SERVER } from './sending';

declare module '../../../page' {
  interface PageState {
    /** On the main page: what the last page in the designer was still asked for. */
    waitingDesignCommands: { stage: number | null; commands: readonly CommandCall[] } | undefined;
  }
}

let givesUpChanges = false;

/** `keepsChanges`: the same dashboard comes anew, as it is now. `stayed`: no other page has come after all. */
export function queueLeaving(keepsChanges: boolean, leave: (stayed: () => void) => void): void {
  enqueue({
    isAlwaysReady: true,
    givesUp: !keepsChanges,
    run(end) {
      givesUpChanges = !keepsChanges;
      leave(() => {
        givesUpChanges = false;
        end(false);
      });
    },
  });
}

/** The page goes. */
export function leaveCommandsBehind(): void {
  const commands = givesUpChanges ? [] : waitingCommands();
  const main = parentPage();
  if (main && commands.length > 0) main.waitingDesignCommands = { stage: page.nAuxStage, commands };
}

/** The page has started. */
export function goOnWithCommands(): void {
  const main = parentPage();
  const left = main?.waitingDesignCommands;
  if (!main || !left) return;
  main.waitingDesignCommands = undefined;
  if (left.stage !== page.nAuxStage) return;
  for (const command of left.commands) StgParams(...command);
  loadFrom(SERVER);
}
