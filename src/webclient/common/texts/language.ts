/** What a language has to say. */
import type { english } from './english';

/** Names of periods in other languages, lowered, with this language's own word; each language has its own set. */
type PeriodWord = `ml_${string}`;

/** The texts that every language has. */
export type TextKey = Exclude<keyof typeof english, PeriodWord>;

/** What a language file holds: all texts, or it does not compile. */
export type Language = Readonly<Record<TextKey, string> & { [word: PeriodWord]: string }>;
