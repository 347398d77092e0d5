/**
 * Whether all changes of the design are saved: the main page asks before it leaves a dashboard that has others. A save counts
 * from when it is sent; `commands.ts` takes that back when it has failed.
 */
import { call } from '../../common/attempt';
import { parentPage } from '../../common/windows/parentPage';
import { callOffLeaving } from './queue';

let changes = 0;

export function noteChange(): void {
  changes++;
  setSaved(false);
}

/** A save as it is asked for. It may have to wait, and other changes may come before it is sent. */
export function savePoint(): { begins(): void; failed(): void } {
  const saved = changes;
  return {
    // Not with the answer: that may lead on to another dashboard, which would ask about the changes again.
    begins: () => changes === saved && setSaved(true),
    failed: stayInDesigner,
  };
}

/** The main page may have taken the save for the last step: people go on with the dashboard. */
function stayInDesigner(): void {
  callOffLeaving();
  setSaved(false);
  const main = parentPage();
  if (main) main.bDashEditionMode = true;
  call(main, { showhideToolbarG9: [true], returnToEditing: [] }); // the latter in the workspace alone
  main?.detailTabbar?.cells('details_restore')?.progressOff(); // no new version comes
}

function setSaved(isSaved: boolean): void {
  const main = parentPage();
  if (main) main.bDashSaved = isSaved;
}
