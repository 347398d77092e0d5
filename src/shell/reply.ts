/** Servers write a list also as an object with its places, or as null. */
export type ReplyList = Readonly<Record<string, string>> | readonly string[] | null;

/** The object that the server answered with. Undefined when it sent something else, such as a page in its place. */
export function readReply(text: string): object | undefined {
  try {
    const reply: unknown = JSON.parse(text);
    return reply instanceof Object ? reply : undefined;
  } catch {
    return undefined;
  }
}
