/** Where alignments put a component, and how large it becomes, next to the main selection. */
import type { Box } from '../committing/boxes';

type Alignment = (main: Box, other: Box) => Partial<Box>;

export const ALIGNMENTS: Readonly<Record<string, Alignment | undefined>> = {
  alignm_left: ({ left }) => ({ left }),
  alignm_vert: ({ left, width }, other) => ({ left: left + width / 2 - other.width / 2 }),
  alignm_right: ({ left, width }, other) => ({ left: left + width - other.width }),
  alignm_up: ({ top }) => ({ top }),
  alignm_hor: ({ top, height }, other) => ({ top: top + height / 2 - other.height / 2 }),
  alignm_down: ({ top, height }, other) => ({ top: top + height - other.height }),
};

/** What takes the size of the main selection has its inner parts laid out anew. */
export const SAME_SIZES = {
  adjustmentwidth: ({ width }) => ({ width }),
  adjustmentheight: ({ height }) => ({ height }),
  adjustmentsize: ({ width, height }) => ({ width, height }),
} satisfies Record<string, Alignment>;
