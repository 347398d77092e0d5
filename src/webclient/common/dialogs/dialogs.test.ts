import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { closeDialog, getDialogArgument, setDialogReturnValue } from './answering';
import { openWindowDialog } from './opening';

const onAnswer = vi.fn();
const onCancel = vi.fn();
let dialogWindow: { closed: boolean; focus(): void };
const open = vi.spyOn(window, 'open');
const alerted = vi.spyOn(window, 'alert');

/** Opens a dialog; this page then plays the dialog's part too, in the window of that name. */
function openDialog(url = 'comment.php', args: unknown[] = []): void {
  openWindowDialog(url, args, ['TD1'], 400, 200, onAnswer, onCancel);
  window.name = String(open.mock.lastCall?.[1]);
}

function end(): void {
  vi.advanceTimersByTime(500);
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_123_456 });
  vi.clearAllMocks();
  localStorage.clear();
  page.openDialogs = {};
  dialogWindow = { closed: false, focus: vi.fn() };
  open.mockImplementation(() => dialogWindow as unknown as Window);
  alerted.mockImplementation(() => {});
});
afterEach(() => vi.useRealTimers());

test('an answer reaches the callback as the text or list that it was', () => {
  const answers: [given: unknown, received: unknown][] = [
    ['', ''],
    [5, '5'],
    [
      ['a', ['b', 'c'], 'd'],
      ['a', ['b', 'c'], 'd'],
    ],
    [['x'], 'x'],
  ];
  for (const [given, received] of answers) {
    openDialog();
    setDialogReturnValue(given);
    closeDialog();
    end();
    expect(onAnswer).toHaveBeenLastCalledWith(received, ['TD1']);
    page.openDialogs = {};
  }
  expect(onAnswer).toHaveBeenCalledTimes(answers.length);
  expect(onCancel).not.toHaveBeenCalled();
  expect(localStorage).toHaveLength(0);
});

test('a dialog that ends without an answer is cancelled', () => {
  openDialog();
  expect(window.name).toBe('00123456'); // from the clock; also the name of its mailbox
  end();
  expect(onCancel).not.toHaveBeenCalled();
  dialogWindow.closed = true;
  end();
  expect(onCancel).toHaveBeenCalledExactlyOnceWith(['TD1']);
  expect(onAnswer).not.toHaveBeenCalled();
  expect(localStorage).toHaveLength(0);
});

test('a dialog that says that it closes is answered without waiting for the next look', () => {
  openDialog();
  setDialogReturnValue('7');
  closeDialog();
  window.dispatchEvent(new StorageEvent('storage')); // as the browser tells all other windows
  expect(onAnswer).toHaveBeenCalledExactlyOnceWith('7', ['TD1']);
});

test('the next question is asked while the window of the last one still closes', () => {
  const askAgain = vi.fn(() => openDialog('ask.php'));
  openWindowDialog('ask.php', [], null, 400, 200, askAgain);
  window.name = String(open.mock.lastCall?.[1]);
  setDialogReturnValue('7');
  closeDialog();
  end();
  expect(open).toHaveBeenCalledTimes(2);
  closeDialog();
  end();
});

test('a dialog whose window the browser blocks opens inside the page; closed there, it is cancelled', () => {
  open.mockReturnValueOnce(null);
  openDialog();
  expect(document.querySelector('iframe')?.contentWindow?.name).toBe(window.name);
  document.querySelector<HTMLElement>('.ui-close')?.click();
  end();
  expect(onCancel).toHaveBeenCalledExactlyOnceWith(['TD1']);
  expect(localStorage).toHaveLength(0);

  openDialog();
  setDialogReturnValue('yes');
  closeDialog();
  end();
  expect(onAnswer).toHaveBeenCalledExactlyOnceWith('yes', ['TD1']);
  expect(alerted).not.toHaveBeenCalled();
});

test('one dialog at a time is awaited; one that nobody awaits comes to the front when asked for again', () => {
  openWindowDialog('print.php', [], null, 400, 200);
  openWindowDialog('print.php', [], null, 400, 200);
  expect(dialogWindow.focus).toHaveBeenCalledOnce();
  expect(open).toHaveBeenCalledOnce();

  vi.advanceTimersByTime(1);
  openDialog('first.php');
  openDialog('second.php');
  expect(alerted).toHaveBeenCalledExactlyOnceWith(page.ML[970]);
  expect(onCancel).toHaveBeenCalledOnce(); // nobody will answer the second
  expect(open).toHaveBeenCalledTimes(2);
  dialogWindow.closed = true;
  openDialog('second.php');
  expect([open, alerted, onCancel].map(({ mock }) => mock.calls.length)).toEqual([3, 1, 2]);
  end();
  expect(onCancel).toHaveBeenCalledTimes(3);
  expect(localStorage).toHaveLength(0);
});

test('a page that goes closes the dialog that would answer it, and leaves what only shows something', () => {
  const printed = { close: vi.fn() };
  const asked = { close: vi.fn() };
  open.mockReturnValueOnce(printed as never).mockReturnValueOnce(asked as never);
  openWindowDialog('print.php', [], null, 400, 200);
  vi.advanceTimersByTime(1);
  openDialog();
  window.dispatchEvent(new PageTransitionEvent('pagehide'));
  expect([printed, asked].map(({ close }) => close.mock.calls.length)).toEqual([0, 1]);
  expect(Object.keys(localStorage).filter((entry) => entry.startsWith(window.name))).toEqual([]);
  Object.assign(asked, { closed: true });
  end();
});

test('a dialog that lost its opener reads its arguments as texts', () => {
  openDialog('comment.php', ['Title', 3, true, window, ['a', 'b']]);
  expect(getDialogArgument()).toEqual(['Title', '3', 'true', '', ['a', 'b']]);
  dialogWindow.closed = true;
  end();
});

test('in a window of the designer a dialog answers the page around it at once', () => {
  const progressOff = vi.fn();
  const designerWindow = { close: vi.fn(), _dlgCallbackCancel: vi.fn() };
  const { close, _dlgCallbackCancel } = designerWindow;
  const main = {
    openWindowDialog,
    objWDDialog: designerWindow,
    objMainLayout: { cells: () => ({ progressOff }) },
    _dlgInput: ['Title', window],
    _dlgCallback: onAnswer,
    _dlgContinue: ['TD1'],
  };
  vi.stubGlobal('parent', main);
  window.name = 'designer-window';
  page.newwd = true;

  expect(getDialogArgument()).toBe(main._dlgInput);
  setDialogReturnValue(['a', 'b']);
  expect(onAnswer).toHaveBeenCalledExactlyOnceWith('a_|XWSMD:0|_b', ['TD1']);
  closeDialog(null, true);
  for (const called of [_dlgCallbackCancel, progressOff, close]) expect(called).toHaveBeenCalledOnce();
  expect(main).toMatchObject({ _dlgInput: null, _dlgCallback: null, _dlgContinue: null });
  expect(localStorage).toHaveLength(0); // it has no mailbox, and nobody would empty one

  page.newwd = false;
  vi.unstubAllGlobals();
});

test('what a window inside the page answers reaches nobody else who waits or has waited', () => {
  openDialog();
  vi.stubGlobal('parent', window);
  const [taken, before] = [vi.fn(), vi.fn()];
  Object.assign(page, { objWDDialog: { close() {} }, _dlgCallback: taken });
  window.name = 'designer-window';
  setDialogReturnValue('New dashboard');
  closeDialog();
  dialogWindow.closed = true;
  end();
  expect([taken, onAnswer, onCancel].map(({ mock }) => mock.calls.length)).toEqual([1, 0, 1]);

  page._dlgCallback = before; // its window was closed without an answer
  open.mockReturnValueOnce(null);
  openDialog('second.php');
  setDialogReturnValue('yes');
  closeDialog();
  end();
  expect(onAnswer).toHaveBeenCalledExactlyOnceWith('yes', ['TD1']);
  expect(before).not.toHaveBeenCalled();
  vi.unstubAllGlobals();
});

test("the server's pages may leave out the arguments, and write sizes as texts", () => {
  open.mockReturnValueOnce(null);
  openWindowDialog('comment.php', null as never, [], '300' as never, '200' as never, onAnswer);
  expect(page._dlgInput).toEqual([]);
  expect(document.querySelector('iframe')?.getBoundingClientRect().height).toBeLessThan(300);
  document.querySelector<HTMLElement>('.ui-close')?.click();
  end();
});

test.each([
  ['full', { bSaveInLocal: true }],
  ['refused', { bSaveInLocal: false }],
])('a dialog opens, answers and closes though the storage is %s', (_, values) => {
  const setItem = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  const close = vi.spyOn(window, 'close').mockImplementation(() => {
    dialogWindow.closed = true;
  });
  Object.assign(page, values);
  openDialog('comment.php', ['Title']);
  vi.stubGlobal('opener', window);
  expect(getDialogArgument()).toEqual(['Title']);
  setDialogReturnValue(['a', 'b']);
  closeDialog();
  end();
  expect(onAnswer).toHaveBeenCalledExactlyOnceWith(['a', 'b'], ['TD1']);

  dialogWindow.closed = false;
  openDialog('comment.php');
  closeDialog();
  end();
  expect(onCancel).toHaveBeenCalledOnce(); // the answer before was to another question
  page.bSaveInLocal = true;
  vi.unstubAllGlobals();
  setItem.mockRestore();
  close.mockRestore();
});

test('a filter dialog is filled by a posted form and answers the page, not the caller', () => {
  const form = document.createElement('form');
  form.name = 'filterform';
  form.submit = vi.fn();
  document.body.append(form);
  const onFilter = vi.fn();
  Object.assign(window, { dlgCallBackFilter: onFilter });

  openWindowDialog('filter.php', [], ['TD1'], 400, 200, onAnswer, null, '../../');
  window.name = String(open.mock.lastCall?.[1]);
  expect(open.mock.lastCall?.[0]).toBe(new URL('../../loading.php?lang=BE', document.baseURI).href);
  expect(form.target).toBe(window.name);
  expect(form.submit).toHaveBeenCalledOnce();
  setDialogReturnValue('levels|filter');
  closeDialog();
  end();
  expect(onFilter).toHaveBeenCalledExactlyOnceWith('levels|filter', ['TD1']);
  expect(onAnswer).not.toHaveBeenCalled();
  form.remove();
});
