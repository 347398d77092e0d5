import type { MainPage } from '../../page';

/** The page around this one, or this one itself when it is the top; none when it is of another origin. */
export function parentPage(): MainPage | undefined {
  try {
    return typeof parent.name === 'string' ? (parent as unknown as MainPage) : undefined;
  } catch {
    return undefined;
  }
}
