/** Links and tabs show and hide the other kinds of components. They keep their place on the page. */
import { GetElementWithId } from '../../common/elements';
import { call } from '../lifeCycle/attempt';
import { textOf } from '../synchronisation/dimensionFilter';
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

/** A dimension filter, "DIM1", with its lists. */
export function ShowHideEnlFilterDimension(id: string, visibility: Visibility): void {
  const number = id.slice('DIM'.length);
  const panel = textOf(`${id}_multiple`);
  const parts = ['DDFD_', 'TBFD_', 'HFD_', 'IMFD_', 'ILFD_', 'DataDiv'].map((part) => part + number);
  setVisibility(visibility, [id, `ifrmdim_${id}`, ...parts]);
  if (panel) setVisibility(visibility, [panel, `ILFD_${panel}`]);
  if (!isHiding(visibility)) return; // its search opens by a click
  const search = panel && GetElementWithId(`LikeDataDiv${panel}`);
  if (search && search.style.visibility !== 'hidden') call(window, 'HideLikeDataDiv', panel);
  setVisibility(visibility, [`LikeDataDiv${number}`]);
}
