/** The first step to a report: is it about a model or about a concept? */
import { page } from '../../../page';
import { answer, chosenInList, disable, field, fitStep, isDisabled, label, show } from './step';

export function Start(): void {
  const { 70: cancel, 171: next, 360: type, 576: newReport, 589: select } = page.ML;
  document.title = newReport;
  label({ lbModule: select, lbStep: select, lbComent: '', lbCube: type, botOK: next, botCancel: cancel });
  show('botCancel', page.sLogginFrom !== 'appDashboards');
  const types = field('sReportType');
  disable('botOK', !types || types.children.length === 0);
  fitStep({
    window: 230,
    dialog: 220,
    buttonsWidth: 465,
    ...(page.sLogginFrom === 'appDashboards' && { buttonsInApp: 200 }),
  });
  types?.focus();
}

export function OnOk(): void {
  if (!isDisabled('botOK')) answer(1, { sReportType: chosenInList('sReportType') });
}
