import { page } from '../../../page';
import { isAnalysis } from '../../common/pageKind';
import { formWithId, submitForm } from '../../common/requests/forms';
import '../../stage/lifeCycle/thisStage';

/** For the server's pages: looks a text up in the internet, in a window of its own. */
export function searchInternet(text: string): void {
  const folder = isAnalysis() ? '' : page.jsDir;
  submitForm(formWithId('ScenForm'), '_blank', `${folder}google2.php?word_search=${encodeURIComponent(text)}`);
}
