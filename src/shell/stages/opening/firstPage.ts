/** The page of the first dashboard: the main page brings it by itself, as the device has kept it. */
import { innerFrame, stageFrame } from '../frames';
import { hasPage } from '../kept/keptData';
import { opened } from '../opened';

/** False also where the device's data belong to other choices than that page says. */
export function hasFirstPage(): boolean {
  return !opened.XWdefaultStage || hasPage(opened.XWdefaultStage);
}

/** The main page still brings one that doesn't fit. Another one takes its place before anybody sees it. */
export function isFirstPageWrong(): boolean {
  const isLoading = !stageFrame() || innerFrame()?.contentDocument?.readyState !== 'complete';
  return isLoading && !hasFirstPage();
}
