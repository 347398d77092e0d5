/** What pages and the phone's native layer can call of the client's files on the device. */
import { encodeURL } from './deviceAddress';
import { fsXWdownloadFileListContents } from './download';
import { fsXWerrHandler } from './fileErrors';
import { fsXWGetUpdateFileList } from './updateLists';

export const foundation = { encodeURL, fsXWGetUpdateFileList, fsXWdownloadFileListContents, fsXWerrHandler };
