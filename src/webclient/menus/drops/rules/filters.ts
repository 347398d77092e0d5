/** Members that are dropped on a table, or on one of its columns, become a filter. */
import { page } from '../../../../page';
import '../../../common/texts/table';
import { NFT_Indicator, NFT_Indicator_Column } from '../../../table/model/codes';
import { type Drop, type DropColumn, refused, send } from '../drop';
import { WHOLE_TABLE } from '../targets';

const OF_HIERARCHY = '_XWSepMFilter_';
const EXCEPT = '[EXCEPT]';

export function filter(text: string, column: DropColumn, type: number): Drop | undefined {
  if (text.endsWith(EXCEPT)) return undefined; // all but nothing
  if (Number(column) === WHOLE_TABLE) {
    return { title: page.ML[108], carryOut: () => send('AddFilter', joinMembers(text)) };
  }
  if (type !== NFT_Indicator && type !== NFT_Indicator_Column) return refused;
  return {
    title: type === NFT_Indicator ? page.ML[545] : undefined,
    carryOut: () => send('FilterCol', `${column}_${joinMembers(text)}`),
  };
}

/** "DimF_3_5_XWSep_7 OR DimF_3_5_XWSep_8": the first one names the dimension for all. */
function joinMembers(text: string): string {
  if (text.startsWith(OF_HIERARCHY)) return text;
  const [first, ...others] = text.split(' OR ');
  const members = others.map((other) => other.split('_XWSep_')[1] ?? other);
  return [first, ...members].join(' OR ').replace(`${EXCEPT} OR `, `${EXCEPT} `);
}
