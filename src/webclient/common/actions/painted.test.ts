/*
 * Paints elements whose action texts stand in data attributes, sends them events and checks what
 * the actions received. The test actions join the table once, when the module loads, as adding a
 * name twice throws. Importing painted also puts the listeners on this document, so markup that a
 * test sets later needs none of its own.
 */
import { afterEach, expect, test } from 'vitest';
import { addActions } from './allowedCalls';
import { quoted } from './callText';
import { writeDrillText } from './drillText';
import { actionAttributes, runPaintedActionsIn } from './painted';

/**
 * Joins what could end a quoted argument or an attribute too early, and an entity that must stay
 * as it is: &amp; may not arrive as a bare ampersand.
 */
const HOSTILE = `L'Oréal \\ "A&amp;B" <img src=x onerror="done('script')">`;
const done: unknown[][] = [];
addActions({
  testCell: (event: Event, ...rest: unknown[]) => done.push([event.type, ...rest]),
  testRow: (row: Element, text: string) => done.push([row.tagName, text]),
  testStop: (event: Event) => event.stopPropagation(),
});

afterEach(() => {
  done.length = 0;
  document.body.replaceChildren();
});

test('a painted action gets what its text says, whatever the data holds', () => {
  document.body.innerHTML = `<p${actionAttributes(`testCell(event, ${quoted(HOSTILE)}, -3, [[1,2],[]], true)`)}>Tea</p>`;
  document.querySelector('p')?.click();
  expect(done).toEqual([['click', HOSTILE, -3, [[1, 2], []], true]]);
});

test('a drill text keeps its filter value on the element and joins texts of the page', () => {
  const drill = writeDrillText({
    id: 'cell',
    syncf: HOSTILE,
    onclick: `testCell(event,this.getAttribute('syncf'),'a' + getElementById('filter').innerHTML + 'b')`,
  });
  document.body.innerHTML = `<b id="filter">1 &gt; 0</b><p${actionAttributes(drill)}>Tea</p>`;
  document.getElementById('cell')?.click();
  // The joined part is the element's markup, not its text, so the entity stays: 'a', then 1 &gt;
  // 0, then 'b'.
  expect(done).toEqual([['click', HOSTILE, 'a1 &gt; 0b']]);
});

test('actions run from the inside out until one stops the event', () => {
  document.body.innerHTML = `
    <div${actionAttributes(`testRow(this,'outer')`)}${actionAttributes(`testRow(this,'over')`, 'mouseover')}>
      <p${actionAttributes(`testRow(this,'inner')`)}><b>Tea</b></p><i${actionAttributes('testStop(event)')}>Coffee</i>
    </div>`;
  document.querySelector('b')?.click();
  document.querySelector('i')?.click();
  document.querySelector('i')?.dispatchEvent(new MouseEvent('mouseover', { bubbles: true }));
  // The click on b passes p before div. The one on i ends at testStop, so 'outer' appears only
  // once; the mouseover reads an attribute of its own, which i lacks, and reaches the div.
  expect(done).toEqual([
    ['P', 'inner'],
    ['DIV', 'outer'],
    ['DIV', 'over'],
  ]);
});

test('nothing but the calls of the table runs', () => {
  // The page does have alert, but window is asked only for the names of drill calls.
  const attempts = ['alert(1)', 'testRow(this, document.cookie)', 'testRow(this, alert(1))', 'testRow.call(this)'];
  document.body.innerHTML = attempts.map((text) => `<p${actionAttributes(text)}>Tea</p>`).join('');
  for (const element of document.querySelectorAll('p')) element.click();
  expect(done).toEqual([]);
});

// runCalls notes the missing name, goes on with the next call and throws only after the last;
// runAction then logs that error.
test('a call that this page lacks keeps nothing behind it from running', () => {
  document.body.innerHTML = `<p${actionAttributes(`notHere(1);testRow(this,'next')`)}>Tea</p>`;
  document.querySelector('p')?.click();
  expect(done).toEqual([['P', 'next']]);
});

test('elements painted into a frame without scripts act on this page', () => {
  const frame = document.createElement('iframe');
  document.body.append(frame);
  const inner = frame.contentDocument as Document;
  // The listeners sit on the frame's document, not on its elements, so they can be added before
  // the body is filled.
  runPaintedActionsIn(inner);
  inner.body.innerHTML = `<p${actionAttributes(`testRow(this,'framed')`)}>Tea</p>`;
  inner.querySelector('p')?.click();
  expect(done).toEqual([['P', 'framed']]);
});
