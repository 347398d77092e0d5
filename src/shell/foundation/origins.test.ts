import { expect, test } from 'vitest';
import { server } from '../addresses';
import { device } from '../device';
import { repository } from '../repository/repository';
import { ownCopy } from '../stages/kept/whoseCopy';
import { lastUpdateOk } from './appliedLists';
import { areFromElsewhere, CLIENT, noteLastOrigin, originNote, projectNamed } from './origins';

test('what earlier versions of the app had noted in the local storage is taken over, once', async () => {
  await device.files.open();
  await device.files.writeNotes(new Map([...device.files.notes.keys()].map((name) => [name, undefined])));
  const copy = { server: 'http://a/', person: '7', request: 'JOVREL_STAGE_12.php', askedAt: 1 };
  localStorage.setItem('deviceCopies', JSON.stringify({ 'http://device/page.html': copy }));
  localStorage.setItem('filesFrom', JSON.stringify({ others: '', client: 'http://a/', 'projects/demo': 'http://b/' }));
  localStorage.setItem('lastUpdateOk', '4');
  await noteLastOrigin();
  Object.assign(server, { XWsourceDirPath: 'http://a/' });
  Object.assign(repository, { XWuserkey: '7' });
  expect(ownCopy('http://device/page.html')).toEqual(copy);
  expect([CLIENT, projectNamed('demo')].map(areFromElsewhere)).toEqual([false, true]);
  expect([localStorage.getItem('deviceCopies'), localStorage.getItem('filesFrom')]).toEqual([null, null]);

  // the storage may come back as it was
  await device.files.writeNotes(originNote(CLIENT, { base: 'http://b/', list: 2 }));
  localStorage.setItem('filesFrom', JSON.stringify({ client: 'http://a/' }));
  await noteLastOrigin();
  expect([areFromElsewhere(CLIENT), lastUpdateOk()]).toEqual([true, 2]);
  localStorage.clear();
});
