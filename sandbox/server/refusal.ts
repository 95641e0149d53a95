import type { ServerMessage } from "@/base-models/request";
import { filled, worded } from "../data/application-messages";
import { stored } from "./state";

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

/** Some banks answer whatever they refuse with a status of 200, and say so inside: a fault that a page must not take for success. */
export const manners = stored(() => ({ refusesInside: false }));

export const mannered = async (answer: Response): Promise<Response> =>
  manners.refusesInside && answer.status === 400
    ? Response.json({ status: { result: "FAILURE", ...(await answer.json()) } }, { headers: answer.headers })
    : answer;

/** The answer to a request that failed with this error. */
export function refusalAnswer(error: unknown, locale?: string | null): Response {
  if (error instanceof Refusal)
    return Response.json(
      { ...error.more, message: worded(error.reason, error.sentence, locale) },
      { status: error.status, headers: error.headers },
    );
  console.error(error);
  return Response.json({ message: { code: "PERN_COM_0500", detail: `The sandbox bank failed: ${error}`, type: "ERROR" } }, { status: 500 });
}
