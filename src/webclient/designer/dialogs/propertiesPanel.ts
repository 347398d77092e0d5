import { pageWith, type WorkspacePage } from '../../../page';
import { parentPage } from '../../common/parentPage';

/** Asks the main page for the properties of a component ("multi_sel": of all selected ones) or of a column in it. */
export function showPropsLayout(component: string, column: readonly unknown[] = []): void {
  const [type = '', number = ''] = component.split('_');
  pageWith<WorkspacePage>(parentPage(), 'showPropsLayout')?.showPropsLayout(type, number, column);
}
