/** What the pages of the wizard answer: fields joined by "&", with lists joined by "|" in them. */

/** The fields of the page that asks for indicators, by their place. */
export const INDICATORS = 5;

export function fieldOf(answer: string, field: string): string {
  const beginning = `${field}=`;
  const found = answer.split('&').find((each) => each.startsWith(beginning));
  return found?.slice(beginning.length) ?? '';
}

export function listOf(answer: string, field: string): string[] {
  return fieldOf(answer, field).split('|').filter(Boolean);
}

/** Of several answers the field at this place, as one list. The name in front of each value is left out. */
export function getValuesModal(answers: readonly string[], place: number, name: string): string {
  return answers.flatMap((answer) => answer.split('&')[place]?.replace(name, '') ?? []).join('|');
}
