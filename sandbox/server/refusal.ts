import type { ServerMessage } from "@/base-models/request";

/** A sentence that staff can edit, with placeholders for its values, e.g. "The most is {1}." */
export interface Sentence {
  text: string;
  values: readonly unknown[];
}

/** A sentence for a refusal with values in it: say`The most is ${limit}.` */
export const say = (parts: TemplateStringsArray, ...values: unknown[]): Sentence => ({
  text: parts.reduce((text, part, at) => `${text}{${at}}${part}`),
  values,
});

/** Puts a sentence's values in place of its placeholders. */
export const filled = ({ text, values }: Sentence): string => text.replace(/\{(\d+)\}/g, (place, at) => String(values[at - 1] ?? place));

/** Refuses a request. It can be thrown wherever the reason is found. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly reason: ServerMessage,
    readonly headers: Record<string, string> = {},
    /** Members that the response has in addition to the reason. */
    readonly more: object = {},
    /** The sentence that staff can edit. */
    readonly sentence: Sentence = { text: reason.detail ?? "", values: [] },
  ) {
    super(reason.detail);
  }
}

/** Refuses a request for a business reason: `refuse("PERN_CHQ_0003", "This cheque is already paid.")`. */
export function refuse(code: string, why: string | Sentence, status = 400): never {
  const sentence = typeof why === "string" ? { text: why, values: [] } : why;
  throw new Refusal(status, { code, detail: filled(sentence), type: "ERROR" }, {}, {}, sentence);
}
