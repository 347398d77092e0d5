/** Buttons that change the numbers of other components: by an operand, "10 % more", or a divisor, "Thousands". */
import type { Component } from '../dashboards/dashboard';
import type { View } from '../dashboards/view';
import type { DesignedBox } from './design';
import { buttonsFor, DIVISOR, OPERAND } from './links';

type Field = 'pOPE' | 'pOPD';

/** The same for all buttons: the one that was pressed last counts. */
export function chosenOperandField(field: Field): string {
  return `${field}1`;
}

/** What is chosen stays with the page, and comes back with it. */
export const operandInputs = ({ form }: View): Record<string, string> =>
  Object.fromEntries(
    (['pOPE', 'pOPD'] as const).map(chosenOperandField).map((field) => [field, form.get(field) ?? '']),
  );

/** "110_3,1": the pressed button, and the key of what was chosen there. */
export function withOperands(component: Component, { id }: DesignedBox, all: readonly DesignedBox[]): Component {
  const buttons = { pOPE: buttonsFor(id, [OPERAND], all), pOPD: buttonsFor(id, [DIVISOR], all) };
  if (!component.showsData || buttons.pOPE.length + buttons.pOPD.length === 0) return component;
  const chosen = (view: View, field: Field): number | undefined => {
    const [pressed, key] = (view.form.get(chosenOperandField(field)) ?? '').split(',');
    return buttons[field].some((button) => button.id === pressed) ? Number(key) : undefined;
  };
  const own = (view: View): View => ({
    ...view,
    ...(buttons.pOPE.length > 0 && { operand: chosen(view, 'pOPE') ?? -1 }),
    ...(buttons.pOPD.length > 0 && { divisor: Math.max(chosen(view, 'pOPD') ?? 1, 1) }),
  });
  const { declare, refill } = component;
  return {
    ...component,
    ...(declare && { declare: (view: View) => declare(own(view)) }),
    ...(refill && { refill: (view: View) => refill(own(view)) }),
  };
}
