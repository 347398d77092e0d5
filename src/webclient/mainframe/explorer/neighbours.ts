/** The pages that the explorer works with: the main page around it, and the dashboard that this one shows. */
import { pageWith, type StagePage } from '../../../page';
import { fieldWithId } from '../../common/elements';
import { type Field, fieldsOf, formWithFields } from '../../common/requests/forms';
import { readablePage } from '../../common/windows/otherPages';
import { parentPage } from '../../common/windows/parentPage';

export { parentPage as mainPage };

/** The page in the dashboard's frame, for its values. It can also be one of the server's pages about scorecards. */
export function stageValues(): StagePage | undefined {
  return readablePage(Reflect.get(parentPage() ?? {}, 'mainFrame'));
}

/** The dashboard, once it has started, when it has this operation. */
export function stageWith(operation: keyof StagePage & string): StagePage | undefined {
  const stage = stageValues();
  return stage?.bLoading ? pageWith<StagePage>(stage, operation) : undefined;
}

/** Tells the server who asks, and all that the dashboard's form holds. Other pages in its place may have none. */
export function formBesideStage(...more: Field[]): HTMLFormElement {
  const form = stageValues()?.document?.forms.namedItem('ScenForm');
  const who: Field = ['ckid', fieldWithId('ckid')?.value ?? ''];
  return formWithFields([...new Map([who, ...(form ? fieldsOf(form) : []), ...more])]);
}
