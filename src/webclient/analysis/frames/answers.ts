/**
 * Every request of the analysis goes through the page of frames, which outlives it. So it is known when no next analysis
 * comes, and people can have the one back that they were looking at.
 */
import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { tell } from '../../common/dialogs/tell';
import { copyOfForm } from '../../common/forms';
import { postIntoFrame } from '../../common/framePosts';
import '../../common/texts/table';
import { frameNamed } from '../../common/hiddenFrames';
import { analysisWith } from './frames';
import { restorePath, type Stop } from './path';

/** Asks the server for the next analysis, with what the form holds now. */
export function postAnalysis(form: HTMLFormElement, address: string): void {
  const asked = copyOfForm(form);
  const offerLast = (message: string) => {
    const last = restorePath();
    offerAgain(message, last, () => postAnalysis(last ? formFor(last, asked) : asked, address));
  };
  postIntoFrame(asked, 'framebody', address, {
    subject: 'analysis',
    sent: () => markBusy(true),
    answered: (frame) => {
      markBusy(false);
      if (!frame)
        analysisWith('requestFailed')?.requestFailed(); // a file to save: the analysis is still there
      else if (isMessage(frame)) offerLast('');
    },
    failed: (message) => {
      markBusy(false);
      const analysis = analysisWith('requestFailed');
      if (!analysis) return offerLast(message);
      restorePath();
      analysis.requestFailed();
      tell(message);
    },
  });
}

/** The server says something instead of showing an analysis or a report: from there nothing leads on. */
function isMessage(frame: HTMLIFrameElement): boolean {
  return frame.contentDocument?.scripts.length === 0;
}

function markBusy(isBusy: boolean): void {
  const frame = frameNamed('framebody');
  if (frame) frame.ariaBusy = isBusy ? 'true' : null;
}

/** Whatever has come instead of the analysis stays to be read. */
function offerAgain(message: string, last: Stop | undefined, post: () => void): void {
  const again = () => {
    post();
    return undefined;
  };
  const buttons = [{ label: page.ML[last ? 51 : 302], run: again }, { label: page.ML[67] }];
  ui.ask({ title: message ? '' : page.ML[49], message, buttons, closable: false });
}

/** The form that has failed knows the person and the cube; the rest is that of the last analysis. */
function formFor({ name, definition, option }: Stop, failed: HTMLFormElement): HTMLFormElement {
  const [word = '', value = '', look = ''] = option.split('_XWOption_');
  const form = copyOfForm(failed);
  const fields = { EASMD: definition, EASOption: word, EASNewValue: value, EASColors: look, sNameNav: name };
  for (const [field, content] of Object.entries(fields)) {
    const known = form.elements.namedItem(field);
    const input = known instanceof HTMLInputElement ? known : document.createElement('input');
    input.name = field;
    input.value = content;
    if (!known) form.append(input);
  }
  return form;
}
