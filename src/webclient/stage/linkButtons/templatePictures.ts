/** The picture of the same name for another look of the menus: "mm_refresh.png" and "_3" make "mm_refresh_3.png". */
export function replaceImgName(address: string, ending: string): string {
  return address.replace(/\.(?=[^./]*$)/, `${ending}.`);
}
