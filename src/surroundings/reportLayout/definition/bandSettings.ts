/** The settings of a band by their names. */
import type { StoredBand } from './bands';
import { type Places, readKnown, readList, writeKnown, writeList } from './settings';

const INITIAL = {
  bandHeight: 30,
  Rep_backgroundColor: 'FFFFFF',
  Rep_backgroundImage: '',
  /** The picture fills the band. */
  Rep_bPicStreched: true,
  Rep_bVisible: true,
};
/** What the server makes of its elements besides. */
const OTHERS = { Rep_xmlcode: '' };

export type BandSettings = typeof INITIAL & typeof OTHERS;

const PLACES: Places<typeof INITIAL> = [
  '',
  'bandHeight',
  'Rep_backgroundColor',
  'Rep_backgroundImage',
  'Rep_bPicStreched',
  'Rep_bVisible',
];

export function readBandSettings({ settings, more }: StoredBand): BandSettings {
  return { ...INITIAL, ...readList(settings, PLACES, INITIAL), ...readKnown(more, OTHERS) };
}

/** The stored settings with what has changed. */
export function writeBandSettings(
  { settings, more }: StoredBand,
  now: Readonly<BandSettings>,
): Pick<StoredBand, 'settings' | 'more'> {
  return { settings: writeList(settings, PLACES, INITIAL, now), more: writeKnown(more, OTHERS, now) };
}
