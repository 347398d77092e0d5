/**
 * Every request of the analysis goes through the page of frames, which outlives it. So it is known when no next analysis
 * comes, and people can have the one back that they were looking at.
 */

import { page } from '../../../page';
import { ui } from '../../../surroundings/ui/ui';
import { tell } from '../../common/dialogs/tell';
import { copyOfForm } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import { isSet } from '../../common/values/flags';
import '../../common/texts/table';
import { frameNamed, onAnswer } from '../../common/requests/hiddenFrames';
import { hasStageForm } from '../../common/requests/kindOfAnswer';
import { latestSaving } from './besideAnalysis';
import { analysisWith } from './frames';
import { lastStop, restorePath, type Stop } from './path';
import { startFrom, takesChanges } from './unsavedChanges';
import './sharedValues';

/** Asks for the report again that showed last, with what people had changed, but not for what was asked of it. */
let lastReport: HTMLFormElement | undefined;
/** Offers the last analysis or report, until one shows again. */
let offer = new AbortController();

/** Asks the server for the next analysis, with what the form holds now. */
export function postAnalysis(form: HTMLFormElement, address: string): void {
  const asked = copyOfForm(form);
  const report = shownReport();
  if (report) lastReport = withFields(asked, report);
  const hadChanges = takesChanges(asked);
  const earlierSaving = latestSaving();
  const offerLast = (message: string) => {
    const last = lastStop();
    const again = last ? formFor(last, asked) : lastReport;
    const post = () => {
      restorePath();
      postAnalysis(again ?? asked, address);
    };
    offerAgain(message, Boolean(again), post, () => startFrom(hadChanges));
  };
  postIntoFrame(asked, 'framebody', address, {
    subject: 'analysis',
    expects: 'document',
    ...(isSet(page.bAsReport) && { startedBy: 'Start' }),
    sent: () => markBusy(true),
    answered: (frame) => {
      markBusy(false);
      if (!frame) {
        analysisWith('requestFailed')?.requestFailed(); // a file to save: the analysis is still there
        return;
      }
      startFrom(hadChanges);
      const saving = latestSaving();
      if (saving && saving !== earlierSaving) renameNext(asked, saving.name);
      if (!isMessage(frame)) return;
      offerLast('');
      frame.contentDocument?.documentElement.style.setProperty('padding-bottom', '14rem'); // its end scrolls clear of that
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

/** The analysis was saved meanwhile: the server knew only its earlier name. Another saved one keeps its own. */
function renameNext(asked: HTMLFormElement, name: string): void {
  const next = analysisWith('getEASName');
  const earlierName = new FormData(asked).get('sNameFav') ?? '';
  if (next?.getEASName() === earlierName) next.setEASName(name);
}

/** The server shows something else than an analysis, a report or a file, whatever scripts that has. */
function isMessage(frame: HTMLIFrameElement): boolean {
  return Boolean(frame.contentDocument?.contentType.startsWith('text/')) && !hasAnalysis(frame);
}

function hasAnalysis({ contentDocument }: HTMLIFrameElement): boolean {
  return contentDocument !== null && hasStageForm(contentDocument);
}

/** The definition of a report has gone along: what people would still change on its page would be lost. */
function markBusy(isBusy: boolean): void {
  const frame = frameNamed('framebody');
  if (!frame) return;
  const report = isBusy ? shownReport() : undefined;
  frame.ariaBusy = isBusy ? 'true' : null;
  frame.classList.toggle('shownReport', Boolean(report));
  frame.inert = report?.editMode === '1';
}

/**
 * Whatever has come instead of the analysis stays to be read. It may ask people to wait, and lead on to the analysis by
 * itself: then there is nothing to have again.
 */
function offerAgain(message: string, isEarlier: boolean, post: () => void, arrived: () => void): void {
  offer.abort();
  offer = new AbortController();
  const { signal } = offer;
  const frame = frameNamed('framebody');
  const check = () => {
    if (!frame || !hasAnalysis(frame)) return;
    offer.abort();
    arrived();
  };
  if (frame) onAnswer(frame, check, signal);
  const again = () => {
    offer.abort();
    post();
  };
  const { ML } = page;
  const title = ML[isSet(page.bAsReport) ? 575 : 49];
  const words = [isEarlier ? ML.stillHere : '', message].filter(Boolean).join('\n');
  ui.ask({
    title,
    message: words,
    buttons: [{ label: ML[isEarlier ? 51 : 302], run: again }],
    stays: true,
    until: signal,
  });
}

/** What the form of a report asks for when nothing is to change. */
function shownReport(): Readonly<Record<string, string>> | undefined {
  const report = isSet(page.bAsReport) ? analysisWith('EASParams') : undefined;
  return report && { EASOption: '', EASNewValue: '', editMode: Number(report.bEditionMode) === 1 ? '1' : '0' };
}

/** The form that has failed knows the person and the cube; the rest is that of the last analysis. */
function formFor({ name, definition, option }: Stop, failed: HTMLFormElement): HTMLFormElement {
  const [word = '', value = '', look = ''] = option.split('_XWOption_');
  const fields = { EASMD: definition, EASOption: word, EASNewValue: value, EASColors: look, sNameNav: name };
  return withFields(failed, fields);
}

function withFields(posted: HTMLFormElement, fields: Readonly<Record<string, string>>): HTMLFormElement {
  const form = copyOfForm(posted);
  for (const [field, content] of Object.entries(fields)) {
    const known = form.elements.namedItem(field);
    const input = known instanceof HTMLInputElement ? known : document.createElement('input');
    input.name = field;
    input.value = content;
    if (!known) form.append(input);
  }
  return form;
}
