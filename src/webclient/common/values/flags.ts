import { type PageState, page } from '../../../page';

/** The server writes flags as numbers and as texts. */
export function isSet(setting: unknown): boolean {
  return setting !== undefined && ![0, '0', '', 'false', false, null].includes(setting as never);
}

/** Lets pages write these switches of theirs as texts, too: "0" and "" read as 0, and others as 1. */
export function takeSwitchesAsTexts(...names: (keyof PageState & string)[]): void {
  for (const name of names) {
    page[name] = numberOfText(Reflect.get(page, name)) as never;
    if (Object.getOwnPropertyDescriptor(window, name)?.configurable === false) continue; // the page's own `var`
    readOnWriting(window, name, numberOfText);
  }
}

/** Lets pages write these settings of an object as texts, too: they stay flags and numbers. */
export function takeSettingsAsTexts<T extends object>(settings: T, ...names: (keyof T & string)[]): void {
  for (const name of names) {
    const isFlag = typeof settings[name] === 'boolean';
    readOnWriting(settings, name, (written) => {
      if (typeof written !== 'string') return written;
      return isFlag ? isSet(written) : Number(written);
    });
  }
}

function readOnWriting(target: object, name: string, read: (written: unknown) => unknown): void {
  let state = read(Reflect.get(target, name));
  Object.defineProperty(target, name, {
    get: () => state,
    set: (written: unknown) => {
      state = read(written);
    },
    enumerable: true,
    configurable: true,
  });
}

function numberOfText(setting: unknown): unknown {
  return typeof setting === 'string' ? Number(isSet(setting)) : setting;
}
