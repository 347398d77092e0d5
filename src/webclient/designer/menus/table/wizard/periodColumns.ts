/** Asks which periods a chronological table has columns for. The server's page knows how to write them down. */
import { page } from '../../../../../page';
import { FT_PHYS_TABLE } from '../../../../common/components/componentTypes';
import { openWindowDialog } from '../../../../common/dialogs/opening';
import { getckIdparam, rootDir } from '../../../../common/requests/addresses';
import '../../../../common/texts/table';
import { type Continuation, goOn } from '../../../dialogs/continuation';

type Kept = readonly [componentType: number, continuation: Continuation | null | undefined];

export function getPeriodsCols(
  componentType: number,
  showsBack: boolean,
  current: string,
  continuation?: Continuation | null,
): void {
  const address = `${rootDir()}add_dates_cols.php?bShowBtBack=${showsBack ? 1 : 0}${getckIdparam()}`;
  const kept: Kept = [componentType, continuation];
  openWindowDialog(
    ...([address, [page.ML[168], window, current], kept, 500, 450] as const),
    dcb_getPeriodsCols_wd_definitions,
    nix_getPeriodsCols_wd_definitions,
  );
}

/** Other components have no such columns. */
export function dcb_getPeriodsCols_wd_definitions(answer: string, [componentType, continuation]: Kept): void {
  if (continuation) goOn(continuation, Number(componentType) === FT_PHYS_TABLE ? answer : null);
}

export function nix_getPeriodsCols_wd_definitions([, continuation]: Kept): void {
  if (continuation) goOn(continuation, null);
}
