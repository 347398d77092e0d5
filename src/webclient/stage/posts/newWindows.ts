/** Pages that open in a window of their own: the dashboard's form is posted into it. */
import { page } from '../../../page';
import { tell } from '../../common/dialogs/tell';
import { isInApp } from '../../common/pageContext';
import { AddChildURL, fromThisPage } from '../../common/requests/addresses';
import { formWithId, submitForm } from '../../common/requests/forms';
import { postIntoFrame } from '../../common/requests/framePosts';
import '../../common/texts/table';
import { onServer } from '../../common/requests/onServer';
import { uniqueWindowName, windowName } from '../../common/windows/windowName';
import { closeAppEAS, setIFrameAppDash } from '../insideApp/coveringFrame';
import { GetTargetName } from './updateFrame';

const BARE = 'menubar=no,toolbar=no,status=no';

export function StageNW(address: string, scrollbars = 'no'): void {
  postIntoWindow(address, uniqueWindowName(), `${BARE},resizable=yes,scrollbars=${scrollbars}`);
}

export function StageNW_Opt(address: string, resizable: number | boolean = 1): void {
  const features = `${BARE},resizable=${resizable ? 'yes' : 'no'},scrollbars=no`;
  postIntoWindow(address, windowName(), features);
}

export function StageNWParams(address: string, features: string): void {
  postIntoWindow(address, windowName(), features);
}

/** A window that says that something loads, until a form is posted into it. */
export function openEmptyWindow(name: string, features: string): Window | null {
  return window.open(fromThisPage(`${page.jsDir}loading.php?lang=${page.lang}`), name, features);
}

/** The last window that went to another site: its name leads there no more, and the same press again needs no other. */
let elsewhere: { press: string; opened: Window } | undefined;

/** The phone app opens no windows: there the frame for updates covers the dashboard. */
export function postIntoWindow(address: string, name: string, features: string): Window | null {
  const form = formWithId('ScenForm');
  if (isInApp()) {
    const frame = GetTargetName();
    setIFrameAppDash(frame, page.aSettingsIFrmOpen);
    postIntoFrame(form, frame, onServer(address), {
      expects: 'document',
      failed(message) {
        closeAppEAS();
        tell(message);
      },
    });
    return null;
  }
  const isElsewhere = !fromThisPage(address).startsWith(`${location.origin}/`);
  const press = `${name} ${address}`;
  if (isElsewhere && elsewhere?.press === press && !elsewhere.opened.closed) return elsewhere.opened;
  const opened = openEmptyWindow(name, features);
  if (isElsewhere && opened) {
    opened.opener = null; // by which that site could lead this window to another page
    elsewhere = { press, opened };
  }
  submitForm(form, name, AddChildURL(address));
  return opened;
}
