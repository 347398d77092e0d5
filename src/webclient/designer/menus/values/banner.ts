/*
 * Builds the menu of a banner from its stored settings: texts, alarms, period, indicators, speed,
 * direction and border. Speed and direction are checked against their lists first, so that one
 * entry of each is ticked even when nothing usable is stored. The names of the indicators come
 * from settings of their own.
 */
import { page } from '../../../../page';
import { ucFirst } from '../../../common/forServerPages/serverFunctions';
import { choice, type MenuEntry, numberedChoices, when } from '../../../common/menus/entries';
import '../../../common/texts/table';
import { PLACES } from '../../../common/components/componentSettings';
import { settingsOf } from '../../layout/components';
import { borderMenu } from '../component/border';
import { numberOf } from '../properties';

/** The speeds that the server knows, slow to fast. The banner keeps which of them it has, from 1. */
const SPEEDS = [1, 3, 5];
/**
 * A position in `SPEEDS` counted from 1, not a speed of the server: 2 stands for its speed 3.
 */
const USUAL_SPEED = 2;

export function bannerMenu(component: string): MenuEntry[] {
  const { ML } = page;
  const banner = settingsOf(component, PLACES.banner);
  const speed = numberOf(banner.speed);
  const direction = numberOf(banner.direction);
  return [
    choice('SETTEXT', ML[101]),
    choice('ViewAlarm', ML[114], banner.showsAlarms),
    choice('ViewPeriod', `${ML[434]} ${ML[83]}`, banner.showsPeriod),
    { title: ML[122], entries: indicatorEntries(component, numberOf(banner.indicators)) },
    { title: ucFirst(ML[768]), entries: speeds(SPEEDS[speed - 1] ? speed : USUAL_SPEED) },
    { title: ML[434], entries: directions(direction) },
    borderMenu(component, PLACES.banner.border),
  ];
}

function indicatorEntries(component: string, count: number): MenuEntry[] {
  const { ML } = page;
  // Each indicator has its own settings under the banner's id and its place from 0, such as
  // `104_1_0` and `104_1_1`. One without a name still gets a row, so the places in the keys keep
  // matching.
  const names = Array.from({ length: count || 0 }, (_, place) => {
    return String(settingsOf(`${component}_${place}`, PLACES.bannerIndicator).name ?? '');
  });
  const ofEach = (word: string) => names.map((name, place) => choice(`${word}${place}`, name));
  return [
    choice('ADDINDSBAN', ML[157]),
    ...when(count > 0, { title: ML[193], entries: ofEach('DelBanInd') }, { title: ML[108], entries: ofEach('Filter') }),
  ];
}

function speeds(chosen: number): MenuEntry[] {
  // The key carries the server's speed, while label and tick use the position: a stored 3 ticks
  // the row "3", whose key is `Speed5`.
  return SPEEDS.map((speed, place) => choice(`Speed${speed}`, String(place + 1), place + 1 === chosen));
}

function directions(direction: number): MenuEntry[] {
  const { 476: top, 477: bottom, 478: left, 479: right } = page.ML;
  const names = [`${left}->${right}`, `${right}->${left}`, `${bottom}->${top}`, `${top}->${bottom}`];
  // Directions are stored from 1, hence the last argument: 4 ticks top to bottom. A 0 or a 5 finds
  // no name and becomes 1, left to right.
  return numberedChoices('Direction', names, names[direction - 1] ? direction : 1, 1);
}
