/** An error page or half a dashboard may come instead of the dashboard: the main page stays usable, and says so. */
import { page, type StagePage } from '../../../page';
import { failureIn, LONGEST_SILENCE } from '../../common/answers';
import { tell } from '../../common/dialogs/tell';
import { copyOfForm, submitForm } from '../../common/forms';
import { onAnswer } from '../../common/hiddenFrames';
import { readablePage } from '../../common/otherPages';
import { isInPhoneApp } from '../../common/session';
import { stagePage } from '../../common/stagePages';
import { frameElement, stageWith } from './frames';
import { animateChangingStage } from './stageChange';
import './values';

/** To be called once the main page has its frames. */
export function watchArrivals(): void {
  const frame = frameElement('mainFrame');
  if (!frame) return;
  onAnswer(frame, () => checkArrival(frame));
  watchForSilence(frame);
}

/** A page that broke off looks like one that still loads: it never says that it has ended. */
function watchForSilence(frame: HTMLIFrameElement): void {
  let size = 0;
  let silentSince = 0;
  setInterval(() => {
    const arriving = readablePage(frame.contentWindow)?.document;
    const arrived = arriving?.readyState === 'loading' ? arriving.getElementsByTagName('*').length : 0;
    if (arrived === 0 || arrived !== size) silentSince = performance.now();
    size = arrived;
    if (performance.now() - silentSince < LONGEST_SILENCE) return;
    frame.contentWindow?.stop();
    silentSince = performance.now();
    endArrival(page.ML[785]);
  }, 5000);
}

/** Asks for the last dashboard that came as it begins. */
let lastAddress = '';
/** What the last dashboard was left with, when that was to show it with other choices. */
let lastChoices: HTMLFormElement | undefined;
let isAskedAgain = false;

function checkArrival(frame: HTMLIFrameElement): void {
  const stage = stageWith('Stage');
  if (stage && hasWholeStage()) {
    const { nAuxStage, location } = stage;
    lastAddress = nAuxStage && !isInPhoneApp() ? new URL(stagePage(nAuxStage), location.href).href : '';
    isAskedAgain = false;
    stage.addEventListener('pagehide', () => {
      lastChoices = choicesOf(stage);
    });
    return;
  }
  if (lastChoices && !readablePage(frame.contentWindow)) {
    askAgain(lastChoices, frame);
    lastChoices = undefined;
    isAskedAgain = true;
    return;
  }
  if (lastAddress && !readablePage(frame.contentWindow)) {
    // Browsers refuse to go back to a posted page that they were not to keep. If it is the server, this fails too.
    if (isAskedAgain) tell(page.ML[785]); // what was chosen is lost
    frame.contentWindow?.location.replace(lastAddress);
    lastAddress = '';
    return;
  }
  endArrival(failureIn(frame) ?? (stageWith('Stage') && page.ML[785]));
}

/** No dashboard has come, but the next one can be asked for. */
function endArrival(failure: string | undefined): void {
  page.objMainLayout?.cells('b').progressOff();
  animateChangingStage('');
  for (const clicked of Object.keys(page.aLoadedClickedStage)) page.aLoadedClickedStage[clicked] = true;
  if (failure) tell(failure);
}

/** A dashboard that loads anew posts its form into its own window. */
function choicesOf({ document: { forms }, location }: StagePage): HTMLFormElement | undefined {
  const form = forms.namedItem('ScenForm');
  if (form?.getAttribute('target') !== '_self') return undefined;
  const copy = copyOfForm(form);
  copy.setAttribute('action', new URL(form.getAttribute('action') ?? '', location.href).href);
  return copy;
}

/** The connection may have been gone for a moment: what was chosen is not lost for that. */
function askAgain(choices: HTMLFormElement, frame: HTMLIFrameElement): void {
  document.body.append(choices);
  submitForm(choices, frame.name || frame.id);
  choices.remove();
}

/** The form that leads to the next dashboard stands at the end of the page. */
export function hasWholeStage(): boolean {
  return Boolean(stageWith('Stage')?.document.forms.namedItem('ScenForm'));
}
