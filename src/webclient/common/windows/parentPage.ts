import type { MainPage } from '../../../page';
import { readablePage } from './otherPages';

/** The page around this one, or this one itself when it is the top; none when it is of another origin. */
export function parentPage(): MainPage | undefined {
  return readablePage(parent) as MainPage | undefined;
}
