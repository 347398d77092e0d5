/** What pages and the phone's native layer can call of the client's files on the device. */

import { fsXWGetUpdateFileList } from './clientUpdates';
import { encodeURL } from './deviceAddress';
import { fsXWdownloadFileListContents } from './download';
import { fsXWerrHandler } from './fileErrors';

export const foundation = { encodeURL, fsXWGetUpdateFileList, fsXWdownloadFileListContents, fsXWerrHandler };
