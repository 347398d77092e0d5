import type { StagePage } from '../../../page';

/** Leads the address of a repository's image to where this page finds the repository. */
export function ParsePathImg(address: string): string {
  const [, image] = /projects\/.*?\/images\/(.*)$/s.exec(address) ?? [];
  return image === undefined ? address : `${(window as unknown as StagePage).repository}/images/${image}`;
}

export function getValidImageSrc(address: string): string {
  return address.replace(/[%# ]/g, encodeURIComponent);
}
