/**
 * Pages of the server may load the dashboard's frame again, such as once a design is saved. For the browser that frame is
 * blank (`stageHistory.ts`), and so it would stay: the page is asked for once more, with what its form held last.
 */
import type { StagePage } from '../../../page';
import { fieldsOf } from '../../common/requests/forms';
import { isPosting } from '../../common/requests/framePosts';
import { isEmptyFrame } from '../../common/requests/hiddenFrames';
import { readablePage } from '../../common/windows/otherPages';
import type { SeenPage } from '../../stage/lifeCycle/seenPage';
import { loadAgain } from './nextStage';
import { seenStageIn } from './stageHistory';

export function watchReloads(frame: HTMLIFrameElement): void {
  let left: SeenPage | undefined;
  frame.addEventListener('load', () => {
    const open = readablePage(frame.contentWindow);
    if (!isEmptyFrame(frame)) {
      left = undefined;
      open?.addEventListener('pagehide', () => {
        left = seenStageIn(open) ?? otherPage(open);
      });
    } else if (left && !isPosting('mainFrame')) loadAgain(left);
  });
}

/** Such as one of the designer. */
function otherPage({ document, scrollY }: StagePage): SeenPage {
  const form = document.forms.namedItem('ScenForm');
  return { address: document.baseURI, fields: form ? fieldsOf(form) : [], top: scrollY };
}
