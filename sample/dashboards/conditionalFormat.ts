/** In conditions, the value whose look they decide. */
export const OWN_VALUE = '//*MySelft*//';

/** How something looks while a condition holds. Several are joined by "_XWSep_". */
export function conditionalFormat(name: string, condition: string, foreColor: string, backColor: string): string {
  return ['1', name, condition, '', '', '1', '0', '0', foreColor, backColor].join('|');
}
