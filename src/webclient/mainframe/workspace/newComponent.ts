/**
 * A new component often begins with a dialog, which goes when the dashboard comes anew, as after many changes. So what is
 * pressed meanwhile waits for the next page.
 */
import { type DesignerPage, page, pageWith } from '../../../page';
import { call } from '../../common/attempt';
import { valuesOf } from '../mainPage/frames';
import { isDesignComing } from './designedStage';

/** How soon to look again whether the dashboard is ready, in milliseconds. */
const PAUSE = 100;
const ADDS_IT = 1;

/** Their keys in the palette. Somebody who presses again while nothing happens wants it once. */
const waiting = new Set<string>();
let timer = 0;

export function addComponent(kind: string): void {
  waiting.add(kind);
  addNext();
}

function addNext(): void {
  clearTimeout(timer);
  const [kind] = waiting;
  if (kind === undefined) return;
  if (isReady()) {
    waiting.delete(kind);
    call(valuesOf('mainFrame'), { mayAddComp: [ADDS_IT, kind] });
  } else if (!isDesignComing()) waiting.clear();
  timer = window.setTimeout(addNext, PAUSE);
}

/** What waits here for the next page brings that page anew once more. */
function isReady(): boolean {
  if (page.waitingDesignCommands) return false;
  const stage = valuesOf('mainFrame');
  const designer = pageWith<DesignerPage>(stage, 'isDesignSettled');
  return designer ? designer.isDesignSettled() : Boolean(pageWith<DesignerPage>(stage, 'mayAddComp'));
}
