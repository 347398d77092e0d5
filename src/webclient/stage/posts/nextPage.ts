/** The page that comes in place of a dashboard: this one with other choices, or another one. */
import { type DesignerPage, type MainPage, pageWith, type StagePage } from '../../../page';
import { tell } from '../../common/dialogs/tell';
import { failureOf } from '../../common/requests/failureText';
import { copyOfForm, submitForm } from '../../common/requests/forms';
import { LONGEST_SILENCE } from '../../common/requests/patience';
import '../../common/texts/table';

export const DESIGNER_PAGE = 'loadeditstage.php';
/** Asks it for the dashboard without the changes since then. Pages name the field as it is sent, or by its id. */
const AS_SAVED = 'Load';
const ASKS = ['CompNewValue', 'idCompNewValue'];

/**
 * Goes on to the next page, once people have said what becomes of values that they typed into tables. `stays`: it has not
 * come, or people have chosen to stay; then there is no reason. `goes`: the form has waited for them.
 */
export function postForNextPage(
  stage: StagePage,
  address: string,
  stays: (reason: string) => void,
  form: HTMLFormElement | null = stage.document.forms.namedItem('ScenForm'),
  goes: (filled: HTMLFormElement) => void = () => {},
): void {
  if (!form) return;
  const typing = pageWith<StagePage>(stage, 'hasTypedValues');
  if (!typing?.hasTypedValues?.()) {
    leaveFor(stage, address, stays, form);
    return;
  }
  const filled = copyOfForm(form); // its fields may hold something else by then
  const goOn = () => {
    goes(filled);
    leaveFor(stage, address, stays, filled);
  };
  typing.askToSaveTyped?.(goOn, () => stays(''));
}

/** In the designer it waits until the server knows all changes. */
function leaveFor(stage: StagePage, address: string, stays: (reason: string) => void, form: HTMLFormElement): void {
  const designer = pageWith<DesignerPage>(stage, 'queueLeaving');
  if (!designer) {
    requestNextPage(stage, form, address, stays);
    return;
  }
  const filled = copyOfForm(form); // as above
  const asked = new FormData(filled);
  const keepsChanges = address.endsWith(DESIGNER_PAGE) && !ASKS.some((name) => asked.get(name) === AS_SAVED);
  const leave = (stayed: () => void) => {
    requestNextPage(stage, filled, address, (reason) => {
      stays(reason);
      stayed();
    });
  };
  designer.queueLeaving(keepsChanges, leave, undefined, () => stays(''));
}

/** Tells the next page that is alone in this window that its address would bring another one. Servers don't get this. */
export const POSTED = '#posted';

/**
 * Posts the form of a dashboard for it. The main page asks for it where there is one, so that the dashboard stays until the
 * next page has come whole. `stays`: none has come, for the reason that the person is told.
 */
export function requestNextPage(
  stage: StagePage,
  form: HTMLFormElement,
  address: string,
  stays: (reason: string) => void,
): void {
  const { document, frameElement, parent } = stage;
  const isInMainPage = frameElement?.id === 'mainFrame' && document.characterSet === 'UTF-8';
  const main = isInMainPage ? pageWith<MainPage>(parent, 'loadStage') : undefined;
  if (main) {
    main.loadStage(form, new URL(address, document.baseURI).href, stays);
    return;
  }
  const isLoose = !form.isConnected;
  if (isLoose) document.body.append(form);
  submitForm(form, '_self', parent === stage ? address + POSTED : address);
  if (isLoose) form.remove();
  giveUpLater(stage, stays);
}

let silence = 0;
/** Of all who have asked for it: each request takes the place of the one before. */
let waiting: ((reason: string) => void)[] = [];

/** The next page takes this one's place, and the timer with it. When none comes, people go on with this one. */
function giveUpLater(stage: StagePage, stays: (reason: string) => void): void {
  clearTimeout(silence);
  waiting = [...waiting, stays];
  silence = window.setTimeout(() => {
    stage.stop();
    const asked = waiting;
    waiting = [];
    for (const stays of asked) stays(failureOf());
    tell(failureOf());
  }, LONGEST_SILENCE);
}
