import { expect, test, vi } from 'vitest';
import { startSlideShows } from './slideShows';

test('a slide brings the components that belong to it', async () => {
  const shSlideComps = vi.fn();
  Reflect.set(window, 'shSlideComps', shSlideComps);
  document.body.innerHTML = `
    <div id="335_4" class="swiper-container" style="width:300px" data-activeslide-0="a" data-activeslide-1="b">
      <div class="swiper-wrapper"><div class="swiper-slide">1</div><div class="swiper-slide">2</div></div>
      <div class="swiper-pagination"></div>
    </div>`;
  startSlideShows();
  document.querySelectorAll<HTMLElement>('.swiper-pagination-bullet')[1]?.click();
  await vi.waitFor(() => expect(shSlideComps).toHaveBeenCalledWith('335_4', 'b', undefined, false));
});
