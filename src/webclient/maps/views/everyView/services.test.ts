/*
 * Checks the helpers that views share in a live document, from colours and texts to the tooltip
 * and the way of a click to its map. The tests work on the one global `page`, so what a test sets
 * there reaches the next unless `beforeEach` sets it back. Where elements matter, a test makes a
 * drawing and sends events to what stands on it.
 */
import { select } from 'd3-selection';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../../page';
import { clsMapRegion } from '../../model/map';
import { showClearFilter } from './clearFilter';
import { call_ExecuteClickOnGoogleMap } from './clicks';
import { averageRGB, getCircleColor, gradiantBetweenTwoColors, hex2RGB } from './colours';
import { newDrawing } from './drawing';
import { decodeEntities, escapeHtml, ownName, unescapeHtml } from './texts';
import { showTitles } from './tooltip';

beforeEach(() => {
  document.body.innerHTML = '<div id="MAP4_paint"></div><div id="MAP5_paint"></div>';
  // The tooltip is made once, when its module loads. Replacing the contents of the body takes it
  // out of the document, so it has to be put back.
  document.body.append(page.bubbleTooltip);
  Object.assign(page, { jsDir: '', bWD_Mode: 0, sWhatOpt: 'stage' });
});
afterEach(() => {
  page.sWhatOpt = '';
});

test('colours are mixed and written as views want them', () => {
  // 150 percent counts as 100. Half of 255 is 127.5, which mixing rounds up to 128, 80 in
  // hexadecimal, while `averageRGB` below goes down to 127, 7f.
  const mixed = [0, 50, 100, 150].map((percentage) => gradiantBetweenTwoColors('#000000', '#ffffff', percentage));
  expect(mixed).toEqual(['#000000', '#808080', '#ffffff', '#ffffff']);
  const written = ['#1f77b4', '1f77b4', 'rgb(31, 119, 180)'].map(hex2RGB);
  expect(written).toEqual(Array(3).fill('rgb(31,119,180)'));
  expect(averageRGB('ff0000', '0000ff')).toBe('7f007f');
});

test('each view has gradients of its own', () => {
  const fill = (id: string) => {
    const definitions = select(newDrawing(id, 10, 10))
      .append('defs')
      .node() as SVGDefsElement;
    return getCircleColor({ i: 2, color: '#1f77b4' }, id, definitions);
  };
  // Ids count for the whole document: without that of the container in them, both views would
  // refer to the same gradient.
  expect([fill('MAP4_paint'), fill('MAP5_paint')]).toEqual(['url(#MAP4_paint_grad2)', 'url(#MAP5_paint_grad2)']);
  expect(document.querySelectorAll('radialGradient')).toHaveLength(2);
});

test('texts come through escaping and back, and tags in them stay texts', () => {
  expect(escapeHtml('Tea & <b>')).toBe('Tea &amp; &lt;b&gt;');
  expect(decodeEntities('&lt;b&gt;')).toBe('<b>');
  expect(unescapeHtml('Tea &amp; <i>milk</i>')).toBe('Tea & milk');
  // Of the path only what follows the last separator stays. The break is turned into a new line
  // before references are decoded, and the other tag stays text.
  expect(ownName({ desc: 'Hotels_DSep_Clients <VIP><br>&amp; friends' })).toBe('Clients <VIP>\n& friends');
});

test('a tooltip shows bold texts and lines, and any other markup as text; designers see none', () => {
  // Bold and break tags become elements. The other two "<" are escaped before the title goes into
  // `innerHTML`, so no image is made.
  const title = '<b>Tea<br>< 4 g <img src=x onerror="failed()"></b>';
  const item = select(newDrawing('MAP4_paint', 10, 10))
    .append('g')
    .datum({ title });
  showTitles(item).dispatch('mouseover');
  expect(page.bubbleTooltip.textContent).toBe('Tea< 4 g <img src=x onerror="failed()">');
  expect([...page.bubbleTooltip.querySelectorAll('*')].map(({ tagName }) => tagName)).toEqual(['B', 'BR']);
  expect(page.bubbleTooltip.style.visibility).toBe('visible');
  item.dispatch('contextmenu');
  expect(page.bubbleTooltip.style.visibility, 'a menu opens there').toBe('hidden');
  // The menu has hidden the tooltip already, so what follows shows that `mouseover` leaves it
  // hidden in the designer.
  page.bWD_Mode = 1;
  item.dispatch('mouseover');
  expect(page.bubbleTooltip.style.visibility).toBe('hidden');
});

test('one icon takes the choice back', () => {
  const map = Object.assign(new clsMapRegion(), { RemoveFilterOnMap: vi.fn() });
  page.oXylarMaps = { MAP4: map };
  const drawing = newDrawing('MAP4_paint', 100, 100);
  showClearFilter(drawing, '');
  expect(drawing.querySelector('image')).toBeNull();
  // A second icon, or a second listener on the same one, would call the map twice.
  for (let drawn = 0; drawn < 2; drawn++) showClearFilter(drawing, "oXylarMaps['MAP4'].RemoveFilterOnMap()");
  for (const icon of drawing.querySelectorAll('image')) icon.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  expect(map.RemoveFilterOnMap).toHaveBeenCalledOnce();
});

test('clicks reach the map by either of its names, but not in the designer', () => {
  const map = Object.assign(new clsMapRegion(), { ExecuteClickOnGoogleMap: vi.fn() });
  page.oXylarMaps = { MAP4: map };
  for (const id of ['MapReg4', 'graphCont_MAP4']) call_ExecuteClickOnGoogleMap(id, { sDimKey: '7', desc: 'Tea' });
  page.sWhatOpt = 'webdesigner';
  call_ExecuteClickOnGoogleMap('MAP4', { sDimKey: '7', desc: 'Tea' });
  expect(map.ExecuteClickOnGoogleMap.mock.calls).toEqual([['7', 'Tea']]);
});
