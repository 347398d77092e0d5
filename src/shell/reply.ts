/** Reads what the server answers the app, and notices when its sign-in has ended. */
import type { WebAnswer } from '../surroundings/device/device';
import { kindOfText } from '../webclient/common/requests/kindOfAnswer';

/** Servers write a list also as an object with its places, or as null. */
export type ReplyList = Readonly<Record<string, string>> | readonly string[] | null;

/** The object that the server answered with. Undefined when it sent something else, such as a page in its place. */
function readReply(text: string): object | undefined {
  try {
    const reply: unknown = JSON.parse(text);
    return reply instanceof Object ? reply : undefined;
  } catch {
    return undefined;
  }
}

/** The server leads to its sign-in with this when the app's has ended. */
const SIGN_IN_ENDED = 'main.php?LoginError=4';

/** The same for an answer to the signed-in user, whom the server may no longer know. */
export function readAnswer({ status, text, address = '' }: WebAnswer): object | 'signIn' | undefined {
  if (text.includes(SIGN_IN_ENDED)) return 'signIn';
  const reply = status < 300 ? readReply(text) : undefined;
  return reply ?? (kindOfText(text, 'data', address) === 'signIn' ? 'signIn' : undefined);
}
