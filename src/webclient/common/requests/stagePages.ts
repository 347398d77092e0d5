/** The addresses of dashboards. */

export function stagePage(stage: number | string): string {
  return `JOVREL_STAGE_${stage}.php`;
}

/** What stands for the dashboard in its address: its number, or "blank" for none. */
export function stageIn(address: string): string {
  return address.replace('JOVREL_STAGE_', '').replace('.php', '').trim();
}

/** The dashboard that a drag value stands for, such as "STA,JOVREL_STAGE_12.php". */
export function numberOfStage(dragValue: string): number {
  return Number.parseInt(dragValue.slice(dragValue.indexOf('STAGE_') + 6), 10);
}
