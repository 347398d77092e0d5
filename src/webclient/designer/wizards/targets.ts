/** Dialogs for what a link leads to: a dashboard, a group of them, a favourite or a report. */

import { FT_CELDAPLUS } from '../../common/components/componentTypes';
import { openWindowDialog } from '../../common/dialogs/opening';
import { rootDir } from '../../common/requests/addresses';
import { StgParams } from '../channel/commands';
import { type Continuation, goOn } from '../dialogs/continuation';
import { typeIn } from '../layout/components';

/** Kinds of targets: buttons and values count them differently. */
const OF_BUTTON = { dashboard: '0', favourite: '2', group: '3' };
const OF_VALUE = { dashboard: '3', favourite: '4' };

/** What becomes of the answer. */
interface Asked {
  component: string;
  isNew: boolean;
  option: string;
  /** Stands before the answer, and names its kind. */
  prefix: string;
  continuation: Continuation | null;
}

/** `current`: the key that is chosen at first, -1 for none. */
export function LinkStg(
  component: string,
  current: unknown,
  isNew: boolean,
  isGroup: boolean,
  continuation: Continuation | null = null,
): void {
  const ofButton = isGroup ? OF_BUTTON.group : OF_BUTTON.dashboard;
  const kind = isValue(component) ? OF_VALUE.dashboard : ofButton;
  openWindowDialog<Asked>(
    `${rootDir()}link_stage.php`,
    [window, component, current, isNew, isGroup],
    { component, isNew, option: 'LINK', prefix: `${kind},`, continuation },
    400,
    170,
    dcb_LinkStg_webdesigner,
    cancelLink,
  );
}

export function LinkFav(
  component: string,
  current: unknown,
  isNew: boolean,
  continuation: Continuation | null = null,
): void {
  const kind = isValue(component) ? OF_VALUE.favourite : OF_BUTTON.favourite;
  askForFavourite([window, component, current, isNew], '', {
    component,
    isNew,
    option: 'LINK',
    prefix: `${kind},`,
    continuation,
  });
}

/** Of another kind, which the query names. `given`: what the page begins with. */
export function LinkOthers(
  component: string,
  current: unknown,
  isNew: boolean,
  continuation: Continuation | null,
  given: unknown,
  query: string,
  option: string,
  prefix: string,
): void {
  const asked = { component, isNew, option, prefix, continuation };
  askForFavourite([window, component, current, isNew, given], query, asked);
}

function askForFavourite(given: readonly unknown[], query: string, asked: Asked): void {
  const address = `${rootDir()}link_fav.php${query}`;
  openWindowDialog(address, given, asked, 400, 130, dcb_LinkFav_webdesigner, cancelLink);
}

export function dcb_LinkStg_webdesigner(key: string, asked: Asked): void {
  takeTarget(key, asked);
}

export function dcb_LinkFav_webdesigner(key: string, asked: Asked): void {
  takeTarget(key, asked);
}

function takeTarget(answer: string, { component, isNew, option, prefix, continuation }: Asked): void {
  if (!isNew) StgParams(component, option, prefix + answer, 1);
  else if (continuation) goOn(continuation, answer);
}

/** A link that is there stays as it is. */
function cancelLink({ isNew, continuation }: Asked): void {
  if (isNew && continuation) goOn(continuation, null);
}

function isValue(component: string): boolean {
  return typeIn(component) === FT_CELDAPLUS;
}

export { cancelLink as nix_LinkFav_webdesigner, cancelLink as nix_LinkStg_webdesigner };
