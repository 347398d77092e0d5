/** The buttons beside the parts of a cube are for the table that the explorer was opened for. */
import { addActions } from '../../../common/actions/allowedCalls';
import { tableSetting } from '../../../data/stageState/tableSettings';
import { tickedCommands } from '../../tree/tickedCommands';
import { stageWith } from '../neighbours';

export const buttons = tickedCommands((command) => {
  const stage = stageWith(command);
  if (!stage) return undefined;
  const table = stage.LastTableEASTree ?? '';
  return {
    page: () => Object.assign(stage, { TDOption: `${table}Option`, TDValue: `${table}Value` }),
    cube: tableSetting(table, 'cube', stage) ?? -1,
    markedRows: '',
  };
});
addActions(buttons);
