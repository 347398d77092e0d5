/** Names may hold dates: "Sales since @DATE_BEGIN(MMM YYYY)". */
import { GetFormatDate } from '../../../common/masks/periodDates';

const TOKEN = /@(?:(FECHA_INI|DATE_BEGIN)|FECHA_FIN|DATE_END)(?:\s*\((?:([^)]*)\))?)?/gi;

/** Writes the dates in the place of their tokens, by the mask in brackets behind a token. */
export function writeDates(name: string, begin: string, end: string): string {
  return name.replace(TOKEN, (_token, isBegin?: string, mask = 'YYYY-MM-DD') =>
    GetFormatDate(isBegin ? begin : end, mask),
  );
}
