import { expect, test } from 'vitest';
import { dimensionFile, stageFile } from './deviceFiles';

test('files on the device are named by the parameters that made them', () => {
  const fileOf = (destination: string) => stageFile(destination, 7);
  for (const plain of ['12', 'JOVREL_STAGE_12.php']) expect(fileOf(plain)).toBe('appcache_12_7.html');
  const check = 3421780262; // of "123456789", by which such checksums are compared
  expect(fileOf('JOVREL_STAGE_12_TD1.php?123456789')).toBe(`appcache_12_${check}_7.html`);
  expect(fileOf('JOVREL_STAGE_12.php?123456789&sactstg=datOffline')).toMatch(/^appcache_12_\d+_7\.html$/);
  const dimension = 'JOVREL_STAGE_12_paramDim_3.php?a=';
  expect(fileOf(`${dimension}dic+%5bx`)).toBe(fileOf(`${dimension}%5Bx`));
  expect(fileOf('JOVREL_STAGE_12.php?FILTERS=a b')).toBe(fileOf('JOVREL_STAGE_12.php?FILTERS=a+b'));
  const list = 'dimension.php?pParentName=&pParentName=a=b&pParentName=DIM2&nAuxStage=12';
  expect(dimensionFile(list, 'demo', 7).file).toBe('appcache_DIM2_demo_12_7.html');
});
