/** Commands may still wait when the page comes anew: the next page sends them, and then shows what they have done. */
import { page } from '../../../page';
import { parentPage } from '../../common/parentPage';
import '../../stage/lifeCycle/thisStage';
import { loadFrom } from '../../stage/posts/wholeStage';
import { StgParams } from './commands';
import { type CommandCall, waitingCommands } from './queue';
import { SERVER } from './sending';

declare module '../../../page' {
  interface PageState {
    /** On the main page: what the last page in the designer was still asked for. */
    waitingDesignCommands: { stage: number | null; commands: readonly CommandCall[] } | undefined;
  }
}

export function leaveCommandsBehind(): void {
  const commands = waitingCommands();
  const main = parentPage();
  if (main && commands.length > 0) main.waitingDesignCommands = { stage: page.nAuxStage, commands };
}

export function goOnWithCommands(): void {
  const main = parentPage();
  const left = main?.waitingDesignCommands;
  if (!main || !left) return;
  main.waitingDesignCommands = undefined;
  if (left.stage !== page.nAuxStage) return;
  for (const command of left.commands) StgParams(...command);
  loadFrom(SERVER);
}
