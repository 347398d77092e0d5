/** A log that ends as a file, to look at data that are too large for the console. */
import { page } from '../../../page';
import { isLogging } from '../log';
import { offerDownload } from '../requests/download';

declare module '../../../page' {
  interface PageState {
    /** What `myLogDSave` has recorded since the last download: texts as they are, data as JSON. */
    oJSLogFile: string[] | null;
  }
}
page.oJSLogFile ??= null;

/** Records texts and data while logging is on; the message "GetFile" offers them as a file. Never fails. */
export function myLogDSave(message: unknown): void {
  if (!isLogging()) return;
  const entries = page.oJSLogFile ?? [];
  if (message === 'GetFile') offerDownload('logSave.log', entries.join('\n'));
  else entries.push(typeof message === 'string' ? message : dataText(message));
  page.oJSLogFile = message === 'GetFile' ? null : entries;
}

function dataText(data: unknown): string {
  try {
    return JSON.stringify(data, null, 2) ?? String(data);
  } catch (error) {
    return String(error); // data that contain themselves
  }
}
