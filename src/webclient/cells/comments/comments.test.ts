import { beforeEach, expect, test } from 'vitest';
import { page } from '../../../page';
import { popUpQuickMenu } from '../../common/menus/quickMenu';
import { cellComments } from './commentMark';
import { hideComment, showCommentAutomatic } from './popUp';

const plain = '<b>1_XWC_Ana_USRK_7: 2024-03-04</b><br><i>Month 2024-03-01</i><br>Up 5 < 6<br>and <b>more</b>';
const styled = '<b>2_XWC_Luis: 2024-04-05</b><br><i>Year 9999-99-99</i><br>Arial_1_0_1_14_#ffff00_#ff0000_XWStyle_Why?';

const holder = () => document.getElementById('inputValueComment') as HTMLElement;
const lines = () => Array.from(document.querySelectorAll('#DivComment > *'), (line) => line.innerHTML);

beforeEach(() => {
  page.bShowHeaderComms = true;
  page.gbQTM_WMode = false;
  document.body.innerHTML = `<div id="CELL1" style="position:relative;width:80px"><span id="CELL1_VId">5</span></div>
    <i id="other"></i><div id="inputValueComment" style="position:absolute;visibility:hidden"></div>`;
});

function show(id: string, comment: string, kind = '', x = 20, y = 30): void {
  document.getElementById(id)?.setAttribute('comment', comment);
  showCommentAutomatic(id, x, y, kind);
}

test('comments say who wrote them, when and about what, in the style of their authors', () => {
  show('CELL1_VId', plain + styled);
  expect(lines()).toEqual([
    '<b>Ana: 04/03/2024</b>',
    '<i>Month 01/03/2024</i>',
    'Up 5 &lt; 6<br>and &lt;b&gt;more&lt;/b&gt;',
    '<b>Luis: 05/04/2024</b>',
    '<i>Year All</i>',
    'Why?',
  ]);
  const text = document.querySelector<HTMLElement>('#DivComment > :last-child');
  expect(text?.style).toMatchObject({ fontWeight: 'bold', fontSize: '14px', color: 'rgb(255, 0, 0)' });
  expect(holder().style).toMatchObject({ left: '25px', top: '35px', visibility: 'visible' });
  hideComment();
  expect([holder().innerHTML, holder().style.visibility]).toEqual(['', 'hidden']);
  popUpQuickMenu(null, () => {}, [1], ['', 'One'], 0, 0);
  show('CELL1_VId', plain);
  expect(holder().innerHTML, 'the menu of the value has the place').toBe('');
  page.jovrelRootMenu?.close();
});

test('names are those of the hosted service; an analysis may leave the headers out; what is no comment shows nothing', () => {
  Object.assign(page, { gbQTM_WMode: true, aUserKeys: [7], aUserDescs: ['', 'Ana María'] });
  show('other', plain);
  expect(lines()[0]).toBe('<b>Ana María: 04/03/2024</b>');
  page.bShowHeaderComms = false;
  show('other', styled);
  expect(lines()).toEqual(['Why?']);
  show('other', `${plain}<b>3_XWC_broken`);
  expect(lines()).toEqual(['Why?']);
});

test('the box stays in the window', () => {
  const { innerWidth, innerHeight } = window;
  show('CELL1_VId', plain, '', innerWidth - 10, innerHeight - 10);
  const { right, bottom } = holder().getBoundingClientRect();
  expect([right <= innerWidth, bottom <= innerHeight]).toEqual([true, true]);
  show('other', 'Region: <Madrid>', 'filter', innerWidth - 10, 0);
  expect(lines()).toEqual(['<b>Filter</b>', 'Region: &lt;Madrid&gt;']);
  expect(holder().getBoundingClientRect().right).toBeLessThanOrEqual(innerWidth);
});

test('a value with comments has a mark that shows them; it goes with the comments', () => {
  const value = document.getElementById('CELL1_VId') as HTMLElement;
  value.setAttribute('onmouseover', "showCommentAutomatic('CELL1_VId', -1, -1, '', event)");
  value.setAttribute('onmouseout', 'hideComment()');
  value.setAttribute('comment', plain);
  value.style.cssText = 'background-image:url(comment.gif);pointer-events:none';
  cellComments('CELL9, CELL1');
  const icon = document.getElementById('CELL1_comments') as HTMLElement;
  expect([icon.style.left, value.style.backgroundImage]).toEqual(['70px', '']);
  icon.dispatchEvent(new MouseEvent('mouseover', { clientX: 7, clientY: 8 }));
  expect([lines()[0], holder().style.left]).toEqual(['<b>Ana: 04/03/2024</b>', '12px']);
  value.removeAttribute('comment');
  cellComments('CELL1');
  expect(icon.style.display).toBe('none');
  value.setAttribute('comment', plain);
  cellComments('CELL1');
  expect(document.querySelectorAll('#CELL1_comments')).toHaveLength(1);
  expect(icon.style.display).toBe('inline');
});
