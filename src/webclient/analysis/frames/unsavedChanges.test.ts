/*
 * Walks a path of two analyses, Start and Product, and checks after each step whether closing the
 * window would ask. The number of indicators stands for the state of an analysis, so a different
 * count is an unsaved change. Each step follows the order of the real frames: the form is judged
 * while the old page shows, then the next definition is put in and becomes the one to compare
 * with.
 */
import { expect, test } from 'vitest';
import { page } from '../../../page';
import { NFT_Indicator } from '../../table/model/codes';
import { tableOf } from '../../table/model/testTable';
import { AddNav, restorePath } from './path';
import { markSaved, startFrom, takesChanges } from './unsavedChanges';

const form = document.createElement('form');
form.innerHTML = '<input name="sNameNav"><input name="EASOption">';

/** The definition of an analysis with so many indicators. */
function withIndicators(count: number): string {
  const columns = Array.from({ length: count }, (_, at) => ({ nType: NFT_Indicator, nKey: 11 + at }));
  return Object.assign(tableOf(...columns), { aColsIdsOriginal: columns.map((_, at) => at + 1) })._Save();
}

/** The analysis is changed on its page. */
function change(definition: string): void {
  const shown = document.querySelector('iframe')?.contentDocument?.getElementById('EASMDBack') as HTMLInputElement;
  shown.value = definition;
}

function show(name: string, definition: string, hasChanges = false): void {
  // The definition has to be in place first, since `startFrom` remembers what the page shows at
  // that moment.
  change(definition);
  AddNav(name);
  startFrom(hasChanges);
}

function goOn(name: string, definition: string): void {
  (form.elements.namedItem('sNameNav') as HTMLInputElement).value = name;
  // `takesChanges` runs before `show` replaces the definition, so it still compares the page that
  // is being left.
  show(name, definition, takesChanges(form));
}

function goBack(name: string, definition: string): void {
  // Cuts the path before the named stop, which `AddNav` then adds again.
  page.aOrigNavs.length = page.aOrigNavs.indexOf(name);
  goOn(name, definition);
}

/**
 * `dispatchEvent` returns false once a listener has prevented the default, which takes a
 * cancelable event.
 */
const asksBeforeClosing = () => !window.dispatchEvent(new Event('beforeunload', { cancelable: true }));

test('on the way back, an analysis has the unsaved changes that it was left with, and not those made since', () => {
  document.body.innerHTML = '<iframe id="framebody" name="framebody"></iframe>';
  const analysis = document.querySelector('iframe') as HTMLIFrameElement;
  // Without `SaveFav` the frame doesn't count as an analysis, and its definition reads as empty.
  Object.assign(analysis.contentWindow ?? {}, { SaveFav: () => {} });
  if (analysis.contentDocument) analysis.contentDocument.body.innerHTML = '<input id="EASMDBack">';
  show('Start', withIndicators(2));
  expect(asksBeforeClosing()).toBe(false);

  goOn('Product', withIndicators(1));
  change(withIndicators(2));
  expect(asksBeforeClosing()).toBe(true);
  // Product is left with two indicators instead of one, but Start was left unchanged, so nothing
  // is asked.
  goBack('Start', withIndicators(2));
  expect(asksBeforeClosing()).toBe(false);

  change(withIndicators(3));
  goOn('Product', withIndicators(1));
  // Saving clears the changes of Product only; Start, left with three indicators instead of two,
  // keeps its mark for the way back.
  markSaved(withIndicators(1));
  expect(asksBeforeClosing()).toBe(false);
  goBack('Start', withIndicators(3));
  expect(asksBeforeClosing()).toBe(true);

  goOn('Product', withIndicators(1));
  change(withIndicators(2));
  page.aOrigNavs.length = 1;
  // This must run while `SaveFav` is still there, as two indicators can be compared with one only
  // on the page.
  takesChanges(form);
  Reflect.deleteProperty(analysis.contentWindow ?? {}, 'SaveFav'); // the server says something else
  startFrom(false);
  restorePath();
  expect(takesChanges(form), 'the last analysis, which is asked for again').toBe(true);
});
