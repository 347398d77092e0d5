/** Without a map service, a picture takes the place of the map. */
import { GetElementWithId } from '../../../common/elements';

const ID = 'stillMap';

export function showStillPicture(): void {
  const place = GetElementWithId('map_canvas');
  if (!place || GetElementWithId(ID)) return;
  const picture = document.createElement('img');
  Object.assign(picture, { id: ID, src: 'images/googlemaps.jpg', alt: '' });
  Object.assign(picture.style, { border: '0', width: place.style.width, height: place.style.height });
  place.style.display = 'none';
  document.body.append(picture);
}
