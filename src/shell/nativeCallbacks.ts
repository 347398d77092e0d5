/** What the phone's native layer calls by name when pages load in its web view. The trace shows no query. */
import { console_log, log_stack_trace } from './messages/trace';
import { recovery } from './preparation/recovery';

export function JV_onPageStarted(url: string): void {
  log_stack_trace(`Page started: ${plain(url)}`);
}

/** A page can note something for the trace behind the "#" of its address. */
export function JV_onPageFinished(url: string): void {
  log_stack_trace(`Page finished: ${plain(url)}`);
  const note = url.indexOf('#');
  if (note >= 0) console_log(url.slice(note + 1));
}

export function JV_onReceivedError(errorCode: number, description: string, failingUrl: string): void {
  log_stack_trace(`Page failed: ${errorCode}\n${description}\n${plain(failingUrl)}`);
}

/** Some devices don't tell which page it was. Pages fit the screen by their style, so that nothing is left to do. */
export function OC_webViewFinishedLoad(): void {
  log_stack_trace('Page finished');
}

/** Whoever waits for the page asks for it again. */
export function OC_didFailLoadWithError(errorCode: number): void {
  recovery.XWerrCode = errorCode;
}

const plain = (url: string): string => url.replace(/[?#].*$/s, '');
