/** The pages that the explorer works with: the main page around it, and the dashboard that this one shows. */
import { pageWith, type StagePage } from '../../../page';
import { readablePage } from '../../common/otherPages';
import { parentPage } from '../../common/parentPage';

export { parentPage as mainPage };

/** The dashboard's page for its values, once it has started. */
export function stageValues(): StagePage | undefined {
  const stage = readablePage(Reflect.get(parentPage() ?? {}, 'mainFrame'));
  return stage?.bLoading ? stage : undefined;
}

/** The same page, when it has this operation. */
export function stageWith(operation: keyof StagePage & string): StagePage | undefined {
  return pageWith<StagePage>(stageValues(), operation);
}
