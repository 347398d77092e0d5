import { beforeEach, expect, test, vi } from 'vitest';
import { page } from '../../../page';
import { startSlideShows } from './slideShows';

const shSlideComps = vi.fn();

beforeEach(() => {
  Reflect.set(window, 'shSlideComps', shSlideComps);
  document.body.innerHTML = `
    <div id="335_4" class="swiper-container" style="width:300px" data-activeslide-0="a" data-activeslide-1="b">
      <div class="swiper-wrapper"><div class="swiper-slide">1</div><div class="swiper-slide">2</div></div>
      <div class="swiper-pagination"></div>
    </div>`;
  startSlideShows();
});

test('a slide brings the components that belong to it', async () => {
  document.querySelectorAll<HTMLElement>('.swiper-pagination-bullet')[1]?.click();
  await vi.waitFor(() => expect(shSlideComps).toHaveBeenCalledWith('335_4', 'b', undefined, false));
});

test('a slide follows the finger, also on a dashboard that shows reduced', () => {
  document.body.style.transform = 'scale(0.5)';
  const slide = document.querySelector('.swiper-slide');
  const point = (type: string, clientX: number) =>
    slide?.dispatchEvent(new PointerEvent(type, { clientX, clientY: 5, bubbles: true, pointerId: 1, buttons: 1 }));
  point('pointerdown', 210);
  for (const x of [200, 100]) point('pointermove', x);
  expect(page.aSwipers['335_4']?.translate).toBe(-200);
  point('pointerup', 100);
  document.body.style.transform = '';
});
