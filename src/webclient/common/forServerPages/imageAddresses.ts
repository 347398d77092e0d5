import type { StagePage } from '../../../page';

/** Leads the address of a repository's image to where this page finds the repository. */
export function ParsePathImg(address: string): string {
  const [, image] = /projects\/.*?\/images\/(.*)$/s.exec(address) ?? [];
  return image === undefined ? address : `${(window as unknown as StagePage).repository}/images/${image}`;
}

export function getValidImageSrc(address: string): string {
  return address.replace(/[%# ]/g, encodeURIComponent);
}

/** The picture of the same name for another look of the menus: "mm_refresh.png" and "_3" make "mm_refresh_3.png". */
export function replaceImgName(address: string, ending: string): string {
  return address.replace(/\.(?=[^./]*$)/, `${ending}.`);
}
