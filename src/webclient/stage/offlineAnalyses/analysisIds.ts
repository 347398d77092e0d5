/** How the list names an analysis: by its data set and its own name, in which blanks are written out. */
const SEPARATOR = '_XWSepEAS_';
const BLANK = '_XWSpace_';

export function itemIdOf(dataSet: string, name: string): string {
  return dataSet + SEPARATOR + idOf(name);
}

/** The name as a part of an id. */
export function idOf(name: string): string {
  return name.replaceAll(' ', BLANK);
}

/** An item's data set and name. The same for the keys of saved definitions, whose names have their blanks. */
export function readItemId(itemId: string): { dataSet: string; name: string } {
  const [dataSet = '', name = ''] = itemId.split(SEPARATOR);
  return { dataSet, name: name.replaceAll(BLANK, ' ') };
}

/** The key of the analysis among the saved definitions. */
export function definitionKeyOf(itemId: string): string {
  return itemId.replaceAll(BLANK, ' ');
}
