/** Tells the phone app which pages of this server to keep on the device. */
import { dashboards } from '../dashboards/all';
import { call } from '../server/markup';
import { notFound, type PageRequest, type Reply } from '../server/request';
import { repository, stageOnDevice, user } from './catalogue';
import { dataFilesOf } from './dataOnDevice';

export function checkReply({ query }: PageRequest): Reply {
  const callback = query.get('jsonpCallback') ?? '';
  if (!/^\w+$/.test(callback)) return notFound;
  const mainPage = `appcache_xylarmain_${repository.replace('projects/', '')}_${user.key}.html`;
  const stages = dashboards.map(({ key }) => `${repository}/${stageOnDevice(key)}`);
  const fileList = [mainPage, ...stages, ...dashboards.flatMap(dataFilesOf), 'stagetree.php', 'dimension.htm'];
  const { text } = call(callback, { error: false, fileList });
  return { status: 200, headers: { 'Content-Type': 'text/javascript', 'Cache-Control': 'no-store' }, body: `${text};` };
}
