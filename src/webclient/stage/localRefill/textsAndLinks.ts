/** Texts and links that say in words what is chosen, and reports that take the choice over. */
import { page, pageWith, type StagePage } from '../../../page';
import { GetElementWithId, GetIFrameWithId } from '../../common/elements';
import { readablePage } from '../../common/windows/otherPages';
import '../../common/texts/table';
import type { Propagation } from './change';

type Said = Pick<Propagation, 'change' | 'description'>;

export function showChoiceInText(elementId: string, said: Said): void {
  const element = GetElementWithId(elementId);
  if (element) element.textContent = inWords(said) ?? element.textContent;
}

/** A link shows the choice too, unless a click on it does something of its own. */
export function refreshLink(elementId: string, propagation: Propagation): void {
  const element = GetElementWithId(elementId);
  if (element instanceof HTMLIFrameElement) openReportAgain(elementId);
  else if (element && !element.onclick && !element.dataset.onclick) {
    const words = inWords(propagation);
    for (const cell of element.querySelectorAll('td')) cell.textContent = words ?? cell.textContent;
  }
}

/** Nothing for a divisor that has no name: what is shown still holds. */
function inWords({ change, description }: Said): string | undefined {
  if (description) return description;
  if (change.kind === 'period') return change.description;
  return change.kind === 'choice' ? page.ML[333] : undefined;
}

function openReportAgain(frameId: string): void {
  const stage = pageWith<StagePage>(window, 'OpenReport');
  const [report, filter] = stage?.aOpenReport?.[frameId] ?? [];
  const shown = GetIFrameWithId(frameId)?.querySelector<HTMLIFrameElement>('#framebody, [name=framebody]');
  const address = readablePage(shown?.contentWindow)?.location?.href ?? shown?.src;
  if (report !== undefined && address?.includes('report.php')) stage?.OpenReport?.(frameId, report, filter ?? '');
}
