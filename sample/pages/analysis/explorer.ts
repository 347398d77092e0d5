/** What the explorer beside an analysis offers to be dropped on its table. */
import { sales } from '../../business/cube';
import { type Language, translated } from '../../server/language';
import { type Finished, globals, html, lines, script } from '../../server/markup';
import { memberForm } from '../cubeForms';

/** The attributes of the cube, and the functions that the client lists itself. It adds the periods. */
export function explorerValues(language: Language): Finished {
  const { texts } = language;
  const loading = { id: 'LOADATTRS', text: texts[231], im0: '../../../images/progressbar.gif', nocheckbox: '1' };
  const attributes = { id: '-1', text: translated(sales.name, language), nocheckbox: '1', item: [loading] };
  const idOf = (kind: string, key: number) => [kind, sales.key, key].join('_XWCOMMA_');
  const aModelAttrs = [
    ...sales.dimensions.map(({ key, name }) => [idOf('DIM', key), translated(name, language), '']),
    ...sales.indicators.map(({ key, name }) => [idOf('IND', key), translated(name, language), texts[122]]),
  ];
  return lines([
    globals({ aModelAttrs, EASPeriodFuture: 0, EASPeriodHistory: 3 }),
    script`treeAttr = { id: 0, item: [${attributes}, getDuplicateAsStruct()] };`,
  ]);
}

/** The form that asks for the members of a dimension, and the frame for the replies. */
export function explorerParts(): Finished {
  return html`${memberForm()}<iframe name="branches" hidden></iframe>`;
}
