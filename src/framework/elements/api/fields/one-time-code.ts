import type { MouseEvent } from "react";

const kind = "one-time-code";

type Press = MouseEvent<HTMLInputElement>;

const selecting = {
  // Pressing the mouse button on selected text would end the selection only after the click. So it's ended here.
  onMouseDown: ({ currentTarget }: Press) => currentTarget.setSelectionRange(0, 0),
  onClick: ({ currentTarget }: Press) => currentTarget.select(),
};

/** Makes a click select the whole code, so that another one replaces it. Undefined for other fields. */
export const typedWhole = (autoComplete?: string) => (autoComplete === kind ? selecting : undefined);

const codeIn = (form: HTMLFormElement | null | undefined) => form?.querySelector<HTMLInputElement>(`input[autocomplete=${kind}]`);

/** Moves the focus to the field for the one-time code, and selects what was typed there. */
export function toCode(form: HTMLFormElement | null | undefined): void {
  const code = codeIn(form);
  code?.focus();
  code?.select();
}

/**
 * Selects a code that was refused, so that the user can type another one. Does nothing if the field is empty, or if a field has an error.
 */
export function selectCode(form: HTMLFormElement | null): void {
  if (codeIn(form)?.value && !form?.querySelector("[aria-invalid=true]")) toCode(form);
}
