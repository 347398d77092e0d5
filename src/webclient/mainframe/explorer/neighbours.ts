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

/**
 * What the server is asked with: all that the dashboard's form holds. Other pages in its place, such as a scorecard, may
 * have none: then it only tells who asks.
 */
export function formBesideStage(...more: Field[]): HTMLFormElement {
  const form = stageValues()?.document?.forms.namedItem('ScenForm');
  const fields: Field[] = form ? fieldsOf(form) : [['ckid', fieldWithId('ckid')?.value ?? '']];
  const given = more.map(([name]) => name);
  return formWithFields([...fields.filter(([name]) => !given.includes(name)), ...more]);
}
