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

const codeIn = (form: HTMLFormElement | null | undefined) => form?.querySelector<HTMLInputElement>(`input[autocomplete=${kind}]`);

/** Leads to where a form's code is typed. */
export function toCode(form: HTMLFormElement | null | undefined): void {
  const code = codeIn(form);
  code?.focus();
  code?.select();
}

/** Makes ready for another try after a code was refused. */
export function selectCode(form: HTMLFormElement | null): void {
  if (codeIn(form)?.value && !form?.querySelector("[aria-invalid=true]")) toCode(form);
}
