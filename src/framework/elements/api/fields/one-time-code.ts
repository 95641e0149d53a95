import type { MouseEvent } from "react";

const kind = "one-time-code";

type Press = MouseEvent<HTMLInputElement>;

const selecting = {
  // A press on what is selected would end the selection, and only after the click.
  onMouseDown: ({ currentTarget }: Press) => currentTarget.setSelectionRange(0, 0),
  onClick: ({ currentTarget }: Press) => currentTarget.select(),
};

/** A code is typed as a whole: another one takes the place of what stands there. */
export const typedWhole = (autoComplete?: string) => (autoComplete === kind ? selecting : undefined);

/** Makes ready for another try after a code was refused. */
export function selectCode(form: HTMLFormElement | null): void {
  const code = form?.querySelector<HTMLInputElement>(`input[autocomplete=${kind}]`);
  if (!code?.value || form?.querySelector("[aria-invalid=true]")) return;
  code.focus();
  code.select();
}
