/** Which question comes next. The pages ask for everything; most components need less. */
import {
  FT_BANNER,
  FT_CELDAPLUS,
  FT_DIMENSION,
  FT_GAUGE,
  FT_PHYS_TABLE,
  FT_PROGRESSBAR,
  FT_REPORT,
  FT_SPINPERIODO,
} from '../../../../common/components/componentTypes';
import { fieldOf, getValuesModal, INDICATORS } from './answers';

/** The numbers of the pages, and behind them the end. */
export const STEP = { report: 0, cube: 1, period: 2, dimensions: 3, indicators: 4, end: 5 } as const;

export interface Progress {
  step: number;
  /** The last answer, which the next page gets. */
  answer: string;
  /** Indicators that were chosen before, of another cube or for the other half of a progress bar. */
  earlier: readonly string[];
  /** A report is about a cube ("0") or a concept ("1"). */
  reportType: string;
}

type Rule = (asked: Progress) => Progress;

/** By the type of the component. `asked.step` is where its pages would go, forward or back. */
const rules: Readonly<Record<number, Rule>> = {
  /** Asks for no period, and ends with its dimensions. */
  [FT_DIMENSION](asked) {
    const comesBack = asked.answer.includes('&Period=&paramDate_1=');
    if (asked.step === STEP.period) return { ...asked, step: comesBack ? STEP.cube : STEP.dimensions };
    return asked.step === STEP.indicators ? { ...asked, step: STEP.end } : asked;
  },
  [FT_CELDAPLUS]: withoutDimensions,
  [FT_SPINPERIODO]: (asked) => (asked.step === STEP.dimensions ? { ...asked, step: STEP.end } : asked),
  /** Has columns for its periods: only indicators are asked for, of one cube after the other. */
  [FT_PHYS_TABLE](asked) {
    const { step, answer, earlier } = asked;
    if (step === STEP.cube) return { ...asked, earlier: [answer] };
    if (step === STEP.indicators) return { ...asked, answer: earlier[0] ?? answer };
    if (step !== STEP.period) return asked;
    const indicators = earlier.length > 0 ? `&Indicators=${getValuesModal(earlier, INDICATORS, 'Indicators=')}` : '';
    return { ...asked, step: STEP.indicators, answer: answer + indicators };
  },
  /** Asks for what is divided, and then for the divisor in the same way. */
  [FT_PROGRESSBAR](asked) {
    const next = withEarlier(asked, (answer) => [answer]);
    return next.earlier.length > 0 ? { ...next, answer: `${next.answer}&bDivisor=1` } : next;
  },
  [FT_BANNER]: withSeveralCubes,
  [FT_GAUGE]: withSeveralCubes,
  [FT_REPORT]: (asked) => {
    const reportType = fieldOf(asked.answer, 'sReportType') || asked.reportType;
    return asked.step === STEP.cube ? { ...asked, reportType } : asked;
  },
};

export function nextStep(componentType: number, asked: Progress): Progress {
  return rules[componentType]?.(asked) ?? asked;
}

/** The page before tells nothing of dimensions, the one behind does. */
function withoutDimensions(asked: Progress): Progress {
  if (asked.step !== STEP.dimensions) return asked;
  return { ...asked, step: asked.answer.includes('&Dimensions=') ? STEP.period : STEP.indicators };
}

function withSeveralCubes(asked: Progress): Progress {
  const next = withEarlier(asked, (answer) => [...asked.earlier, answer]);
  const answer = next.answer.replace('bShowBtBack=0', 'bShowBtBack=1');
  return next.earlier.length > 0 ? { ...next, answer } : next;
}

/** Who goes on to another cube keeps the indicators of this one; who comes back from there has them again. */
function withEarlier(asked: Progress, keep: (answer: string) => readonly string[]): Progress {
  const { step, answer, earlier } = asked;
  if (step === STEP.cube && answer.includes('&Indicators=')) return { ...asked, earlier: keep(answer) };
  if (step === STEP.indicators) return { ...asked, answer: earlier.at(-1) ?? answer, earlier: earlier.slice(0, -1) };
  return withoutDimensions(asked);
}
