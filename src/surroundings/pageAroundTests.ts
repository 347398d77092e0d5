/** The page around the tests outlives each test file: what a file puts there for its tests goes with it. */
import { afterAll } from 'vitest';

const before = new Set(Object.getOwnPropertyNames(parent));

afterAll(() => {
  for (const name of Object.getOwnPropertyNames(parent)) {
    if (!before.has(name) && !name.startsWith('__v')) Reflect.deleteProperty(parent, name);
  }
});
