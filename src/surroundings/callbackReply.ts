/**
 * The reply is a script that calls a function with one object, or with nothing. It is read, never run. Throws on anything
 * else.
 */
export function readCallbackReply(script: string, callback: string): unknown {
  const call = script.indexOf(`${callback}(`);
  const start = call + callback.length + 1;
  const end = script.lastIndexOf(')');
  if (call < 0 || end < start) throw new SyntaxError(`The reply does not call ${callback}.`);
  const literal = script.slice(start, end).trim() || 'null';
  try {
    return JSON.parse(literal);
  } catch {
    return JSON.parse(asJSON(literal));
  }
}

/** What a script may write in its own way: texts, names without quotes, and a comma behind the last entry. */
const PIECE = /'([^'\\]*(?:\\.[^'\\]*)*)'|"([^"\\]*(?:\\.[^"\\]*)*)"|([\p{L}\d_$]+)(?=\s*:)|,(?=\s*[}\]])/gsu;
const ESCAPE = /\\(?:u([\da-f]{4})|x([\da-f]{2})|(\r\n|.))/gis;
const ESCAPED: Readonly<Record<string, string>> = {
  b: '\b',
  f: '\f',
  n: '\n',
  r: '\r',
  t: '\t',
  v: '\v',
  0: '\0',
  '\n': '',
  '\r\n': '', // the text goes on in the next line
};

function asJSON(literal: string): string {
  return literal.replace(PIECE, (_, single?: string, double?: string, name?: string) => {
    const text = (single ?? double)?.replace(ESCAPE, unescaped) ?? name;
    return text === undefined ? '' : JSON.stringify(text);
  });
}

function unescaped(_: string, long?: string, short?: string, sign = ''): string {
  const code = long ?? short;
  return code ? String.fromCharCode(Number.parseInt(code, 16)) : (ESCAPED[sign] ?? sign);
}
