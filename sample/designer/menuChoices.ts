/** What the menus of some components change: by the client's words for it, as each component keeps it. */
import type { DesignedBox } from './design';

type Value = number | string;

interface Choice {
  /** Among the component's properties, as the page knows them. */
  place: number;
  /** Before anybody has chosen. */
  first: Value;
  /** The command says what is chosen; without this it turns the choice on or off. */
  read?(value: string): Value;
}

const colour = (place: number, first: string): Choice => ({
  place,
  first,
  read: (value) => (/^[\da-f]{6}$/i.test(value) ? value : first),
});

/** The form and how much it shows, "1|13", of which the page knows the form. */
const form = (place: number): Choice => ({ place, first: '0', read: (value) => value });

/** As people write it. */
const text = (place: number, first = ''): Choice => ({ place, first, read: (value) => value });

/** Its address. */
const picture = (place: number): Choice => ({ place, first: '', read: (value) => value });

/** "POS4" */
const picturePlace = (first: number): Choice => ({
  place: 4,
  first,
  read: (value) => Number(value.replace('POS', '')),
});

/** How filters write periods, until somebody says otherwise. */
export const USUAL_PERIODS = 'mmm yyyy';

/** By type: texts, pictures, progress bars, banners, buttons, values, filters of periods and of members, tables. */
const CHOICES: Partial<Record<number, Readonly<Record<string, Choice>>>> = {
  10: { IMAGE_POS: picturePlace(5), TRANSPARENT: { place: 6, first: 1 } },
  20: { IMAGE_POS: { place: 0, first: 0 } }, // its menu has but one place: as large as the component
  100: {
    SHOWTEXT: { place: 0, first: 0 },
    SHOWDEC: { place: 1, first: 1 },
    SHOWIMP: { place: 2, first: 0 },
    Horizontal: { place: 4, first: 1 },
    COLOR1: colour(5, '93c5fd'),
    COLOR2: colour(6, 'd5dde8'),
    IMAGE_SEL1: picture(12),
    IMAGE_SEL2: picture(13),
  },
  104: {
    ViewAlarm: { place: 0, first: 1 },
    ViewPeriod: { place: 1, first: 1 },
    Speed: { place: 2, first: 2, read: (speed) => (Number(speed) + 1) / 2 }, // 1, 3 or 5 pixels a step
    Direction: { place: 3, first: 2, read: Number },
    SETTEXT: text(4),
  },
  110: { IMAGE_POS: picturePlace(4), TRANSPARENT: { place: 6, first: 0 } },
  115: { ViewAlarm: { place: 0, first: 0 }, UseFF: { place: 7, first: 0 } },
  120: {
    Format: text(2, USUAL_PERIODS),
    ShowRange: { place: 4, first: 0 },
    ShowAsTable: form(5),
    ShowTitle: { place: 6, first: 0 },
  },
  140: {
    ABSearch: { place: 0, first: 1 },
    One: { place: 1, first: 1 },
    ShowAsTable: form(3),
    FLElem: { place: 7, first: 0, read: Number },
  },
};

/** Whether the component has such a choice. */
export function choose(component: DesignedBox, option: string, value: string): boolean {
  const choice = choicesOf(component)[option];
  if (!choice) return false;
  const chosen = choice.read ? choice.read(value) : Number(!chosenIn(component, option));
  component.choices = { ...component.choices, [option]: chosen };
  return true;
}

export function chosenIn(component: DesignedBox, option: string): Value {
  return component.choices?.[option] ?? choicesOf(component)[option]?.first ?? '';
}

/** Each with its place. */
export function allChosenIn(component: DesignedBox): [place: number, value: Value][] {
  return Object.entries(choicesOf(component)).map(([option, { place }]) => [place, chosenIn(component, option)]);
}

function choicesOf({ id }: DesignedBox): Readonly<Record<string, Choice>> {
  return CHOICES[Number.parseInt(id, 10)] ?? {};
}
