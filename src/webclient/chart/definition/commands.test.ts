import { expect, test } from 'vitest';
import { applyCommands, getValueForCommand } from './commands';

test('commands have values', () => {
  const commands = 'SeriesColor|@|255,65280|°|X|@|1';
  const keys = ['SeriesColor|@|', 'X|@|', 'Y|@|'];
  expect(keys.map((key) => getValueForCommand(commands, key))).toEqual(['255,65280', '1', '']);
});

test('commands change effects and colours of a definition', () => {
  const parts = { effects: Array(40).fill('-').join(), colors: '1@2|UserColors|-1,-1|ChartColors|' };
  applyCommands('DrawSubTotal|@|0|°|Chart3D|@|0|°|Other|@|5|°|UserColors|@|1@255', parts);
  expect(parts.effects.split(',').flatMap((value, at) => (value === '-' ? [] : [at, value]))).toEqual([28, '0']);
  expect(parts.colors).toBe('1@255|UserColors|-1,-1|ChartColors|');
});
