import type { ServerMessage } from "@/base-models/request";

/** A sentence as staff maintain it, with places for its values: "The most is {1}." */
export interface Sentence {
  text: string;
  values: readonly unknown[];
}

/** A refusal's sentence with values in it: say`The most is ${limit}.` */
export const say = (parts: TemplateStringsArray, ...values: unknown[]): Sentence => ({
  text: parts.reduce((text, part, at) => `${text}{${at}}${part}`),
  values,
});

/** A sentence with its values in their places. */
export const filled = ({ text, values }: Sentence): string => text.replace(/\{(\d+)\}/g, (place, at) => String(values[at - 1] ?? place));

/** An answer that says no. Thrown from wherever the reason is found. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly reason: ServerMessage,
    readonly headers: Record<string, string> = {},
    /** What is told beside the reason. */
    readonly more: object = {},
    /** What staff maintain of it. */
    readonly sentence: Sentence = { text: reason.detail ?? "", values: [] },
  ) {
    super(reason.detail);
  }
}

/** Refuses a request for a reason of the business: `refuse("PERN_CHQ_0003", "This cheque is already paid.")`. */
export function refuse(code: string, why: string | Sentence, status = 400): never {
  const sentence = typeof why === "string" ? { text: why, values: [] } : why;
  throw new Refusal(status, { code, detail: filled(sentence), type: "ERROR" }, {}, {}, sentence);
}
