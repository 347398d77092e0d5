import type { Answer, PageRequest } from './request';

export type Page = (request: PageRequest) => Answer | Promise<Answer>;

/** Addresses and their pages. Words in braces stand for a part that the request chooses. */
export type Routes = Readonly<Record<string, Page>>;

/** What such a part may look like: never a dot or a slash, so that none can lead to another folder. */
const PARTS: Readonly<Record<string, string>> = {
  repository: '[A-Za-z][A-Za-z0-9_-]*',
  stage: '[0-9]{1,9}',
  change: '[A-Za-z][A-Za-z0-9_,-]*',
  user: '[0-9]{1,9}',
  favourite: '[0-9]{1,9}',
  checksum: '[0-9]{1,10}',
  bubble: 'js_marker_[A-Za-z0-9_-]+_[0-9]{1,5}',
  picture: 'TD[0-9]_-?[0-9]{1,4}(?:_[CLR][0-9]{1,8})*',
  cellPicture: '[A-Za-z0-9_-]+_(?:trend|gauge|bullet)(?:_ColC[0-9]{1,9})?_R[0-9]{1,9}C[0-9]{1,9}',
  list: '[0-9]{1,9}',
  component: '[A-Z]{2,3}[1-9]',
};

/** Finds the page for an address, with the parts that the address chose. */
export function routerFor(routes: Routes): (path: string) => { page: Page; parts: Record<string, string> } | undefined {
  const patterns = Object.entries(routes).map(([address, page]) => ({ page, pattern: patternOf(address) }));
  return (path) => {
    for (const { page, pattern } of patterns) {
      const match = pattern.exec(path);
      if (match) return { page, parts: { ...match.groups } };
    }
    return undefined;
  };
}

function patternOf(address: string): RegExp {
  const source = address.replace(/\{(\w+)\}|[.*+?^$()|[\]\\]/g, (found, name?: string) => {
    if (name === undefined) return `\\${found}`;
    if (PARTS[name] === undefined) throw new Error(`No rule says what {${name}} may be.`);
    return `(?<${name}>${PARTS[name]})`;
  });
  return new RegExp(`^${source}$`);
}
