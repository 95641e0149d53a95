/** Whether a text holds what somebody looks for, in any case. Where nothing is looked for, every text does. */
export const holds = (text: string | null | undefined, wanted: string): boolean =>
  (text ?? "").toLowerCase().includes(wanted.trim().toLowerCase());
