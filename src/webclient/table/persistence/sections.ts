/** Saved texts are made of sections: some end at a tag, others begin behind one. */

/** The text before each tag, in this order, and last what is left behind them. A missing tag leaves its section empty. */
export function sectionsBefore(text: string, tags: readonly string[]): string[] {
  let rest = text;
  const sections = tags.map((tag) => {
    const end = rest.indexOf(tag);
    if (end < 0) return '';
    const section = rest.slice(0, end);
    rest = rest.slice(end + tag.length);
    return section;
  });
  return [...sections, rest];
}

/** What stands before all tags, then the text behind each of them, in this order. */
export function sectionsBehind(text: string, tags: readonly string[]): string[] {
  let start = text;
  const sections = tags.toReversed().map((tag) => {
    const end = start.indexOf(tag);
    if (end < 0) return '';
    const section = start.slice(end + tag.length);
    start = start.slice(0, end);
    return section;
  });
  return [start, ...sections.reverse()];
}

/** The pieces that a tag closes. Empty ones count for the places of the others. */
export function closedBy(tag: string, text: string): string[] {
  return text.split(tag).slice(0, -1);
}
