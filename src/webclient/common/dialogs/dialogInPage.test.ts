import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { showWindowDialog } from './dialogInPage';

test('the page inside leaves its answer on the window; another one takes its place', () => {
  document.body.innerHTML = '<input id="ckid" value="9">';
  const onClose = vi.fn();
  showWindowDialog(
    1,
    'addFavImage.php',
    'favid=ESC_12',
    null,
    ['Sales', 1],
    'Picture',
    onClose,
    null,
    undefined,
    null,
    400,
  );
  const frame = document.querySelector<HTMLIFrameElement>('.ui-window iframe');
  expect(frame?.getAttribute('src')).toBe('addFavImage.php?kindRequest=1&ckid=9&favid=ESC_12');
  if (page.objMailDialog) page.objMailDialog.aReturnParams = ['ESC_12', '', 'images/a.png'];
  showWindowDialog(3, 'filterwiz.php');
  expect(onClose).toHaveBeenCalledExactlyOnceWith(['ESC_12', '', 'images/a.png'], ['Sales', 1]);
  expect(document.querySelectorAll('.ui-window')).toHaveLength(1);
  page.objMailDialog?.close?.();
  showWindowDialog(0, 'filterwiz.php');
  expect(document.querySelectorAll('.ui-window')).toHaveLength(0);
});
