import { worded } from "../data/application-messages";
import { Refusal } from "./refusal";
import { stored } from "./state";

/** Some banks refuse requests with status 200 and say so only in the body. Pages must not take that for success. */
export const manners = stored(() => ({ refusesInside: false }));

export const mannered = async (answer: Response): Promise<Response> =>
  manners.refusesInside && answer.status === 400
    ? Response.json({ status: { result: "FAILURE", ...(await answer.json()) } }, { headers: answer.headers })
    : answer;

/** The response to a request that failed with this error. */
export function refusalAnswer(error: unknown, locale?: string | null): Response {
  if (error instanceof Refusal)
    return Response.json(
      { ...error.more, message: worded(error.reason, error.sentence, locale) },
      { status: error.status, headers: error.headers },
    );
  console.error(error);
  return Response.json({ message: { code: "PERN_COM_0500", detail: `The sandbox bank failed: ${error}`, type: "ERROR" } }, { status: 500 });
}
