/** What every page offers by name to the server's pages and to other frames. */
import { GetElementWithId, GetIFrameSonWithId, GetIFrameWithId } from './elements';
import { PutHtmlNonChar, RemoveHtmlNonChar } from './escape-codes';
import { myLogD } from './log';
import { html_entity_decode, specialcharstohtml, specialhtmltochars } from './markup';
import { array_search, fmod, IIF, iif, isset, str_repeat, strpos, ucFirst } from './server-functions';
import { getBoolStr, getBoolStr2, getRestoreElem, getStrBool } from './stored-values';
import { JOVRELGetSiguiente } from './tokens';
import { myReplace, Trim, TrimLeft, TrimRight } from './trim-and-replace';

export const common = {
  GetElementWithId,
  GetIFrameSonWithId,
  GetIFrameWithId,
  IIF,
  JOVRELGetSiguiente,
  PutHtmlNonChar,
  RemoveHtmlNonChar,
  Trim,
  TrimLeft,
  TrimRight,
  array_search,
  fmod,
  getBoolStr,
  getBoolStr2,
  getRestoreElem,
  getStrBool,
  html_entity_decode,
  iif,
  isset,
  myLogD,
  myReplace,
  specialcharstohtml,
  specialhtmltochars,
  str_repeat,
  strpos,
  ucFirst,
};
