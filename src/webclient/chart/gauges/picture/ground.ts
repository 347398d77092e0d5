/** What a gauge has around and behind it. */
import { plain } from '../../../../surroundings/drawing/paint';
import { GetElementWithId } from '../../../common/elements';
import { readablePage } from '../../../common/windows/otherPages';
import { decimalColorToHTMLcolor_HC } from '../../colours/storedColours';
import { isHalfCircle, type oGauge } from '../gauge';

const FRAME = 'GraphicsShadow';

/** The designer's component cuts off the empty half of a half circle, and so the frame of what is inside. */
export function showFrame(gauge: oGauge): void {
  const hasFrame = gauge.border !== 'none';
  GetElementWithId(`GAU${gauge.index}`)?.classList.toggle(FRAME, hasFrame);
  if (isHalfCircle(gauge)) designedComponent(gauge)?.classList.toggle(FRAME, hasFrame);
}

/** On the page that has the designer's list of components: the one around this, or its main frame. */
function designedComponent({ index }: oGauge): Element | null | undefined {
  const around = readablePage(parent);
  const owner = around && 'aCompsStg' in around ? around : readablePage(around && Reflect.get(around, 'mainFrame'));
  return owner?.document.getElementById(`175_${index}`);
}

export function paintGround({ index, bTransparent, backimage, bgColor }: oGauge): void {
  const ring = GetElementWithId(`gaugeAlarms_${index}`);
  const isClear = bTransparent || backimage !== '';
  const colour = isClear ? '' : plain(decimalColorToHTMLcolor_HC(bgColor, 'gauge'));
  if (ring) ring.style.background = colour;
  const component = GetElementWithId(`GAU${index}`);
  if (component && !isClear) component.style.background = colour;
}
