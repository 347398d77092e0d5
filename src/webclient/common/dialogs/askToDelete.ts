import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import '../texts/table';

export function askToDelete(name: string, run: () => void): void {
  const { 193: title, 698: yes, 699: no } = page.ML;
  const remove = () => {
    run();
    return undefined;
  };
  ui.ask({
    title,
    message: `${title} ${name} ?`,
    buttons: [{ label: no }, { label: yes, warning: true, run: remove }],
  });
}
