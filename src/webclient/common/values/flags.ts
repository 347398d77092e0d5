import { type PageState, page } from '../../../page';

/** The server writes flags as numbers and as texts. */
export function isSet(setting: unknown): boolean {
  return setting !== undefined && ![0, '0', '', 'false', false, null].includes(setting as never);
}

/** Lets pages write these switches of theirs as texts, too: "0" and "" read as 0, and others as 1. */
export function takeSwitchesAsTexts(...names: (keyof PageState & string)[]): void {
  for (const name of names) {
    let state = numberOfText(Reflect.get(page, name));
    page[name] = state as never;
    if (Object.getOwnPropertyDescriptor(window, name)?.configurable === false) continue; // the page's own `var`
    Object.defineProperty(window, name, {
      get: () => state,
      set: (setting: unknown) => {
        state = numberOfText(setting);
      },
      enumerable: true,
      configurable: true,
    });
  }
}

function numberOfText(setting: unknown): unknown {
  return typeof setting === 'string' ? Number(isSet(setting)) : setting;
}
