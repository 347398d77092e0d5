/** A kind of chart that is dropped on a table draws it, or one of its columns. */
import { call } from '../../../common/attempt';
import { isAnalysis, isDesigning } from '../../../common/pageKind';
import { type Drop, type DropColumn, send } from '../drop';

/** The word is `CHARTGallery` for the whole table, `CHARTCOLGallery` for a column. A dashboard opens an analysis for it. */
export function draw(data: string, column: DropColumn, word: string, title?: string): Drop {
  const [kind = ''] = data.split(',');
  const isColumn = word === 'CHARTCOLGallery';
  const value = isColumn ? `${kind}_XWSep_${column}` : kind;
  return {
    title,
    carryOut() {
      if (!isColumn && isDesigning()) send('CHARTGalleryScs', value);
      else if (isAnalysis()) send(word, value);
      else call(window, { EASParamsNW: [word, value] });
    },
  };
}
