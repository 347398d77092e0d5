/** The page of the selected component's properties, in the panel beside the dashboard, shows a new box at once. */
import { FT_OPERANDO, FT_OPERANDO_DIVISOR } from '../../../common/components/componentTypes';
import { readablePage } from '../../../common/windows/otherPages';
import { parentPage } from '../../../common/windows/parentPage';
import { typeIn } from '../components';
import type { Box } from './boxes';
import { isTable } from './metadata';

/** What these pages may have, each only some of it. */
interface PropertiesPage {
  document: Document;
  /** The component's type and number; the second spelling is that of some pages. */
  aCompId?: readonly (string | number)[];
  acompId?: readonly (string | number)[];
  /** The same in one text, which then counts: the chart that shows a view of several dimensions. */
  compId2?: string;
  valLeft?: number;
  valTop?: number;
  valWidth?: number;
  valHeight?: number;
  /** The table is as large as what it shows. */
  bAdjustTable?: boolean;
  frmColors?: PropertiesForm | null;
}

interface PropertiesForm {
  value(field: string, value: boolean): unknown;
  enable(field: string): void;
}

/** The page that is open, if it is about a component. */
export function openProperties(): { component: string; shown: PropertiesPage } | undefined {
  const panel = parentPage()?.objWDDialog;
  const shown = panel?.close ? readablePage(panel.frame?.contentWindow) : undefined;
  if (!shown) return undefined;
  const properties = shown as unknown as PropertiesPage;
  const { compId2, aCompId, acompId } = properties;
  const component = compId2 ?? (aCompId ?? acompId)?.slice(0, 2).join('_');
  return component ? { component, shown: properties } : undefined;
}

export function showPosition(shown: PropertiesPage, { left, top }: Box): void {
  showPair(shown, ['Left', 'Top'], { Left: left, Top: top });
}

export function showSize(shown: PropertiesPage, component: string, { width, height }: Box): void {
  const type = typeIn(component);
  const isOperand = type === FT_OPERANDO || type === FT_OPERANDO_DIVISOR; // its page has the height of the list there
  showPair(shown, ['Width', 'Height'], isOperand ? { Width: width } : { Width: width, Height: height });
  if (!isTable(type) || shown.frmColors === undefined || !shown.bAdjustTable) return;
  shown.bAdjustTable = false;
  shown.frmColors?.value('ckAdjustTable', false);
  for (const field of ['bWidth', 'bHeight']) shown.frmColors?.enable(field);
}

type Measure = 'Left' | 'Top' | 'Width' | 'Height';

/** Into fields and into values of the page, where it has both of a pair. */
function showPair(shown: PropertiesPage, pair: readonly Measure[], lengths: Partial<Record<Measure, number>>): void {
  const fieldOf = (name: Measure) => shown.document.querySelector<HTMLInputElement>(`input[name="b${name}"]`);
  const hasFields = pair.every(fieldOf);
  const hasValues = pair.every((name) => shown[`val${name}`] !== undefined);
  for (const [name, length] of Object.entries(lengths) as [Measure, number][]) {
    const field = hasFields && fieldOf(name);
    if (field) field.value = String(length);
    if (hasValues) shown[`val${name}`] = length;
  }
}
