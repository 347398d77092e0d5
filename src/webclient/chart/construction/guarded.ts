import { logCaught } from '../../common/log';

/** What fails is logged, and the chart goes on without it. */
export function guarded(failure: string, action: () => void): void {
  try {
    action();
  } catch (error) {
    logCaught(failure, error);
  }
}
