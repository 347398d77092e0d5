/** What a column of a template can show its indicator as. */
import { page } from '../../../page';
import '../../common/texts/table';
import { type ColumnFunction, columnFunctions } from '../../data/catalogue/columnFunctions';
import { CALCULATED, hasVariants, withVariant } from './columnEntry';
import { formField } from './template';

const OFFERED = columnFunctions.flatMap((each) => choicesOf(each, each.key, []));

/** Fills the list. */
export function See_As(): void {
  const list = formField<HTMLSelectElement>('see_as');
  for (const { value, texts } of OFFERED) list?.add(new Option(labelOf(texts), value));
  list?.add(new Option(page.ML[96], CALCULATED));
}

/** How the list calls such a column. */
export function Get_See_As(key: string | number, variant: string | number = ''): string {
  const value = withVariant(String(key), String(variant));
  if (value === CALCULATED) return page.ML[96];
  return labelOf(OFFERED.find((offered) => offered.value === value)?.texts ?? []);
}

interface Choice {
  value: string;
  /** The keys of the texts that make up its label. */
  texts: readonly ColumnFunction['text'][];
}

/** Groups are written out: each way to see the values is a choice of its own. */
function choicesOf(offered: ColumnFunction, group: string, above: Choice['texts']): Choice[] {
  const texts = [...above, offered.text];
  if (Array.isArray(offered.members))
    return offered.members.flatMap((member: ColumnFunction) => choicesOf(member, group, texts));
  const [key = '', ...details] = offered.key.split(',');
  return [{ value: hasVariants(group) ? withVariant(group, details.join('_') || key) : key, texts }];
}

function labelOf(texts: Choice['texts']): string {
  return texts.map((text) => page.ML[text] ?? '').join('-');
}
