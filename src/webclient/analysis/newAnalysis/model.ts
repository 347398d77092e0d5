/** The step that asks for the model or, for some reports, for the concept. */
import { page } from '../../../page';
import { takeSwitchesAsTexts } from '../../common/values/flags';
import {
  answer,
  BANNER,
  chosen,
  chosenBefore,
  chosenInList,
  disable,
  field,
  fitStep,
  GAUGE,
  guardBackspace,
  isConcept,
  isDisabled,
  isDivisor,
  isFor,
  label,
  nameWindow,
  REPORT,
  show,
  withPartOfBar,
} from './step';

declare module '../../../page' {
  interface PageState {
    /** The wizard has indicators already; these are of a further model. */
    bHavePreviousInds?: boolean | 0 | 1;
  }
}
takeSwitchesAsTexts('bHavePreviousInds');

export function Start(): void {
  const { ML } = page;
  const texts = isConcept()
    ? { lbStep: ML[636], lbComent: ML[635], lbCube: ML[634] }
    : { lbStep: ML[173], lbComent: ML[172], lbCube: ML[169] };
  nameWindow();
  label({ lbModule: ML[89], ...texts, lbStep: withPartOfBar(texts.lbStep) });
  label({ botOK: ML[171], botCancel: ML[70], botBack: ML[174] });
  show('botBack', chosen('bShowBtBack') === '1' || Boolean(page.bHavePreviousInds) || isDivisor());
  const models = field('Cube');
  disable('botOK', !models || models.children.length === 0);
  fitStep({ window: 300, dialog: 235, buttonsInApp: 250 });
  guardBackspace();
  models?.focus();
}

export function OnOk(): void {
  if (isDisabled('botOK')) return;
  answer(chosen('sReportType') === '0' ? 2 : 4, {
    Cube: chosenInList('Cube'),
    ...chosenBefore('sReportType', 'bShowBtBack'),
  });
}

export function OnPrevious(): void {
  answer(stepBefore(), chosenBefore('sReportType'));
}

/** Those who come for a further model go back to the indicators that they have. */
function stepBefore(): 0 | 1 | 4 {
  if (isFor(REPORT)) return 0;
  return page.bHavePreviousInds || isDivisor() || isFor(BANNER, GAUGE) ? 4 : 1;
}
