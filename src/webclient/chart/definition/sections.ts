/** Definitions as the texts of their parts, for who changes some and keeps the others letter by letter. */
import type { ChartOverrides } from '../model/drawingState';
import { readTagged, text, type ValueOf, writeTagged } from './formats';

const plain = text();

const sections = {
  pos: ['|POS|', plain],
  effects: ['|EFFECTS|', plain],
  pie: ['|PIE|', plain],
  tit: ['|TIT|', plain],
  colors: ['|COLORS|', plain],
  idx: ['|IDX|', plain],
  stripes: ['|STRIPES|', plain],
  axis: ['|AXIS|', plain],
  grid: ['|GRID|', plain],
  reg: ['|REG|', plain],
  ser: ['|SER|', plain],
} as const;

/** The parts without their closing tags. */
export type DefinitionParts = { -readonly [Name in keyof typeof sections]: ValueOf<(typeof sections)[Name][1]> };

/** Also gives what stands behind the parts. */
export function cutDefinition(definition: string): [parts: DefinitionParts, rest: string] {
  return readTagged(sections, definition);
}

export function joinDefinition(parts: DefinitionParts, rest: string): string {
  return writeTagged(sections, parts) + rest;
}

/** The parts with those that the wizard or a command has replaced. */
export function withOverrides(parts: DefinitionParts, overrides: ChartOverrides): DefinitionParts {
  return {
    ...parts,
    effects: overrides.Efectos ?? parts.effects,
    pie: overrides.PieSrc ?? parts.pie,
    tit: overrides.Titulos ?? parts.tit,
    colors: overrides.Colors ?? parts.colors,
    axis: overrides.Ejes ?? parts.axis,
    grid: overrides.Grid ?? parts.grid,
    reg: overrides.Reg ?? parts.reg,
    ser: overrides.Series ?? parts.ser,
  };
}
