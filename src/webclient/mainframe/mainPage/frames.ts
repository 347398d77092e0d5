/** The frames of the main page; the server's markup brings them along. */
import { type ExplorerPage, pageWith, type StagePage } from '../../../page';
import { readablePage } from '../../common/windows/otherPages';

type FrameId = 'treeFrame' | 'mainFrame' | 'easFrame' | 'frameUsageStat';

export function frameElement(id: FrameId): HTMLIFrameElement | null {
  const element = document.getElementById(id);
  return element instanceof HTMLIFrameElement ? element : null;
}

/** The page in a frame, for its values. */
export function valuesOf(id: FrameId): Partial<StagePage> | undefined {
  return readablePage(frameElement(id)?.contentWindow);
}

/** The open dashboard, when its page has this operation. */
export function stageWith(operation: keyof StagePage & string): StagePage | undefined {
  return pageWith<StagePage>(frameElement('mainFrame')?.contentWindow, operation);
}

/** The explorer, once it has loaded as far as this operation. */
export function explorerWith(operation: keyof ExplorerPage & string): ExplorerPage | undefined {
  return pageWith<ExplorerPage>(frameElement('treeFrame')?.contentWindow, operation);
}
