import { confirmDialog } from '../pages';
import type { OfferedRepository } from './accountCheck';

/** Has the user choose one of several repositories. Undefined when the user goes back instead. */
export async function askForRepository(
  repositories: readonly OfferedRepository[],
): Promise<OfferedRepository | undefined> {
  const list = document.getElementById('selectRepositories') as HTMLSelectElement;
  list.replaceChildren(...repositories.map((repository) => optionFor(repository)));
  return (await confirmDialog('divDialogSelectProject')) ? repositories[list.selectedIndex] : undefined;
}

/** Takes the one that is chosen. */
export function okRepositorie(): void {
  document.getElementById('buttonOkRepositorie')?.click();
}

/** One account can have the same part in several: people tell them apart by their names. */
function optionFor({ name, isAdministrator, mail }: OfferedRepository): HTMLOptionElement {
  const option = new Option(`- ${isAdministrator ? 'Administrador' : 'Invitado'} - ${mail}`);
  option.label = `${name} ${option.text}`;
  return option;
}
