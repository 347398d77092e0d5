/** The addresses of dashboards. */

export function stagePage(stage: number | string): string {
  return `JOVREL_STAGE_${stage}.php`;
}

/** The dashboard that a drag value stands for, such as "STA,JOVREL_STAGE_12.php". */
export function numberOfStage(dragValue: string): number {
  return Number.parseInt(dragValue.slice(dragValue.indexOf('STAGE_') + 6), 10);
}
