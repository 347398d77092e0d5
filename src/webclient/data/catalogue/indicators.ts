/** What the server's main page tells of the indicators. */
import type { Key } from './cubes';

declare module '../../../page' {
  interface PageState {
    /** The main page has them, by key; the pages in it read them there. */
    aInds?: Record<Key, clsIndicator | undefined>;
  }
}

export class clsIndicator {
  constructor(
    public ind_key: Key,
    public ind_name: string,
    public ind_paretto: number,
    /** Low values are good ones. */
    public ind_decrement: boolean,
    /** A display mask. */
    public ind_format: string,
    public cube_key: Key,
    public group_key: Key,
    /** Values are shown divided by the divisor of their table. */
    public is_divisor: boolean,
    public is_advanced: boolean,
    public a_alarms: clsAlarm[],
  ) {}
}

export class clsAlarm {
  constructor(
    public alarm_key: Key,
    /** The alarm gives the indicator's target, or the value that it starts from. */
    public is_target: boolean,
    public is_init: boolean,
  ) {}
}
