/** The functions of columns as the server's pages and other frames read them: parallel lists, walked by index. */
import { page } from '../../../page';
import { chartKinds } from './chartKinds';
import { type ColumnFunction, columnFunctions } from './columnFunctions';

declare module '../../../page' {
  interface PageState {
    /** What a column can be seen as: masks of columns, and keys of groups. */
    aSeeAsKeys: number[];
    /** The keys of their texts in `ML`. */
    aSeeAsMLKey: (number | string)[];
    /** Their pictures. */
    aSeeAsImgs: string[];
    /** The statistical functions, the members of group 202. */
    aTrendSeeKeys: number[];
    aTrendSeeMLKeys: (number | string)[];
    aTrendSeeImgs: string[];
    /** The parts of a key indicator, the members of group 568. */
    aKPISeeKeys: number[];
    aKPISeeMLKeys: (number | string)[];
    aKPISeeImgs: string[];
    /** The kinds of chart that a table can be seen as, in the words of chart definitions. */
    aGallerySeeAsKeys: string[];
    aGallerySeeAsMLKey: (number | string)[];
    aGallerySeeAsUrl: string[];
  }
}

[page.aSeeAsKeys, page.aSeeAsMLKey, page.aSeeAsImgs] = listsOf(columnFunctions);
[page.aTrendSeeKeys, page.aTrendSeeMLKeys, page.aTrendSeeImgs] = listsOf(membersOf('202'));
[page.aKPISeeKeys, page.aKPISeeMLKeys, page.aKPISeeImgs] = listsOf(membersOf('568'));
page.aGallerySeeAsKeys = chartKinds.map(({ key }) => key);
[, page.aGallerySeeAsMLKey, page.aGallerySeeAsUrl] = listsOf(chartKinds);

function listsOf(functions: readonly ColumnFunction[]): [keys: number[], texts: (number | string)[], images: string[]] {
  return [
    functions.map(({ key }) => Number(key)),
    functions.map(({ text }) => text),
    functions.map(({ image }) => image),
  ];
}

function membersOf(group: string): readonly ColumnFunction[] {
  const members = columnFunctions.find(({ key }) => key === group)?.members;
  return Array.isArray(members) ? members : [];
}
