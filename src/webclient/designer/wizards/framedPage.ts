/** The dialog for what a frame on the dashboard shows, a report or an internet address, and how it looks. */

import { PLACES } from '../../common/components/componentSettings';
import { FT_REPORT, FT_URL } from '../../common/components/componentTypes';
import { openWindowDialog } from '../../common/dialogs/opening';
import { rootDir } from '../../common/requests/addresses';
import { StgParams } from '../channel/commands';
import { type Continuation, goOn } from '../dialogs/continuation';
import { settingsOf, typeIn } from '../layout/components';

const WIDTHS: Partial<Record<number, number>> = { [FT_REPORT]: 400, [FT_URL]: 500 };
const EMPTY_ADDRESS = 'http://';

interface Asked {
  component: string;
  isNew: boolean;
  continuation: Continuation | undefined;
}

/** A new component has no number yet: "320_". What people answer goes to the continuation then. */
export function ShowProps(component: string, isNew: boolean, continuation?: Continuation): void {
  const type = typeIn(component);
  const width = WIDTHS[type];
  if (!width) return;
  const settings = settingsOf(component, PLACES.webPage);
  const { address: stored, border = 0, isTransparent = true, canScroll = true } = settings;
  const shown = stored || (type === FT_REPORT ? 0 : EMPTY_ADDRESS);
  openWindowDialog<Asked>(
    `${rootDir()}props_repurl.php?CompType=${type}`,
    [window, component, type, shown, border, isTransparent, canScroll, isNew, continuation],
    { component, isNew, continuation },
    width,
    250,
    dcb_ShowProps_repURL_webdesigner,
  );
}

export function dcb_ShowProps_repURL_webdesigner(answer: string, { component, isNew, continuation }: Asked): void {
  if (!isNew) StgParams(component, 'Properties', answer, 1);
  else if (continuation) goOn(continuation, answer);
}
