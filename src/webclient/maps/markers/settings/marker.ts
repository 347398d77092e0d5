/** One place on the map, with what its member shows there. */
import { page } from '../../../../page';
import './frameSettings';

export interface Marker {
  /** Its position among the map's markers. */
  index: number;
  /** The member's description, and on the next line that of the period. */
  desc: string;
  /** In degrees: texts, as the dashboard wrote them, and numbers on the map kit. */
  longitud: string | number;
  latitud: string | number;
  /** The formatted values. The first is the one that titles show. */
  datas: string[];
  /** The address of its picture. */
  img: string;
  /** CSS of the value in the marker's window. */
  style: string;
  indKey: string;
  /** The key of the member that stands there. */
  dimKey: string;
  /** The dashboard that it leads to, written as `sScsKeyDefault`; empty or "-1" for none. */
  scsKey: string;
  /** Whether it lies near the chosen place. Missing until one is chosen. */
  bVisible?: 0 | 1;
}

/** From the fields in which the dashboard writes it. The one for the size of its picture is not the marker's. */
export function markerFrom(fields: readonly string[], index: number): Marker {
  const [desc = '', longitude = '', latitude = '', values = '', img = '', _size, ...others] = fields;
  const [style = '', indKey = '', dimKey = '', scsKey = ''] = others;
  const name = desc.replace('_EnterSep_', '\n');
  return Marker(index, name, longitude, latitude, values, img, style, indKey, dimKey, scsKey);
}

/** The member's name and that of the period, which a "°" may part. A text in lines has it as it is: "3° Zone". */
function inLines(description: string): string {
  return description.includes('\n') ? description : description.replace('°', '\n');
}

export function Marker(
  index: number,
  description: string,
  longitude: string | number,
  latitude: string | number,
  values: string | number,
  img: string,
  style: string,
  indKey: string,
  dimKey: string,
  scsKey: string,
): Marker {
  const inDegrees = (text: string | number) => (page.bMapKit ? Number.parseFloat(String(text)) : text);
  return {
    index,
    desc: inLines(description),
    longitud: inDegrees(longitude),
    latitud: inDegrees(latitude),
    datas: String(values).split('*'),
    img,
    style,
    indKey,
    dimKey,
    scsKey,
  };
}
