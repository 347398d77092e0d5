/** The bullets under a slide show are seen on any background. */
import { luminance_get } from '../../common/colours/brightness';
import { GetElementWithId } from '../../common/elements';

/** Above this brightness black can be seen better than white. */
const BRIGHT = 180;
const DARK = '#000000';

export function addSwiperBulletsCustomStyle(): void {
  const background = GetElementWithId('backimgstg');
  const brightness = background && luminance_get(colourOf(background));
  if (brightness === null) return;
  const bullets = {
    'bullet-inactive-color': brightness > BRIGHT ? '#000000' : '#FFFFFF',
    'bullet-inactive-opacity': '0.5',
    'bullet-opacity': '1',
    color: '#E9893C',
  };
  for (const [name, value] of Object.entries(bullets))
    document.body.style.setProperty(`--swiper-pagination-${name}`, value);
}

/** The sample images have their colour in their names, "bg_sample_F0F0F0.png"; anything else counts as dark. */
function colourOf(background: Element): string {
  const { backgroundImage, backgroundColor } = getComputedStyle(background);
  if (backgroundImage === 'none') return isTransparent(backgroundColor) ? DARK : backgroundColor;
  const [sample] = /[^/]*_sample_[^/]*$/.exec(backgroundImage) ?? [];
  const colour = sample?.split('_')[2]?.split('.', 1)[0];
  return colour && !colour.includes('#') ? `#${colour}` : DARK;
}

function isTransparent(colour: string): boolean {
  return colour === 'rgba(0, 0, 0, 0)';
}
