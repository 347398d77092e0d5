/** Values that people typed into tables and didn't save are gone when new ones come. Whatever brings those asks first. */
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { call } from '../../common/attempt';
import { parentPage } from '../../common/windows/parentPage';
import '../../common/texts/table';
import { hidePogressPage, ShowPogressPage } from '../posts/waitOverlay';
import { giveUpTyped, savesUnderWay, saveTable, tablesToSave } from './tableValues';

let isAsking = false;
/** People go on to something else as soon as their values are saved. */
let isSavingToLeave = false;

/** The server's answer asks for new figures then, too. */
export function savesToGoOn(): boolean {
  return isSavingToLeave;
}

/** Also those that are on their way to the server, as they may not arrive. */
export function hasTypedValues(): boolean {
  return tablesToSave().length > 0 || savesUnderWay().length > 0;
}

/** Why nothing goes on. `hasFailed`: the values could not be saved; otherwise people have chosen to stay. */
type Stay = (reason: string, hasFailed?: boolean) => void;

/**
 * Goes on at once when there is nothing to save in these components, or in any. Else people save the values before, give
 * them up, or stay, which they also do when the values can't be saved.
 */
export function askToSaveTyped(goOn: () => void, stay: Stay, components?: readonly string[]): void {
  const saves = savesUnderWay(components);
  if (saves.length === 0) {
    askAbout(components, goOn, stay);
    return;
  }
  isSavingToLeave = true;
  void Promise.all(saves).then((failures) => {
    isSavingToLeave = false;
    const failure = failures.find((reason) => reason !== undefined);
    if (failure === undefined) askAbout(components, goOn, stay);
    else {
      showAgain();
      stay(failure, true);
    }
  });
}

/** A dashboard that makes way for the next is out of sight. */
function showAgain(): void {
  hidePogressPage();
  call(parentPage(), { endChange: [] });
}

function askAbout(components: readonly string[] | undefined, goOn: () => void, stay: Stay): void {
  const tables = tablesToSave().filter((table) => components?.includes(table) ?? true);
  if (tables.length === 0) {
    goOn();
    return;
  }
  const { 70: cancel, 698: yes, 699: no, 745: message } = page.ML;
  showAgain();
  const stays = () => stay(message);
  if (isAsking) {
    stays();
    return;
  }
  isAsking = true;
  const goesOn = () => {
    ShowPogressPage();
    goOn();
  };
  const givesUp = () => {
    for (const table of tables) giveUpTyped(table); // so that the next step needn't ask again
    goesOn();
  };
  const answer = (label: string, run: () => void) => ({ label, run: () => answered(run) });
  const buttons = [
    answer(cancel, stays),
    answer(no, givesUp),
    answer(yes, () => saveAll(tables, goesOn, () => stay(message, true))),
  ];
  ui.ask({ title: page.ML.Stage, message, buttons, closable: false, escape: () => answered(stays) });
}

function answered(run: () => void): void {
  isAsking = false;
  run();
}

/** All at once: the answer to the first brings new values to the others, too. */
function saveAll(tables: readonly string[], saved: () => void, failed: () => void): void {
  let waiting = tables.length;
  isSavingToLeave = true;
  const end = (then: () => void) => {
    isSavingToLeave = false;
    then();
  };
  const oneSaved = () => {
    waiting--;
    if (waiting === 0) end(saved);
  };
  for (const table of tables) saveTable(table, oneSaved, () => end(failed));
}
