/** The bubbles of marker maps: pictures that are drawn on request, in the sizes and colours of the markers. */
import { html } from '../server/markup';
import { notFound, type PageRequest, type Reply } from '../server/request';

interface Bubble {
  size: number;
  colour: string;
}

/** By the beginning of their files' names, with the size of all pictures. The oldest go. */
const drawn = new Map<string, readonly Bubble[]>();
const MOST = 100;
const PICTURE = 50;

export function drawBubbles({ form, query }: PageRequest): Reply {
  const callback = /^endMakingBubbles\('MAP\d+'\)$/.exec(query.get('jsonpCallback') ?? '')?.[0];
  if (!callback) return notFound;
  const colours = (form.get('color') ?? '').split(',');
  const sizes = (form.get('val') ?? '').split(',').map(Number);
  drawn.set(
    form.get('fileName') ?? '',
    sizes.map((size, at) => ({ size, colour: colours[at] ?? '' })),
  );
  for (const name of [...drawn.keys()].slice(0, -MOST)) drawn.delete(name);
  return { status: 200, headers: { 'Content-Type': 'text/javascript' }, body: `${callback};` };
}

export function bubblePicture({ parts }: PageRequest): Reply {
  const [, name = '', number] = /^(.*)_(\d+)$/.exec(parts.bubble ?? '') ?? [];
  const bubble = drawn.get(name)?.[Number(number)];
  if (!bubble) return notFound;
  const middle = PICTURE / 2;
  const { text } = html`<svg xmlns="http://www.w3.org/2000/svg" width="${PICTURE}" height="${PICTURE}">\
<circle cx="${middle}" cy="${middle}" r="${bubble.size / 2}" fill="${bubble.colour}" fill-opacity="0.55" stroke="${bubble.colour}"/></svg>`;
  return { status: 200, headers: { 'Content-Type': 'image/svg+xml' }, body: text };
}
