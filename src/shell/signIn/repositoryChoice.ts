import { confirmDialog } from '../pages';
import type { OfferedRepository } from './signInService';

/** Has the user choose one of several repositories. Undefined when the user goes back instead. */
export async function askForRepository(
  repositories: readonly OfferedRepository[],
): Promise<OfferedRepository | undefined> {
  const list = document.getElementById('selectRepositories') as HTMLSelectElement;
  list.replaceChildren(...repositories.map((repository) => new Option(describe(repository))));
  return (await confirmDialog('divDialogSelectProject')) ? repositories[list.selectedIndex] : undefined;
}

function describe({ name, isAdministrator, mail }: OfferedRepository): string {
  return `${name} - ${isAdministrator ? 'Administrador' : 'Invitado'} - ${mail}`;
}
