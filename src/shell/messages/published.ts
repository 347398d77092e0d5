/** What pages and the phone's native layer find by name of the app's messages. */
import { lex } from './texts';
import { console_log, log_stack_trace } from './trace';
import {
  clearSteadyMobileMsg,
  MSG_STRAIGHTFORWARD,
  MSG_UPDATE_ONLY,
  MSG_WITH_OVERLAY,
  showMobileLoadingMessage,
  steadyMobileMessage,
} from './wait';

export const messages = {
  MSG_STRAIGHTFORWARD,
  MSG_UPDATE_ONLY,
  MSG_WITH_OVERLAY,
  clearSteadyMobileMsg,
  console_log,
  lex,
  log_stack_trace,
  showMobileLoadingMessage,
  steadyMobileMessage,
};
