/** Tells the phone app which pages of this server to keep on the device. */
import { stagePage } from '../../src/webclient/common/stagePages';
import { salesOverview } from '../dashboards/salesOverview';
import { call } from '../server/markup';
import { notFound, type PageRequest, type Reply } from '../server/request';
import { repository, stageOnDevice, user } from './catalogue';
import { dataFilesOf } from './dataOnDevice';
import { skeletonPath } from './stageInApp';

export function checkReply({ query }: PageRequest): Reply {
  const callback = query.get('jsonpCallback') ?? '';
  if (!/^\w+$/.test(callback)) return notFound;
  const mainPage = `appcache_xylarmain_${repository.replace('projects/', '')}_${user.key}.html`;
  const stage = `${repository}/${stageOnDevice(salesOverview.key)}`;
  const { text } = call(callback, {
    error: false,
    fileList: [mainPage, stage, ...dataFilesOf(salesOverview), 'stagetree.php', 'dimension.htm'],
    skeletonStage: skeletonPath(salesOverview.key),
    stageVersion: 9.3,
    backFire: `${repository}/${stagePage(salesOverview.key)}`,
  });
  return { status: 200, headers: { 'Content-Type': 'text/javascript', 'Cache-Control': 'no-store' }, body: `${text};` };
}
