/** What the layout asks people itself. */
import { page } from '../../page';
import { ask, type Button } from '../ui/ask';
import { create } from '../ui/create';

export interface Option {
  readonly key: string;
  readonly name: string;
}

/** Nothing is asked where there is nothing to choose from. */
export function chooseOne<Chosen extends Option>(
  label: string,
  options: readonly Chosen[],
  onChosen: (chosen: Chosen) => void,
): void {
  if (options.length === 0) return;
  const list = create('select', '', ...options.map(({ key, name }) => new Option(name, key)));
  const field = create('label', '', create('span', '', label), list);
  askFor(page.ML?.[157] ?? '', [field], () => {
    const chosen = options[list.selectedIndex];
    if (chosen) onChosen(chosen);
  });
}

/** A long text, and what can be put into it. */
export function askForText(
  title: string,
  text: string,
  parts: readonly string[],
  onAnswer: (text: string) => void,
): void {
  const input = create('textarea', '');
  Object.assign(input, { value: text, rows: 12, spellcheck: false, ariaLabel: title });
  input.addEventListener('keydown', (event) => event.key === 'Enter' && event.stopPropagation()); // a new line
  const list = create(
    'select',
    '',
    new Option(`+ ${page.ML?.[604] ?? ''}`, ''),
    ...parts.map((part) => new Option(part)),
  );
  list.addEventListener('change', () => {
    input.setRangeText(list.value, input.selectionStart, input.selectionEnd, 'end');
    list.selectedIndex = 0;
    input.focus();
  });
  const fields = [create('label', '', input), ...(parts.length > 0 ? [create('label', '', list)] : [])];
  askFor(title, fields, () => onAnswer(input.value));
}

export function askToDelete(name: string, run: () => void): void {
  const { 193: title = '', 698: yes = '', 699: no = '' } = page.ML ?? {};
  ask({
    title,
    message: `${title} ${name} ?`,
    buttons: [{ label: no }, { label: yes, warning: true, run: doing(run) }],
  });
}

function askFor(title: string, fields: readonly HTMLElement[], onAnswer: () => void): void {
  const { 69: ok = '', 70: cancel = '' } = page.ML ?? {};
  const buttons: Button[] = [{ label: ok, main: true, run: doing(onAnswer) }, { label: cancel }];
  ask({ title, message: '', fields, buttons });
}

/** The question closes afterwards. */
function doing(run: () => void): () => undefined {
  return () => {
    run();
    return undefined;
  };
}
