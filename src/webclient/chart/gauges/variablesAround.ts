import { parentPage } from '../../common/windows/parentPage';
import { readInputVariables } from '../../table/model/variables/inputVariables';

/** The variables of the dashboard in one of whose frames this page stands; none elsewhere. */
export function variablesAround(): Map<string, string> {
  const around = parent === window ? undefined : parentPage();
  const field = around?.name === 'mainFrame' ? around.document.getElementById('Variables') : null;
  return readInputVariables(field && 'value' in field ? String(field.value) : '');
}
