/** What a column can be seen as, or copied as. */
import { type ColumnFunction, columnFunctions } from '../../../data/catalogue/columnFunctions';
import type { TreeNodeRow } from '../node/nodeRow';
import { type Alarms, alarmRows, command, group } from './rows';

interface FunctionTree {
  /** "SEE," or "DUP,". */
  prefix: string;
  alarms: Alarms;
  functions?: readonly ColumnFunction[];
  /** Stands before the variations. */
  help?: TreeNodeRow;
  /** By function, the keys of nodes that aren't the usual ones; "alarm" for each alarm. */
  keys?: Readonly<Record<string, string>>;
}

const VARIATION = /^11\b/;

export function functionRows({ prefix, alarms, functions = columnFunctions, help, keys = {} }: FunctionTree) {
  const rowOf = ({ key, text, members }: ColumnFunction, usual: string): TreeNodeRow => {
    const isPlain = !members || members === 'alarms' || VARIATION.test(key);
    const nodeKey = keys[key] ?? (isPlain ? usual : 'SEE_');
    if (!members) return command(text, prefix + key, nodeKey);
    if (members === 'alarms')
      return group(text, nodeKey, '', alarmRows(alarms, `${prefix}${key},`, keys.alarm ?? usual));
    const rows = members.map((member) => rowOf(member, isPlain ? usual : 'SEE_'));
    return group(text, nodeKey, '', key === '11' && help ? [help, ...rows] : rows);
  };
  return functions.map((each) => rowOf(each, 'DEF'));
}
