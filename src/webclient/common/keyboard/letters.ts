/** The next entry behind this place that begins with the letter; after the last one comes the first. */
export function nextWithLetter<Entry>(
  letter: string,
  entries: readonly Entry[],
  place: number,
  textOf: (entry: Entry) => string,
): Entry | undefined {
  const start = letter.toLocaleLowerCase();
  const inOrder = [...entries.slice(place + 1), ...entries.slice(0, place + 1)];
  return inOrder.find((entry) => textOf(entry).trim().toLocaleLowerCase().startsWith(start));
}
