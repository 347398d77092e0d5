import { device } from '../device';
import { space } from '../foundation/space';
import { network } from '../reachability';
import { appText } from './texts';
import { appWord } from './words';

/** Tells the user something. Whoever calls goes on while it is read, or awaits the user's answer. */
export function showAlert(message: string, title: string = appText('appMsg')): Promise<void> {
  return device.alert(message, title);
}

/** The server has not answered: what the user asked for needs the network, and there is none, or the server is to blame. */
export function tellNoAnswer(): Promise<void> {
  if (network.isServerThere) return tellUnreachable();
  return showAlert(appText('noConnection'), appText('devOffline'));
}

export function tellUnreachable(): Promise<void> {
  return showAlert('\nUnable to contact Server');
}

/** The files of what the user asked for are not on the device: that may be to blame itself. */
export function tellNotFetched(otherwise = tellUnreachable): Promise<void> {
  return space.isFull ? tellFull() : otherwise();
}

export function tellFull(): Promise<void> {
  return showAlert(appText('deviceFull'));
}

/** The page has lost the hidden frame in which the server gets things ready. */
export function tellNoFrame(): Promise<void> {
  return showAlert('INTERNAL ERROR :: (XWbackFire) Not Found!');
}

/** What the server answered is not what it was asked for. */
export function tellWrongAnswer(): Promise<void> {
  return showAlert(appWord('Server failed to fulfill an apparently valid request'), appWord('Server Error'));
}
