import { pageWith, type ShellPage } from '../../../page';
import { readablePage } from './otherPages';
import { parentPage } from './parentPage';

/** The phone app's own page, two frames up; elsewhere some other page, or none that may be read. */
export function appPage(): ShellPage | undefined {
  return parentPage() && (readablePage(parent.parent) as unknown as ShellPage | undefined);
}

/** A phone may have a network while its server doesn't answer: the app knows. */
export function hasConnection(): boolean {
  const app = pageWith<ShellPage>(appPage(), 'checkServerConnection');
  return navigator.onLine && (app?.checkServerConnection().is_online ?? true);
}
