/** The settings of a dashboard itself, which its author changes among its details. */
import { draft } from './design';

/** By the places in which the client reads them. */
export type DashboardSettings = Readonly<Record<number, string | number>>;

const SYNCHRONISED = 9;
const CUMULATES = 11;
const LOOK = 12;
const INHERITS = 13;
const MINUTES = 14;
const IGNORES_HIERARCHY = 18;
const OPACITY = 19;
/** Filters of periods go together, but each keeps its kind. */
const KEEPS_KIND = 2;

/** The colour behind the dashboard in each look that the sample offers. */
export const looks: Readonly<Record<string, string | undefined>> = {
  Snow: undefined,
  Mist: 'F1F5FB',
  Sand: 'FBF6EC',
  Mint: 'EEF8F3',
};

const commands: Partial<Record<string, (value: string) => void>> = {
  dash_name(value) {
    if (value.trim()) draft().name = value;
  },
  snap_grid(value) {
    draft().grid = Number(value) || 1;
  },
  look(value) {
    draft().colour = looks[value];
    set({ [LOOK]: value });
  },
  dash_timing: (value) => set({ [MINUTES]: Number(value) }),
  opacity_grid: (value) => set({ [OPACITY]: Number(value) }),
  res_hie_dim_filt: (value) => set({ [IGNORES_HIERARCHY]: Number(value) }),
  /** The client shows at once what follows from this setting and from `Multifilter`, and leaves both to the server. */
  dash_inhfilters(value) {
    set({ [INHERITS]: Number(value === 'true') });
    if (value === 'true') draft().periods = KEEPS_KIND;
  },
  masterfilter: (value) => set({ [CUMULATES]: Number(value === 'true') }),
  /** It comes without a value: it was off, or it was on. */
  Multifilter() {
    const isOn = !draft().settings?.[SYNCHRONISED];
    set(isOn ? { [SYNCHRONISED]: 1 } : { [SYNCHRONISED]: 0, [CUMULATES]: 0 });
  },
};

/** Whether the command was about a setting. */
export function changeSetting(option: string, value: string): boolean {
  commands[option]?.(value);
  return commands[option] !== undefined;
}

function set(settings: DashboardSettings): void {
  const design = draft();
  design.settings = { ...design.settings, ...settings };
}
