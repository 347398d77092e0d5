// The server's inline scripts come after ours, and one may define a function of such a name (`function Map()`). Each of our
// scripts keeps the browser's own.
const { Map: OwnMap, Set: OwnSet, WeakMap: OwnWeakMap, WeakSet: OwnWeakSet, Promise: OwnPromise } = globalThis;

export { OwnMap as Map, OwnPromise as Promise, OwnSet as Set, OwnWeakMap as WeakMap, OwnWeakSet as WeakSet };
