/** How alarms look on this stage. */
import { page } from '../../page';
import { parentPage } from '../common/windows/parentPage';
import type { Key } from './catalogue/cubes';

/** Colours are six digits without "#". */
export type AlarmProperties = readonly [
  _0: unknown,
  name: string,
  foreColor: string,
  backColor: string,
  _4: unknown,
  _5: unknown,
  isBold: boolean,
  isItalic: boolean,
  isUnderlined: boolean,
  image: string,
];

declare module '../../page' {
  interface PageState {
    /** By alarm key. The server's stage page fills it; other pages may come without. */
    aProperties?: Record<Key, AlarmProperties | undefined>;
  }
}

/** What the stage around this data page tells of an alarm's look. */
export function getAlarmProperty(alarm: Key): AlarmProperties | undefined {
  return parentPage()?.aProperties?.[alarm];
}

/** An alarm as this page names it. */
export function getAlarmName(alarm: Key): string | undefined {
  return page.aProperties?.[alarm]?.[1];
}
