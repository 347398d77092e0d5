import { expect, test } from 'vitest';
import { type DesignedBox, draft } from './design';
import { placesOnPhone } from './onPhone';
import { slideOf } from './slideShows';
import { templates } from './templates';

const WIDTH = 390;

test.each<[string, readonly DesignedBox[]]>([
  ['the one that a server starts with', draft().components],
  ...templates.map(({ name, components }): [string, readonly DesignedBox[]] => [name, components]),
])('on a phone all of a designed dashboard can be seen: %s', (_, components) => {
  const boxes = placesOnPhone({ ...draft(), components: [...components] });
  expect(boxes.map(({ id }) => id)).toEqual(components.map(({ id }) => id));
  expect(boxes.filter(({ left, width }) => left < 0 || left + width > WIDTH)).toEqual([]);
  const outside = boxes.filter((box) => !slideOf(box, boxes));
  const covered = outside.filter((box, at) =>
    outside.slice(at + 1).some((other) => {
      const isBeside = box.left + box.width <= other.left || other.left + other.width <= box.left;
      const isApart = box.top + box.height <= other.top || other.top + other.height <= box.top;
      return (box.column ?? 0) === (other.column ?? 0) && !isBeside && !isApart;
    }),
  );
  expect(covered).toEqual([]);
});

test('on a phone pictures keep their shape', () => {
  const sizes = [100, 800].map((width) => {
    const picture = { id: '20_1', left: 500, top: 10, width, height: width / 2 };
    const [box] = placesOnPhone({ ...draft(), components: [picture] });
    return (box?.width ?? 0) / (box?.height ?? 1);
  });
  expect(sizes).toEqual([2, 2]);
});

test('on a phone nothing makes room for the hidden table of a chart', () => {
  const place = { left: 20, width: 400, height: 200 };
  const boxes = placesOnPhone({
    ...draft(),
    components: [
      { id: '155_2', ...place, top: 210, isHidden: true },
      { id: '170_2', ...place, top: 440 },
      { id: '155_3', ...place, top: 210 },
    ],
  });
  const [, chart, table] = boxes;
  const isInOtherColumn = chart?.column !== table?.column;
  expect(isInOtherColumn || (chart?.top ?? 0) >= (table?.top ?? 0) + (table?.height ?? 0)).toBe(true);
});

test('on a phone there is room for what lies over something lower', () => {
  const place = { left: 500, width: 400, height: 200 };
  const boxes = placesOnPhone({
    ...draft(),
    components: [
      { id: '170_1', ...place, top: 100 },
      { id: '180_1', ...place, top: 110 },
      { id: '115_1', ...place, top: 400 },
      { id: '155_1', ...place, top: 700, height: 400 },
    ],
  });
  const [, map, value] = boxes;
  expect(value?.column).toBe(map?.column);
  expect(value?.top).toBeGreaterThanOrEqual((map?.top ?? 0) + (map?.height ?? 0));
});
