/** The reply is a script that calls a function with one object. It is read, never run. Throws on anything else. */
export function readCallbackReply(script: string, callback: string): unknown {
  const call = script.indexOf(`${callback}(`);
  if (call < 0) throw new SyntaxError(`The reply does not call ${callback}.`);
  return JSON.parse(script.slice(call + callback.length + 1, script.lastIndexOf(')')));
}
