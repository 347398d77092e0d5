import { expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { watchDialogs } from '../../common/dialogs/testDialogs';
import { watchCommands } from '../channel/testCommands';
import { setMenuStg } from '../menuChoices/stageMenu';
import { DefaultSourceForComponent, GaugeProperties, LineProperties } from './propertyDialogs';
import { closeWDDialog, OpendhtmlDialog } from './wizardWindow';

test('one page at a time asks, and is told the session', () => {
  document.body.innerHTML = '<input id="ckid" value="7f"><div id="winVPAdd"></div>';
  page.aCompsInfo.INFO.Stage = ['800x600'];
  const stage = document.getElementById('winVPAdd') as HTMLElement;
  OpendhtmlDialog('addcellwiz.php', 300, 600, 'Add');
  expect([stage.style.minHeight, stage.style.height]).toEqual(['600px', '']);
  OpendhtmlDialog('addtdwiz.php?bVCM=1', 300, 650, 'Add');
  expect([stage.style.height, stage.style.zIndex]).toEqual(['650px', '100000']);
  const frames = () => [...document.querySelectorAll('iframe')].map((frame) => frame.getAttribute('src'));
  expect(frames()).toEqual(['addtdwiz.php?bVCM=1&ckid=7f']);
  closeWDDialog();
  expect([frames(), stage.style.zIndex]).toEqual([[], '']);
});

test('a page that stays white says what an error page says', async () => {
  document.body.innerHTML = '<div id="winVPAdd"></div>';
  OpendhtmlDialog('about:blank', 300, 600, 'Add');
  Object.assign(document.querySelector('iframe') ?? {}, { srcdoc: '<script>var half' });
  await expect.poll(() => document.body.textContent, { timeout: 5000 }).toContain(`Add: ${page.ML[785]}`);
  closeWDDialog();
});

test("a line's definition is laid out for the dialog, and its index follows the answer", () => {
  const next = vi.fn();
  const dialogs = watchDialogs();
  GaugeProperties('', [next]);
  page.aCompsInfo.INFO['176_3'] = '20_30_500_10_255_0_line_1_0_3' as never;
  LineProperties(DefaultSourceForComponent('176_3'), [next]);
  const [line] = dialogs;
  expect(line?.address).toBe('element_prop.php?elemStyle=line@1_0_0_0_11_FFFFFF_FFFFFF');
  expect(line?.given[2]).toBe(',,,_#XWProps#_20,30,500,10,#ff0000,#000000,,,,,line@1,,1,1,000000,0,1,1,0');
  line?.answer('thick');
  expect(next).toHaveBeenCalledExactlyOnceWith('thick|3', [next]);
  expect(dialogs).toHaveLength(1);
});

test('what is chosen for the dashboard itself becomes a command', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const commands = watchCommands();
  page.aCompsInfo.INFO.Stage = ['800x600', 0, '-1'];
  for (const key of ['Res,1280x1024', 'IMAGE_POS', 'IMAGE_DEL', 'Offline', 'BCKGCOLOR']) setMenuStg(key);
  expect(commands()).toEqual([
    ['Stage', 'Res', '1280x1024', 1],
    ['Stage', 'IMAGE_POS', 'POS', 1],
    ['Stage', 'IMAGE_DEL', '', 1],
    ['Stage', 'Offline', '', 1],
  ]);
  expect(open.mock.lastCall?.[0]).toMatch(/color_dialog\.php\?-1&Stage;BackColor$/);
});
