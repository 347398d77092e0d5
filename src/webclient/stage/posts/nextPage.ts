/** The page that comes in place of a dashboard: this one with other choices, or another one. */
import { type MainPage, page, pageWith, type StagePage } from '../../../page';
import { LONGEST_SILENCE } from '../../common/answers';
import { tell } from '../../common/dialogs/tell';
import { submitForm } from '../../common/forms';
import '../../common/texts/table';

/**
 * Posts the form of a dashboard for it. The main page asks for it where there is one, so that the dashboard stays until the
 * next page has come whole. `stays`: none has come, for the reason that the person is told.
 */
export function postForNextPage(stage: StagePage, address: string, stays: (reason: string) => void): void {
  const { document, frameElement, parent } = stage;
  const form = document.forms.namedItem('ScenForm');
  if (!form) return;
  const isInMainPage = frameElement?.id === 'mainFrame' && document.characterSet === 'UTF-8';
  const main = isInMainPage ? pageWith<MainPage>(parent, 'loadStage') : undefined;
  if (main) {
    main.loadStage(form, new URL(address, document.baseURI).href, stays);
    return;
  }
  submitForm(form, '_self', address);
  giveUpLater(stage, stays);
}

let silence = 0;

/** The next page takes this one's place, and the timer with it. When none comes, people go on with this one. */
function giveUpLater(stage: StagePage, stays: (reason: string) => void): void {
  clearTimeout(silence);
  silence = window.setTimeout(() => {
    stage.stop();
    stays(page.ML[785]);
    tell(page.ML[785]);
  }, LONGEST_SILENCE);
}
