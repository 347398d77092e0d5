/** Where the client lies on the server, and what its addresses carry. */
import { page } from '../../../page';
import { fieldWithId } from '../elements';

declare module '../../../page' {
  interface PageState {
    /** `rootDir` as it was when the page loaded. */
    myRootDir: string;
  }
}
page.myRootDir ??= rootDir();

/** The address in front of "projects/", where the client's own pages and pictures lie; empty outside a project. */
export function rootDir(): string {
  const project = location.href.search(/\/projects\//i);
  return location.href.slice(0, project + 1);
}

export function GetPath(): string {
  return page.myRootDir;
}

/** Whether the server made this page just now, rather than the device having kept it. */
export function isOnlineSubmit(): boolean {
  return location.href.includes('.php');
}

/** The whole address: a call that comes from another frame would have a shorter one read from where that frame lies. */
export function fromThisPage(address: string): string {
  try {
    return new URL(address, document.baseURI).href;
  } catch {
    return address; // this page has none itself, or it is no address: the browser deals with that
  }
}

/** Every address of a child window or frame passes here. */
export function AddChildURL(address: string): string {
  return address;
}

/** Adds the value of the field with that id, when the page has it. */
export function addParamGetChildUrl(address: string, id: string): string {
  const field = fieldWithId(id);
  return field ? `${address}&${id}=${encodeURIComponent(field.value)}` : address;
}

/** The sign-in's check id, which the server asks for with each request. */
export function getckIdparam(separator = '&'): string {
  return `${separator}ckid=${fieldWithId('ckid')?.value ?? ''}`;
}

/** What people have named may hold signs that mean something else in an address. "&" and "=" stay what they are. */
export function encodedQuery(query: string): string {
  return query.replace(/[%#+ ]/g, encodeURIComponent);
}
