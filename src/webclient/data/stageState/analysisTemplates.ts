/** The menu of templates for new analyses: the client's own by name, then the person's. */
import { page } from '../../../page';
import { compareValues } from '../../common/comparators/comparators';
import '../../common/texts/table';
import type { Key } from '../catalogue/cubes';
import './userValues';

declare module '../../../page' {
  interface PageState {
    /** The client's own templates; the labels begin with the title of the menu. */
    keysTemplates: string[];
    descsTemplates: string[];
    /** The keys of the menu, and its labels with the title first. */
    TKeys: Key[];
    TDescs: string[];
  }
}

page.keysTemplates ??= ['T1', 'T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'T11', 'T12'];
page.descsTemplates ??= ([201, 202, 136, 203, 204, 205, 206, 207, 310, 311] as const).map((text) => page.ML[text]);

/** Makes the menu anew, after the person's templates have changed. */
export function ResetAnaTemplates(): void {
  const [title, ...labels] = page.descsTemplates;
  const templates = page.keysTemplates.map((key, index) => ({ key, label: labels[index] ?? '' }));
  templates.sort((one, other) => compareValues(`${one.label}-${one.key}`, `${other.label}-${other.key}`));
  const separator = page.keys_Ana_Templates.length > 0;
  page.TKeys = [...templates.map(({ key }) => key), ...(separator ? [-1, ...page.keys_Ana_Templates] : [])];
  page.TDescs = [
    `${title}_XWSep_templates.gif`,
    ...templates.map(({ label }) => label),
    ...(separator ? ['---', ...page.descs_Ana_Templates] : []),
  ];
}
ResetAnaTemplates();
