/** Texts and links that say in words what is chosen, and reports that take the choice over. */
import { page, pageWith, type StagePage } from '../../../page';
import { GetElementWithId, GetIFrameWithId } from '../../common/elements';
import '../../common/texts/table';

export function showChoiceInText(elementId: string, description: string): void {
  const element = GetElementWithId(elementId);
  if (element) element.textContent = description || page.ML[333];
}

/** A link shows the choice too, unless a click on it does something of its own. */
export function refreshLink(elementId: string, description: string): void {
  const element = GetElementWithId(elementId);
  if (element instanceof HTMLIFrameElement) openReportAgain(elementId);
  else if (element && !element.onclick && !element.dataset.onclick) {
    for (const cell of element.querySelectorAll('td')) cell.textContent = description || page.ML[333];
  }
}

function openReportAgain(frameId: string): void {
  const stage = pageWith<StagePage>(window, 'OpenReport');
  const [report, filter] = stage?.aOpenReport?.[frameId] ?? [];
  const shown = GetIFrameWithId(frameId)?.querySelector<HTMLIFrameElement>('#framebody, [name=framebody]');
  if (report !== undefined && shown?.src.includes('report.php')) stage?.OpenReport?.(frameId, report, filter ?? '');
}
