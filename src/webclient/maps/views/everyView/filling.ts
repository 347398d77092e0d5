export type Extent = Pick<DOMRect, 'x' | 'y' | 'width' | 'height'>;

/** How many times what is drawn in this box is enlarged, and where its origin goes then, so that it fills the room. */
export function fillingOf(room: Extent, box: Extent): { scale: number; x: number; y: number } {
  const scale = Math.min(room.width / box.width, room.height / box.height);
  return {
    scale,
    x: room.x + room.width / 2 - (box.x + box.width / 2) * scale,
    y: room.y + room.height / 2 - (box.y + box.height / 2) * scale,
  };
}
