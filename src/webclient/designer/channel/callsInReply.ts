/** The answer to a move may change the page: its marked part calls some of the page's functions, with values as they are. */
import { type Call, readCalls } from '../../common/actions/callText';
import { logFailure } from '../../common/log';
import { parentPage } from '../../common/windows/parentPage';

const MARKED = /\/\*EVALINI\*\/(.*?)\/\*EVALFIN\*\//s;

/** Nothing else can be called. The first group is the designer's, the second the dashboard's. */
const OFFERED = [
  'AddNewCubes',
  'appendInput',
  'appendNewComponent',
  'checkCubes',
  'setCSSMultisel',
  'setCompInWorkArea',
  'shSlideComps',
  'updateGroupComponents',
  'updateWDialogSlidesMD',
  'ShowHide',
  'UpdateAttribute',
  'UpdateCSSText',
  'UpdateHtml',
  'UpdateOuterHtml',
  'UpdateTitle',
  'UpdateValue',
  'UpdateW_Div',
  'hidePogressPage',
];
/** This one changes the main page. */
const OF_MAIN_PAGE = 'updateWDialogSlidesMD';

export function changesPage(reply: string): boolean {
  return MARKED.test(reply);
}

export function runReply(reply: string): void {
  const [, marked = ''] = MARKED.exec(reply) ?? [];
  for (const { name, values, isLiteral } of callsIn(marked)) {
    const owner = name === OF_MAIN_PAGE ? parentPage() : window;
    const operation: unknown = owner && Reflect.get(owner, name);
    if (!isLiteral || !OFFERED.includes(name) || typeof operation !== 'function') continue;
    try {
      operation(...values.map((value) => value({})));
    } catch (error) {
      logFailure(name, error);
    }
  }
}

/** A text may hold what ends a statement elsewhere. */
const STATEMENT = /(?:'[^'\\]*(?:\\.[^'\\]*)*'|"[^"\\]*(?:\\.[^"\\]*)*"|[^;'"])+/gs;

/** What is no call keeps none of the others from running. */
function callsIn(text: string): Call[] {
  return (text.match(STATEMENT) ?? []).flatMap((statement) => {
    try {
      return readCalls(statement);
    } catch {
      return [];
    }
  });
}
