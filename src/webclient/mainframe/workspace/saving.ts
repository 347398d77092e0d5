/** Saves the dashboard that is being designed, and lets the server write the page that its readers open. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { submitForm } from '../../common/requests/forms';
import { frameElement, valuesOf } from '../mainPage/frames';
import { MainMenu } from '../mainPage/stageRelays';
import { designerFrame, isDesignComing, NEW_STAGE, stageNumber } from './designedStage';
import { closePropsLayout } from './panel/showing';

const SAVE = 29; // in the main menu
/** How soon to look again whether the dashboard has come, in milliseconds. */
const PAUSE = 100;
let timer = 0;

/** `refresh`: what is saved is to be loaded again then. */
export function saveStage(refresh?: 'Refresh'): void {
  clearTimeout(timer);
  if (!designerFrame()) {
    timer = window.setTimeout(saveWhatComes, PAUSE, refresh); // it comes anew, as after many changes
    return;
  }
  closePropsLayout(refresh); // then the panel would show what was there before
  if (stageNumber() === NEW_STAGE) call(window, { saveNewStage: [page.nGroupStageExpand] });
  else MainMenu(SAVE, refresh);
}

/** Another dashboard that people have gone on to meanwhile has no changes. */
function saveWhatComes(refresh?: 'Refresh'): void {
  if (!page.bDashSaved && isDesignComing()) saveStage(refresh);
}

export function exportStagePHP(): void {
  if (stageNumber() !== NEW_STAGE) designerFrame()?.StgParams('', 'DB', 'Export', 1);
}

/** Posts a request about any dashboard, for the server's pages. `query`: what follows the address, or nothing. */
export function exportStageWD(stage: number | string, option: string, value: string, query = ''): void {
  const designer = valuesOf('mainFrame');
  const inner = frameElement('mainFrame')?.contentDocument;
  const form = inner?.forms.namedItem('idNewStgForm');
  if (!designer || !inner || !form) return;
  const target = form.getAttribute('target') ?? '';
  call(designer, { ap_showWaitMessage: ['waitDiv', 3] });
  const fields = { idnStage: String(stage), idCompOption: option, idCompNewValue: value };
  const fill = (texts: Readonly<Record<string, string>>) => {
    for (const [id, text] of Object.entries(texts)) {
      const field = inner.querySelector<HTMLInputElement>(`#${id}`);
      if (field) field.value = text;
    }
  };
  fill(fields);
  submitForm(form, 'frameUpdateSave', `loadeditstage.php${query}`);
  fill({ idnStage: '', idCompOption: '', idCompNewValue: '' });
  form.setAttribute('target', target);
}
