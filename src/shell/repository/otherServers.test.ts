/*
 * Fills the device with pages of several projects, then runs makeRoomForProject twice: for the
 * server noted as the origin of projects/demo, and for another one. After each run it looks at
 * which of the files still exist.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { server, XWuserDirPath } from '../addresses';
import { device } from '../device';
import { originNote } from '../foundation/origins';
import { makeRoomForProject } from './otherServers';
import { repository } from './repository';

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

test('of a project of the same name on another server nothing stays; other projects do', async () => {
  Object.assign(repository, { XWrepositoryName: 'demo', XWuserkey: '7' });
  const gone = [
    'appcache_xylarmain_demo_7.html',
    'appcache_xylarmain_demo_8.html',
    'appcache_eas_demo_7_21.html',
    'appcache_DIM2_demo_12_7.html',
    'projects/demo/appcache_12_7.html',
    'projects/demo/offline/data_user_8/data.html',
  ];
  // Behind demo_ a main page has one part and the other kinds have two. In
  // appcache_xylarmain_demo_2_7.html the rest is 2_7, one part too many, so the page belongs to
  // demo_2.
  const staying = [
    'appcache_xylarmain_demo_2_7.html',
    'appcache_eas_demo_2_7_21.html',
    'appcache_xylarmain_other_7.html',
    'projects/demo_2/appcache_12_7.html',
    'js/main.js',
  ];
  await device.files.open();
  await device.files.writeNotes(originNote('projects/demo', { base: 'http://a/' })); // other tests leave theirs
  for (const name of [...gone, ...staying]) await device.files.writeText(XWuserDirPath + name, '');
  const left = async (base: string) => {
    server.XWsourceDirPath = base;
    await makeRoomForProject();
    return [...gone, ...staying].filter((name) => device.files.exists(XWuserDirPath + name));
  };
  // The noted origin is this very server, so that nothing may go.
  expect(await left('http://a/')).toEqual([...gone, ...staying]);
  expect(await left('http://b/')).toEqual(staying);
});
