/** Buttons of the analysis toolbar leave it when they are dropped on the explorer. */
import type { StagePage } from '../../../page';
import { readablePage } from '../../common/windows/otherPages';
import { takeToolbarButton } from '../tree/around/toolbarButtons';

/** 0: a button is over the explorer, 1: it is dropped there. */
export function hDD_EAS_TB(mode: 0 | 1): void {
  const shown = frameOf(window.top, 'mainFrame');
  const toolbar = frameOf(shown, 'frameeastoolbar');
  takeToolbarButton(mode, { toolbar, titled: window.top ?? undefined, shown });
}

function frameOf(around: Window | null | undefined, name: string): StagePage | undefined {
  return readablePage(Reflect.get(readablePage(around) ?? {}, name));
}
