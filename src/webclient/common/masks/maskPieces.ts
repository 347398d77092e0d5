/** Splitting a mask into its tokens and the text that is shown as it stands. */

export interface MaskPiece {
  /** A token, one character, or a literal text without its marks. */
  readonly text: string;
  /** Text that a mask marks as literal never acts as a token. */
  readonly literal: boolean;
  /** The piece as the mask writes it, and where. */
  readonly source: string;
  readonly at: number;
}

/** Literal text stands in quotes, in brackets, or as one character after a backslash. */
const LITERAL = /"([^"]*)"?|\[([^\]]*)\]?|\\(.?)/;

/** A character that is neither literal nor part of a token is a piece of its own. */
export function readMask(mask: string, tokens = /./): MaskPiece[] {
  const pattern = new RegExp(`${LITERAL.source}|${tokens.source}|.`, `gs${tokens.flags}`);
  return Array.from(mask.matchAll(pattern), (match) => {
    const literal = match[1] ?? match[2] ?? match[3];
    return { text: literal ?? match[0], literal: literal !== undefined, source: match[0], at: match.index };
  });
}

/** The position of the character outside literal text, or -1. */
export function indexOfChar(mask: string, character: string): number {
  return readMask(mask).find((piece) => !piece.literal && piece.text === character)?.at ?? -1;
}

/** The mask without the character; literal text keeps it. */
export function removeChar(mask: string, character: string): string {
  return readMask(mask)
    .filter((piece) => piece.literal || piece.text !== character)
    .map((piece) => piece.source)
    .join('');
}

export function escapePattern(text: string): string {
  return text.replace(/[\\^$.*+?()[\]{}|/-]/g, '\\$&');
}

/** Matches what a typed text may hold in the place of a piece: its characters can be left out, but not the `required`. */
export function entryPattern(piece: MaskPiece, required: RegExp): string {
  const quoted = /^["[]/.test(piece.source);
  return Array.from(piece.text, (character) => {
    const pattern = escapePattern(character);
    return !quoted && required.test(character) ? pattern : `(?:${pattern})?`;
  }).join('');
}
