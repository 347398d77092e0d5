/** The page of the first dashboard: the main page brings it by itself, as the device has kept it. */
import { stageFrame } from '../frames';
import { stageAddress } from '../kept/cacheAddresses';
import { hasPage } from '../kept/keptData';
import { opened } from '../opened';

/** False also where the device's data belong to other choices than that page says. */
export function hasFirstPage(): boolean {
  return !opened.XWdefaultStage || hasPage(opened.XWdefaultStage);
}

/** Whether the main page has that page, or is about to, though it doesn't fit: another one takes its place before anybody sees it. */
export function isFirstPageWrong(): boolean {
  if (opened.XWstageName || hasFirstPage()) return false;
  const stage = stageFrame();
  return !stage || stage.src.startsWith(stageAddress(opened.XWdefaultStage));
}
