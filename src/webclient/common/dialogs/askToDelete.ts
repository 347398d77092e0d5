import { page } from '../../../page';
import '../texts/table';
import { askYesNo } from './askYesNo';

export function askToDelete(name: string, run: () => void): void {
  const title = page.ML[193];
  askYesNo({ title, message: `${title} ${name} ?`, isWarning: true }, run);
}
