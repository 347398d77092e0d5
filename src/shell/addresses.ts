import { shareValues } from '../page';
import { device } from './device';

const XWversion = 'G9';
const XWrootDirName = `xylarWeb${XWversion}/`;

/** The folder of the lists that say which files of the client are new. */
export const XWupdatesDirName = 'appUpdates/';

/** The web client's folder on the device. */
export const XWuserDirPath = device.files.dataFolder + XWrootDirName;

const folders = { XWversion, XWrootDirName, XWupdatesDirName, XWuserDirPath };
shareValues(folders, 'XWversion', 'XWrootDirName', 'XWupdatesDirName', 'XWuserDirPath');

/** Where the web client and what belongs to it are fetched from. */
export const server = {
  /** The web client's base on the signed-in server; ends in "/". */
  XWsourceDirPath: '',
  /** Where the user signs in. */
  fullLoginService: '',
  /** What is asked for to learn whether the server can be reached. */
  get XWserverItem(): string {
    return this.XWsourceDirPath && `${this.XWsourceDirPath}images/transparent.gif`;
  },
};
shareValues(server, 'XWsourceDirPath', 'fullLoginService', 'XWserverItem');

/** The web client's base of a repository; empty when the address is none of a check page. */
export function baseOf(checkAddress: string): string {
  return checkAddress.slice(0, checkAddress.indexOf('/check.php') + 1);
}

/** Where a frame finds what the server has in the web client's folder. */
export function addressOnServer(path: string): string {
  return device.web.local(server.XWsourceDirPath + path);
}

/** What makes an address new to every cache. */
export function addURLDate(address: string): string {
  return `${address.includes('?') ? '&' : '?'}d=${escape(String(new Date()))}`;
}
