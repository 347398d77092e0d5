/** Whether trees show the title nodes of dimensions: "0" shown, "1" hidden, kept in a cookie. */
import { type ExplorerPage, pageWith } from '../../../page';
import { Get_Cookie, Set_Cookie } from './cookies';

export function setCookieSH_Titles(name: string, value: string | number): void {
  const expires = new Date();
  expires.setFullYear(2040, 0, 1);
  Set_Cookie(name, value, expires);
}

/** The stored choice. Without one, the first tree switches its titles, which stores it. */
export function getCookieSH_Titles(name: string): string | 1 {
  const stored = Get_Cookie(name);
  if (stored !== null) return stored;
  Show_Hide_Dims_Name(0);
  return 1;
}

export function Show_Hide_Dims_Name(tree: number): void {
  pageWith<ExplorerPage>(window, 'Show_Hide_Nodes')?.Show_Hide_Nodes(tree);
}
