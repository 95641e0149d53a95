import type { MouseEvent } from "react";

const kind = "one-time-code";

/** A code is typed as a whole: another one takes the place of what stands there. */
export const typedWhole = (autoComplete?: string) =>
  autoComplete === kind ? { onClick: (event: MouseEvent<HTMLInputElement>) => event.currentTarget.select() } : undefined;

/** Makes ready for another try after a code was refused. */
export function selectCode(form: HTMLFormElement | null): void {
  const code = form?.querySelector<HTMLInputElement>(`input[autocomplete=${kind}]`);
  if (!code?.value || form?.querySelector("[aria-invalid=true]")) return;
  code.focus();
  code.select();
}
