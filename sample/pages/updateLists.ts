/** What has changed in the web client since the phone app was made: numbered lists of files, which the app fetches once. */
import { notFound, type PageRequest, type Reply } from '../server/request';

const LISTS: Readonly<Record<string, readonly string[]>> = {
  1: ['css/client.css', 'js/main.js'],
  2: ['images/transparent.gif'],
};

export function updateList({ parts }: PageRequest): Reply {
  const files = LISTS[Number(parts.list)];
  return files ? { status: 200, headers: { 'Content-Type': 'text/plain' }, body: files.join('\r\n') } : notFound;
}
