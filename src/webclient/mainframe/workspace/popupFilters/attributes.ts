/** The person's models, and what each offers to filter by. The server's page fills both in. */
import { page } from '../../../../page';
import type { Key } from '../../../data/catalogue/cubes';

declare module '../../../../page' {
  interface PageState {
    /** Each as an option of a choice, or as a pair. */
    aUserModels: readonly ({ value: Key; text: string } | readonly [key: Key, name: string])[];
    /** By model, in the order in which they show. */
    aUserModelsAttrs: Readonly<Record<Key, readonly Attribute[] | undefined>>;
    /** The markup of the picture before their names. */
    strIconDim?: string;
  }
}
page.aUserModels ??= [];
page.aUserModelsAttrs ??= {};

/** Its id begins with the key of its model: "3_7". */
export type Attribute = readonly [id: string, name: string];

/** The names of the person's models, by their keys. */
export function modelNames(): Map<string, string> {
  const pairs = page.aUserModels.map((model) => ('value' in model ? ([model.value, model.text] as const) : model));
  return new Map(pairs.map(([key, name]) => [String(key), name]));
}

export function attributesOf(model: string): readonly Attribute[] {
  return page.aUserModelsAttrs[model] ?? [];
}

/** Its name and that of its model, unless the person has lost either. */
export function namesOf(id: string): [attribute: string, model: string] | undefined {
  const [key = ''] = id.split('_');
  const model = modelNames().get(key);
  const attribute = attributesOf(key).find(([each]) => each === id);
  return model !== undefined && attribute ? [attribute[1], model] : undefined;
}
