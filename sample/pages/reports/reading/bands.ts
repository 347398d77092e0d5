/** A band is prepared once, and then written for each row, group or section that it stands for. */
import { readBandSettings } from '../../../../src/surroundings/reportLayout/definition/bandSettings';
import type { StoredBand } from '../../../../src/surroundings/reportLayout/definition/bands';
import { ELEMENT_TYPES } from '../../../../src/surroundings/reportLayout/definition/elements';
import { type Finished, html } from '../../../server/markup';
import { contentOf, type Reader } from './contents';
import { elementsOn, type ReportElement } from './elements';
import type { Place } from './groups';
import { withReport } from './linkedReport';
import { bandStyle, elementStyle } from './look';
import type { Repeated, Repetition } from './pivotColumns';

export interface Band {
  readonly elements: readonly ReportElement[];
  readonly isVisible: boolean;
  readonly style: string;
}

export type WriteBand = (place: Place, classes?: string) => Finished | undefined;

const { RepImage, RepLabel } = ELEMENT_TYPES;
const ONCE: readonly Repetition[] = [{ shift: 0 }];

export function readBandToShow(stored: StoredBand): Band {
  const settings = readBandSettings(stored);
  return { elements: elementsOn(stored), isVisible: settings.Rep_bVisible, style: bandStyle(settings) };
}

export function bandWriter(band: Band, reader: Reader, repeated: Repeated = () => ONCE, more = ''): WriteBand {
  if (!band.isVisible) return () => undefined;
  const pieces = band.elements
    .filter(({ Rep_visible }) => Rep_visible)
    .flatMap((element) =>
      repeated(element).map(({ shift, ...column }) => ({ element, column, style: elementStyle(element, shift) })),
    );
  return (place, classes = '') => {
    const cells = pieces.map(({ element, column: { pivot, text }, style }) => {
      const content = text ?? contentOf(element, pivot ? { ...place, pivot } : place, reader);
      const linked = element.Rep_sLinker ? withReport(element, content, place, reader) : withLink(element, content);
      return html`<div role="cell" style="${style}">${linked}</div>`;
    });
    return html`<div role="row" class="band ${classes}" style="${band.style}${more}">${cells}</div>`;
  };
}

/** Labels and pictures may lead to a section. */
function withLink({ type, Rep_sLinkerSec }: ReportElement, content: Finished | string | undefined) {
  const leads = Rep_sLinkerSec !== '' && (type === RepLabel || type === RepImage);
  return leads ? html`<a href="#${Rep_sLinkerSec}">${content}</a>` : content;
}
