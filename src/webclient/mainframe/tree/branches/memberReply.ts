/**
 * How the server writes members: their keys, their descriptions, the filter that holds for them and their level. The
 * first key and the first description are those of the level itself.
 */
import { PIPE } from '../widget/filterTerms';

interface MemberReply {
  levelKey: string;
  title: string;
  members: { key: string; description: string }[];
  filter: string;
  level: string;
}

export function readMembers(reply: string): MemberReply {
  const [keys = '', descriptions = '', filter = '', level = ''] = reply.split('|REI|');
  const [levelKey = '', ...memberKeys] = keys.split('|KEYS|');
  const [title = '', ...names] = descriptions.split('|DESC|');
  const members = memberKeys.map((key, index) => ({ key, description: names[index] ?? '' }));
  return { levelKey, title, members, filter, level };
}

/** A text as a field of a node's key, whose fields a "|" ends. */
export function keyField(text: string): string {
  return text.replaceAll('|', PIPE);
}
