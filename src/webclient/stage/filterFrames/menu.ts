/** The menu of a dimension filter: whether its choice is left out instead, and templates. */
import { page } from '../../../page';
import { call } from '../../common/attempt';
import { FT_DIMENSION } from '../../common/components/componentTypes';
import { GetElementWithId } from '../../common/elements';
import { popUpQuickMenu } from '../../common/menus/quickMenu';
import '../../common/texts/table';
import { chooseTemplate } from './templates';

export function ShowFilterDimMenu(event: MouseEvent, filter: number, settings: string): void {
  const except = GetElementWithId(`ckNOT${filter}`);
  const isExcept = except instanceof HTMLInputElement && except.checked;
  const labels = [
    '',
    `${isExcept ? '*' : ''}${page.ML[686]}_XWSep_${isExcept ? 'dimlistexcept' : 'dimlistnoexcept'}.png`,
    `${page.ML[862]}_XWSep_dimfiltertmpl.png`,
  ];
  popUpQuickMenu(event, SetFilterDimMenu, [`EXCP,${filter}`, `TMPL,${filter}|${settings}`], labels);
}

/** The choice is a command of four letters, a comma, and what it is for. */
export function SetFilterDimMenu(choice: string): void {
  const command = choice.slice(0, 4);
  const component = choice.slice(5);
  if (command === 'EXCP') call(window, { checkDimListExcept: [Number(component)] });
  if (command === 'TMPL') chooseTemplate([component, FT_DIMENSION]);
}
