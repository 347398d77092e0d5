import { device } from '../device';
import { appText } from './texts';

/** Tells the user something. Whoever calls goes on while it is read, or awaits the user's answer. */
export function showAlert(message: string, title: string = appText('appMsg')): Promise<void> {
  return device.alert(message, title);
}

/** What the user asked for needs the network, and there is none. */
export function tellOffline(): Promise<void> {
  return showAlert(appText('noConnection'), appText('devOffline'));
}

export function tellUnreachable(): Promise<void> {
  return showAlert('\nUnable to contact Server');
}

/** What the server answered is not what it was asked for. */
export function tellWrongAnswer(): Promise<void> {
  return showAlert(appText('wrongDataLong'), appText('wrongData'));
}
