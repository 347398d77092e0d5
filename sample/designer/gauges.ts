/** The look of gauges: people choose the colours of their needles, how far the scale goes round, and where it ends. */
import { stored } from '../dashboards/storedColour';
import { type Language, translated } from '../server/language';
import type { DesignedBox } from './design';
import { indicatorsOf, removeIndicator } from './indicators';

export interface Dial {
  /** Of the needles, in their order. */
  colours: readonly string[];
  angle: 180 | 270;
  /** Without it the scale is as long as the values need. */
  end?: number;
}

const COLOURS = ['2563EB', '101828', '667085', 'B45309'].map(stored);
const AFTER_NEEDLES = '_#needles#_';
const BETWEEN_NEEDLES = '°';
const BETWEEN_FIELDS = '@';
/** Stands behind the number of a needle that is to go. */
const REMOVED = '_#IdxRemove#_';
/** How high half a circle is with its numbers, by its width. */
const HALF = 0.55;

export function dialOf({ dial }: DesignedBox): Dial {
  return dial ?? { colours: [], angle: 180 };
}

export function colourOfNeedle({ colours }: Dial, place: number): string {
  return colours[place] ?? COLOURS[place % COLOURS.length] ?? '';
}

export function heightOfGauge(component: DesignedBox, width = component.width): number {
  return dialOf(component).angle === 180 ? Math.round(width * HALF) : width;
}

/** As the dialog reads it: "Amount@255@8@8_#needles#_270@1000". */
export function describedGauge(component: DesignedBox, language: Language): string {
  const dial = dialOf(component);
  const needles = indicatorsOf(component).map(({ name }, place) =>
    [translated(name, language), colourOfNeedle(dial, place), 8, 8].join(BETWEEN_FIELDS),
  );
  return `${needles.join(BETWEEN_NEEDLES)}${AFTER_NEEDLES}${dial.angle}${BETWEEN_FIELDS}${dial.end ?? ''}`;
}

/** What the dialog has answered; or the number of a needle to remove, from 0. */
export function changeGauge(component: DesignedBox, value: string): void {
  const [place, definition] = value.split(REMOVED);
  if (definition !== undefined) {
    const { colours, ...dial } = dialOf(component);
    const shown = indicatorsOf(component).map((_, at) => colourOfNeedle({ ...dial, colours }, at));
    if (shown.length > 1) component.dial = { ...dial, colours: shown.filter((_, at) => at !== Number(place)) };
    removeIndicator(component, Number(place));
    return;
  }
  const [needles = '', look = ''] = value.split(AFTER_NEEDLES);
  const [angle, end] = look.split(BETWEEN_FIELDS).map(Number);
  component.dial = {
    colours: needles.split(BETWEEN_NEEDLES).map((needle) => needle.split(BETWEEN_FIELDS)[1] ?? ''),
    angle: angle === 270 ? 270 : 180,
    ...(end && { end }),
  };
  component.height = heightOfGauge(component);
}
