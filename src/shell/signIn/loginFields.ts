/** What the login page's fields say. */
import { mode } from './mode';
import type { Account } from './savedSignIn';

export function typedAccount(): Account {
  const [server, project] = mode.appJovrelMode ? ['comboServerJovrel', 'comboProjectJovrel'] : [];
  return {
    userName: textIn('inputUserName').trim(),
    password: textIn('inputPassword').trim(),
    server: server ? textIn(server) : '',
    project: project ? textIn(project) : '',
  };
}

/** Whether the fields are those of this account, or empty. */
export function agreesWith(account: Account): boolean {
  const typed = typedAccount();
  return (Object.keys(typed) as (keyof Account)[]).every((name) => !typed[name] || typed[name] === account[name]);
}

export function emptyLoginFields(): void {
  document.querySelector<HTMLFormElement>('#loginForm')?.reset();
}

/** Who is signed in leaves no password on the hidden page. */
export function emptyPassword(): void {
  const field = document.getElementById('inputPassword');
  if (field instanceof HTMLInputElement) field.value = '';
}

function textIn(id: string): string {
  const field = document.getElementById(id);
  return field instanceof HTMLInputElement || field instanceof HTMLSelectElement ? field.value : '';
}
