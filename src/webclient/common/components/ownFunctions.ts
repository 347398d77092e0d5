/** Functions and values that the server's page defines for single components: a fixed beginning and the component's id. */

/** Runs one of them. False: the page has none of that name. */
export function callOwn(name: string, owner: object = window): boolean {
  const own: unknown = Reflect.get(owner, name);
  if (typeof own !== 'function') return false;
  own.call(owner);
  return true;
}
