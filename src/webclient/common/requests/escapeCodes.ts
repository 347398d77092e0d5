/** How texts travel inside positional strings and hidden inputs: no character in them can end a field there. */
const CODES = new Map([
  ['\t', '_XWSS_'],
  [' ', '_XWSP_'],
  ['&', '_XWAM_'],
  ['"', '_XWComDob_'],
  ["'", '_XWComSim_'],
  ['<', '_XWMin_'],
  ['>', '_XWMay_'],
  ['\\', '_XWBS_'],
]);
const CHARACTERS = new Map(Array.from(CODES, ([character, code]) => [code.toLowerCase(), character]));

export function RemoveHtmlNonChar(text: string): string {
  return text.replace(/[\t &"'<>\\]/g, (character) => CODES.get(character) ?? character);
}

/** Decodes the codes in any letter case. */
export function PutHtmlNonChar(text: string): string {
  return text.replace(
    /_XW(?:SS|SP|AM|ComDob|ComSim|Min|May|BS)_/gi,
    (code) => CHARACTERS.get(code.toLowerCase()) ?? code,
  );
}
