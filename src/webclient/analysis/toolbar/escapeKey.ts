import { analysisWith } from './pagesAround';

/** Escape also puts away what floats above the analysis. */
export function TBKeyDown(event: KeyboardEvent): void {
  analysisWith('keyDown')?.keyDown(event);
}
