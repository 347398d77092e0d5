/** The server's page that shows a list, with what is chosen ticked. It answers with the new choice, as a text. */
import { openWindowDialog } from '../../common/dialogs/opening';
import type { Candidate } from './candidates';

export interface Choosing {
  title: string;
  candidates: readonly Candidate[];
  current: unknown;
  /** What the page finds behind the list, from the ninth place on. */
  more: readonly unknown[];
  query?: string;
}

export function openChooser<Kept>(
  { title, candidates, current, more, query = '' }: Choosing,
  kept: Kept,
  onAnswer: (answer: string, kept: Kept) => void,
  onCancel?: (kept: Kept) => void,
): void {
  const keys = candidates.map(({ key }) => key);
  const labels = candidates.map(({ label }) => label);
  const given = [title, window, keys, labels, current, [], 0, ...more];
  openWindowDialog(`rep_filter_sel_dims.php${query}`, given, kept, 500, 450, onAnswer, onCancel);
}
