/** Choices that the server carries out as they are. */
import { call } from '../../common/attempt';
import { type Choice, changeDesign, designer, type MenuComponent } from './changeComponent';
import { definitionOf } from './properties';

export const plainChoices: Readonly<Record<string, Choice>> = {
  CellChart: ({ id }) => changeDesign(id, 'CellChart'),
  DEL: remove,
  IMAGE_DEL: ({ id }) => changeDesign(id, 'IMAGE_DEL'),
  UseFF: ({ id }) => changeDesign(id, 'UseFF'),
};

/** The value stands behind the key. */
const set =
  (option: string): Choice =>
  ({ id }, value) =>
    changeDesign(id, option, value);

export const plainSettings: Readonly<Record<string, Choice>> = {
  Border: set('BorderType'),
  DelBanInd: set('DeleteInd'),
  Delete: removeNeedle,
  Direction: set('Direction'),
  FLElem: set('FLElem'),
  IMAGE_: set('IMAGE_POS'),
  Speed: set('Speed'),
};

/** This one alone, whatever else is selected. */
function remove({ id }: MenuComponent): void {
  call(designer, { deleteOnly: [id] });
}

/** Menus count the needles of a gauge from 1. */
function removeNeedle({ id }: MenuComponent, needle: string): void {
  changeDesign(id, 'WIZARD_Gauge', `${Number(needle) - 1}_#IdxRemove#_${definitionOf(id)}`);
}
