/** Runs the commands of the tabs, which the app's own steps give too. */
import { shareValues } from '../../page';
import { log_stack_trace } from '../messages/trace';

export type Command =
  | 'default'
  | 'previous'
  | 'explorer'
  | 'favorites'
  | 'refresh'
  | 'deletestagecache'
  | 'about'
  | 'logout'
  | 'popupfilters'
  | 'moreoptions'
  | 'back'
  | 'applyfilters'
  | 'orderfilters'
  | 'cancelfilters'
  | 'close_fs'
  | 'close_fav';

export const lastCommand: { tabBarLastHit: Command | '' } = {
  /** A sign-in sets it to "refresh": from then on a logout is a new one. */
  tabBarLastHit: '',
};
shareValues(lastCommand, 'tabBarLastHit');

const actions: Partial<Record<Command, () => unknown>> = {};

/** Each room of the app adds what it does for a command. */
export function addCommands(more: Partial<Record<Command, () => unknown>>): void {
  Object.assign(actions, more);
}

/** Takes the word, or the tab that has it. */
export function doMenuAction(param: Command | { command: Command }): void {
  const command = typeof param === 'string' ? param : param.command;
  log_stack_trace(command);
  const isRepeatedLogout = command === 'logout' && lastCommand.tabBarLastHit === 'logout';
  lastCommand.tabBarLastHit = command;
  if (!isRepeatedLogout) actions[command]?.(); // several steps of one start may fail
}
