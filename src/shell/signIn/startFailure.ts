import { CallbackError, DeviceFileError, type FileErrorName, type WebAnswer } from '../../surroundings/device/device';
import { isOutOfSpace } from '../foundation/space';
import { showAlert } from '../messages/alerts';
import { appText } from '../messages/texts';
import { clearSteadyMobileMsg } from '../messages/wait';
import { readAnswer } from '../reply';
import { doMenuAction } from '../tabs/runCommands';

/** What keeps the user from getting in, in words for the user. */
export class StartFailure extends Error {
  constructor(
    message: string,
    readonly title = appText('appMsg'),
    options?: ErrorOptions,
  ) {
    super(message, options);
  }
}

/** The line broke, or the server fails or says that it is closed: nobody has refused anything. */
export function isUnanswered(error: unknown): boolean {
  if (error instanceof StartFailure) return isUnanswered(error.cause);
  if (error instanceof DeviceFileError) return error.code === 'UNKNOWN';
  return error instanceof CallbackError && !(error.answer && refuses(error.answer));
}

function refuses(answer: WebAnswer): boolean {
  return (answer.status >= 400 && answer.status < 500) || readAnswer(answer) === 'signIn';
}

/** Tells why the start ended, and leads back to the login page. */
export function endStart(error: unknown): void {
  clearSteadyMobileMsg();
  const { message, title } = error instanceof StartFailure ? error : asFailure(error);
  showAlert(message, title);
  doMenuAction('logout');
}

export function asFailure(error: unknown): StartFailure {
  if (isOutOfSpace(error)) return new StartFailure(appText('deviceFull'));
  if (error instanceof DeviceFileError) return fileFailure(error.code);
  if (error instanceof CallbackError) return new StartFailure(appText('NetworkIssue'), appText('taskNotCompleted'));
  return new StartFailure(appText('wrongDataLong'), appText('wrongData'));
}

/** By the name that phones give it. */
export function fileFailure(name: FileErrorName): StartFailure {
  return new StartFailure(` fsXWerrHandler: ${name === 'UNKNOWN' ? 'Unknown Error' : name}`);
}
