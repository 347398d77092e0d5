/** What the server tells about all dashboards, once one of them was copied, moved or deleted. */
import { page } from '../../../page';
import { readCalls } from '../../common/actions/callText';
import '../../data/catalogue/dashboards';

const LISTS = ['aEscKeys', 'aEscGroupKeys', 'aEscGroupUserKeys', 'aEscNames', 'aEscGroupNames', 'aEscTypes'] as const;

/** Each list as a text: "[12,'Sales']". */
export type CatalogueReply = { [List in `t${(typeof LISTS)[number]}`]?: string };

/** All of them or none, as their entries belong together. A shorter one leaves nothing behind. */
export function takeCatalogue(reply: CatalogueReply): void {
  const texts = LISTS.map((list) => reply[`t${list}`]);
  if (!texts.every(Boolean)) return;
  const lists = texts.map((text) => readList(text ?? ''));
  for (const [index, list] of LISTS.entries()) {
    const known: unknown[] = page[list];
    known.splice(0, known.length, ...(lists[index] ?? []));
  }
}

/** The text is data, and never run. */
function readList(text: string): unknown[] {
  try {
    return JSON.parse(text);
  } catch {
    const [call] = readCalls(`list(${text})`); // its texts may have other quotes
    const list = call?.isLiteral ? call.values[0]?.({}) : undefined;
    if (!Array.isArray(list)) throw new SyntaxError('The list of dashboards holds more than values.');
    return list;
  }
}
