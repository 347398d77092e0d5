/** Tells the phone app which pages of this server to keep on the device. */
import { stagePage } from '../../src/webclient/common/requests/stagePages';
import { salesOverview } from '../dashboards/salesOverview';
import { callbackReply } from '../server/callbackReply';
import type { PageRequest, Reply } from '../server/request';
import { rememberVisitor, visitorOf } from '../server/visitor';
import { repository, stageOnDevice } from './catalogue';
import { dataFilesOf } from './dataOnDevice';
import { skeletonPath } from './stageInApp';

export function checkReply(request: PageRequest): Reply {
  const cookie = rememberVisitor(Number(request.query.get('user')));
  // The request doesn't carry the new cookie yet, so the visitor is read from the cookie itself.
  // Otherwise the file names below could be those of whoever used the phone before.
  const person = visitorOf({ headers: { cookie } });
  // For a person with key 7 this is "appcache_xylarmain_demo_7.html".
  const mainPage = `appcache_xylarmain_${repository.replace('projects/', '')}_${person.key}.html`;
  const stage = `${repository}/${stageOnDevice(salesOverview.key, person)}`;
  const reply = callbackReply(request, {
    error: false,
    fileList: [mainPage, stage, ...dataFilesOf(salesOverview, person), 'stagetree.php', 'dimension.htm'],
    skeletonStage: skeletonPath(salesOverview.key),
    stageVersion: 9.3,
    backFire: `${repository}/${stagePage(salesOverview.key)}`,
  });
  // Sends the cookie along, so that the requests for the listed files come from the same person.
  return { ...reply, headers: { ...reply.headers, 'Set-Cookie': cookie } };
}
