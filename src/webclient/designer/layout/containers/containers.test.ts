import { expect, test } from 'vitest';
import { page } from '../../../../page';
import { type End, enqueue } from '../../channel/queue';
import { boxOf, layOut, select } from '../testLayout';
import { isInGroup } from './grouped';
import { updateGroupComponents } from './members';
import { sendBackElement } from './order';
import { createCejillaIzquierda } from './tabOutline';
import { setCompInWorkArea } from './workArea';

const at = (id: string) => document.getElementById(id) as HTMLElement;
const somewhere = [0, 0, 100, 50] as const;
const inGroup = (sGroup: string) => Object.assign([], { objectdata: { sGroup } });

test('groups, slide shows and what belongs to them are known as grouped', () => {
  const INFO = {
    '155_3': inGroup('g'),
    '82_4': inGroup('334_1_GPOSEP_2'),
    '115_1': inGroup(''),
    '115_2': inGroup(''),
    '140_3': inGroup('g'),
  };
  const ids = ['334_1', '335_1', '155_3', '170_3', 'CHART104', '115_1', '115_2', '10_1', 'HFD_3'];
  layOut(Object.fromEntries(ids.map((id) => [id, somewhere])), { INFO });
  at('115_2').dataset.slide = '335_1';
  expect(ids.filter((id) => isInGroup(at(id)))).toEqual(['334_1', '335_1', '155_3', 'CHART104', '115_2', 'HFD_3']);
});

test('a component leaves its slide show for the dashboard', async () => {
  layOut({ '335_1': somewhere, PGB1: [10, 20, 100, 50] }, { INFO: { '100_1': [] } });
  at('335_1').dataset.groupcomponents = '20_1,PGB1,110_3';
  Object.assign(at('PGB1').dataset, { slide: '335_1', activeslide: 'b' });
  at('PGB1').style.visibility = 'hidden';
  updateGroupComponents('335_1', '100_1');
  updateGroupComponents('335_1', '115_9');
  setCompInWorkArea(300, 400, 200, 60, '100_1');
  await Promise.all(
    at('PGB1')
      .getAnimations()
      .map(({ finished }) => finished),
  );
  expect(at('335_1').dataset.groupcomponents).toBe('20_1,110_3');
  const { offsetLeft, offsetTop, offsetWidth, offsetHeight, dataset, style } = at('PGB1');
  expect([offsetLeft, offsetTop, offsetWidth, offsetHeight]).toEqual([300, 20, 200, 50]);
  expect([{ ...dataset }, style.visibility]).toEqual([{}, '']);
});

test('a component that people have moved on before the answer comes only leaves its slide show', () => {
  const { INFO } = layOut({ PGB1: [290, 20, 100, 50] }, { INFO: { '100_1': [] } });
  at('PGB1').dataset.slide = '335_1';
  const ends: End[] = [];
  for (const left of [300, 290])
    enqueue({ command: ['100_1', 'Move', `${left},20,100,50`, 0], isInBackground: true, run: (end) => ends.push(end) });
  setCompInWorkArea(300, 20, 100, 50, 'PGB1');
  expect([boxOf('PGB1'), { ...at('PGB1').dataset }, INFO['100_1']]).toEqual([[290, 20, 100, 50], {}, []]);
  for (const end of ends) end(); // the second is sent with the end of the first
});

test('a panel that is sent to the back lies behind all but slide shows, and nothing is selected', () => {
  const levels = { '331_1': 5, '20_1': 3, '115_1': 1, '115_2': 7, '335_1': 4, '155_1': 0 };
  layOut(Object.fromEntries(Object.keys(levels).map((id) => [id, somewhere])));
  for (const [id, level] of Object.entries(levels)) at(id).style.zIndex = level ? String(level) : '';
  select('331_1');
  sendBackElement('331_1');
  const after = Object.keys(levels).map((id) => Number(at(id).style.zIndex));
  expect([after, page.oMovingObject]).toEqual([[1, 1, 2, 7, 0, 2], null]);
});

test('a group goes to the back with its members', () => {
  layOut({ '334_1': somewhere, '115_1': somewhere, '115_2': somewhere });
  at('334_1').dataset.groupcomponents = '115_1';
  sendBackElement('334_1');
  expect(['334_1', '115_1', '115_2'].map((id) => at(id).style.zIndex)).toEqual(['1', '1', '2']);
});

test('while a tab on the left edge is selected, the outline shows where its panel opens', () => {
  const tab = [39, '300*50', '', 'arial_8_0_0_0_#ff0000'];
  const { stage } = layOut({ '110_1': somewhere }, { INFO: { Stage: ['1200x1000'], '110_1': tab } });
  const frame = select('110_1');
  const { offsetLeft, offsetTop, offsetWidth, offsetHeight, style } = page.oDivCI as HTMLElement;
  expect([offsetLeft, offsetTop, offsetWidth, offsetHeight]).toEqual([0, 50, 300, 950]);
  expect(style.borderTopColor).toBe('rgb(255, 0, 0)');
  createCejillaIzquierda(10, 100, 'blue');
  expect(stage.childElementCount).toBe(3); // the tab, its frame and one outline
  frame.releaseMovingObject();
  expect(page.oDivCI).toBeNull();
});
