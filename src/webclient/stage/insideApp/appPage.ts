import type { ShellPage } from '../../../page';
import { readablePage } from '../../common/otherPages';
import { parentPage } from '../../common/parentPage';

/** The phone app's own page, two frames up; elsewhere some other page, or none that may be read. */
export function appPage(): ShellPage | undefined {
  return parentPage() && (readablePage(parent.parent) as unknown as ShellPage | undefined);
}
