/** The person's models, and what each offers to filter by. The server's page fills both in. */
import { page } from '../../../../page';
import type { Key } from '../../../data/catalogue/cubes';

declare module '../../../../page' {
  interface PageState {
    aUserModels: readonly { value: Key; text: string }[];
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

export function attributesOf(model: string): readonly Attribute[] {
  return page.aUserModelsAttrs[model] ?? [];
}

/** Its name and that of its model, unless the person has lost either. */
export function namesOf(id: string): [attribute: string, model: string] | undefined {
  const [key = ''] = id.split('_');
  const model = page.aUserModels.find(({ value }) => String(value) === key);
  const attribute = attributesOf(key).find(([each]) => each === id);
  return model && attribute && [attribute[1], model.text];
}
