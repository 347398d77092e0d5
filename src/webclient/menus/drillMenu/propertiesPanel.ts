import type { StagePage } from '../../../page';
import { call } from '../../common/attempt';

/** What the panel shows is told by numbers; columns have theirs above 0. */
const PARTS = { table: { kind: '155', shown: -1 }, chart: { kind: '170', shown: -2 } };

/** Beside an analysis, the panel of properties follows what is clicked. */
export function showProperties(of: keyof typeof PARTS): void {
  const { bNewEas, isPropsOpened, nFromOpened } = window as unknown as StagePage;
  const { kind, shown } = PARTS[of];
  if (bNewEas && !(isPropsOpened && nFromOpened === shown)) call(window, { showEasPropsLayout: [kind] });
}
