/** Pages can have dashboards and analyses got ready in the background. */
import {
  fnXWdispatchNextRequest,
  fnXWenqueueRequest,
  fnXWremoveRequest,
  fnXWverifyRequest,
  fnXWverifyRequestContinue,
} from './requests';

export const queue = {
  fnXWdispatchNextRequest,
  fnXWenqueueRequest,
  fnXWremoveRequest,
  fnXWverifyRequest,
  fnXWverifyRequestContinue,
};
