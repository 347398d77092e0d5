/** What the frame logs stands in the dashboard's log. */
import { failureLine } from '../../../common/log';
import { stage } from './stagePage';

export function myLog(message: string): void {
  try {
    stage.myLogD?.(message);
  } catch {
    // a log that fails must not stop the map
  }
}

export const myErr = myLog;

/** Logs a caught failure as the whole client does. */
export function logFrameFailure(functionName: string, error: unknown): void {
  myLog(failureLine(`Error, function(${functionName}),  `, error));
}
