/**
 * The server's older dialog pages answer with a single text: the answer, "°", and what they were opened with, joined by
 * "Æ".
 */

import { answer, send } from './drop';
import { isPivotTable } from './rules/adding';
import { see } from './rules/seeAs';

export function SetModalValues(text?: string): void {
  const [chosen, phase, , column = '', type, word = '', title] = readAnswer(text);
  const isKnown = ['Visibility', 'DuplicateAs', 'SeeAs'].includes(word);
  if (chosen && isKnown) answer(Number(phase), see(chosen, column, Number(type), word, title));
}

export function SetBubbleModalValues(text?: string): void {
  const [answer, word = '', column] = readAnswer(text);
  if (answer !== undefined) send(word, `${column}_XWS_${answer}`);
}

/** Two dates. A current period has only one. */
export function SetPeriodModalValues(text?: string): void {
  const [answer, word = '', column = '', choice = ''] = readAnswer(text);
  if (answer === undefined) return;
  const [first = '', second = ''] = answer.split('_Dates_XWSep_');
  const [, period] = choice.split('_');
  const value = ['', period, first, choice.includes('Current') ? first : second].join('_XWSep_');
  const ofTable = isPivotTable() ? 'SetPerActRel' : 'ChangePer';
  send(word === 'DDColPer-1' ? ofTable : word, column + value);
}

function readAnswer(text = ''): (string | undefined)[] {
  if (!text) return [];
  const [answer, context = ''] = text.split('°');
  return [answer, ...context.split('Æ')];
}
