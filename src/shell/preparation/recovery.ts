import { shareValues } from '../../page';

/** What went wrong while a dashboard was got ready, and what has been tried since. */
export const recovery = {
  /** The last page that could not be loaded; 0 for none. */
  XWerrCode: 0,
  /** Attempts since the last success. */
  XWrecoveryCount: 0,
  /** These attempts have failed before, and what the user wanted was then opened afresh. */
  isOpenedAfresh: false,
  /** How often the server took too long since files were last downloaded. */
  nIntento: 0,
  /** Opens once more what the server is getting ready. */
  XWlastFnCalled: (): unknown => undefined,
};
shareValues(recovery, 'XWerrCode', 'XWrecoveryCount', 'nIntento', 'XWlastFnCalled');

export function resetRecovery(): void {
  Object.assign(recovery, { XWerrCode: 0, XWrecoveryCount: 0, isOpenedAfresh: false });
}
