import type { cJovrelTable } from '../table';

export const comments = {
  /** The number of the next comment on a cell. Keys that hold none are dropped. */
  _GetNextComm(this: cJovrelTable): number {
    let last = 0;
    for (const key of Object.keys(this.aCommentary)) {
      const number = key.split('_XWCOMM_')[3];
      if (number === undefined) delete this.aCommentary[key];
      else last = Math.max(last, Number.parseInt(number, 10) || 0);
    }
    return last + 1;
  },
};
