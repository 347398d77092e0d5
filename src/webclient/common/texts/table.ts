/** `page.ML`: the texts of the page's language, by number or name. */
import { page } from '../../../page';
import type { english } from './english';
import type { TextKey } from './language';

/** Editors show the English text of a key in the code, which may be any text in other languages. */
type TextsByKey = { [Key in TextKey]: (typeof english)[Key] | (string & {}) };

/** A key that comes from data may find nothing. */
export type Texts = Readonly<TextsByKey & { [key: string | number]: string | undefined }>;

declare module '../../../page' {
  interface PageState {
    /** The texts of the page's language. A list with names: sent through a dialog's mailbox, only the list arrives. */
    ML: Texts;
    /** The language of the texts: "BE" English, "ES" Spanish, "EN" on a page that has none. */
    lang: string;
  }
}

// The server's page loads its language script first. A frame without one reads its parent's very table.
const { ML, lang } = parentTexts();
page.ML ??= ML ?? ([] as unknown as Texts);
page.lang ??= lang ?? 'EN';

function parentTexts(): Partial<Pick<typeof page, 'ML' | 'lang'>> {
  try {
    const { ML, lang } = parent as unknown as Partial<typeof page>;
    return { ML, lang };
  } catch {
    return {}; // a parent of another origin
  }
}
