/** Links and tabs show and hide the other kinds of components. They keep their place on the page. */

import { call } from '../../common/attempt';
import { GetElementWithId } from '../../common/elements';
import { listsOf } from '../../data/stageState/components';
import { isHiding, setVisibility, type Visibility } from './visibility';

export function ShowHideEnlCell(id: string, visibility: Visibility): void {
  const cell = GetElementWithId(id);
  const around = cell?.parentElement;
  setVisibility(visibility, [cell, around instanceof HTMLDivElement ? around : null, `${id}_IMG`]);
}

export function ShowHideEnlLink(id: string, visibility: Visibility): void {
  setVisibility(visibility, [`${id}_T`, id]);
}

/** A progress bar. */
export function ShowHideEnlPGB(id: string, visibility: Visibility): void {
  setVisibility(visibility, [id, `${id}_1`, `${id}_2`]);
}

/** An animated image. */
export function ShowHideEnlGIF(id: string, visibility: Visibility): void {
  setVisibility(visibility, [GetElementWithId(id)?.parentElement]);
}

/** A gauge, "gauge_1"; one that the server has drawn is a picture. */
export function ShowHideEnlGAU(id: string, visibility: Visibility): void {
  setVisibility(visibility, [GetElementWithId(id) ?? `imgGauge${id.slice('gauge_'.length)}`]);
}

export function ShowHideEnlFilterPeriod(id: string, visibility: Visibility): void {
  setVisibility(
    visibility,
    ['', '_BG', '_LB', '_RB', '_YLB', '_YRB'].map((part) => id + part),
  );
}

/** A dimension filter, "DIM1". What a click opens, its list and its search, closes with it and stays closed. */
export function ShowHideEnlFilterDimension(id: string, visibility: Visibility): void {
  const number = id.slice('DIM'.length);
  const panel = listsOf(id);
  if (isHiding(visibility)) for (const filter of [number, panel]) closeLists(filter);
  const parts = ['DDFD_', 'TBFD_', 'HFD_', 'IMFD_', 'ILFD_'].map((part) => part + number);
  setVisibility(visibility, [id, `ifrmdim_${id}`, ...parts, panel, `ILFD_${panel}`]);
}

function closeLists(filter: string): void {
  const search = GetElementWithId(`LikeDataDiv${filter}`);
  if (search?.checkVisibility({ visibilityProperty: true })) call(window, { HideLikeDataDiv: [filter] });
  setVisibility('hidden', [`DataDiv${filter}`]);
}
