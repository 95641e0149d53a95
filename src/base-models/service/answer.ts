import { configuration } from "@/base-models/constants/constants";
import { answering, showDoubt, showMessages } from "@/base-models/messages";
import type { BatchAnswer, Request } from "@/base-models/request";
import { nls } from "@/resources/nls/service-base";
import { waiting } from "./askers";
import type { Reply } from "./reply";
import { endSession, isOver, sessionExpired } from "./session";
import { state } from "./state";
import { keepTokens } from "./tokens";
import { isAlike } from "./twice";

/**
 * Processes a response: takes its request tokens and the server's time, notices the end of the session, and shows the server's messages,
 * unless those who asked no longer wait for them.
 */
export function receive(reply: Omit<Reply, "outcome">, request: Partial<Request>): void {
  if (request.apiType !== "external") takeNews(reply);
  for (const { header } of partsOf(reply) ?? []) keepTokens(header?.["x-nonce"], 1);
  const { askers } = request;
  const heard = askers && waiting(askers);
  if (!heard) tell(reply, request);
  else if (heard.length) answering(heard, () => tell(reply, request));
}

function tell(reply: Omit<Reply, "outcome">, { showMessage = true, showsResults, timeoutMessage }: Partial<Request>): void {
  const parts = partsOf(reply);
  if (timeoutMessage && reply.statusText === "timeout") showMessages(null, [timeoutMessage]);
  else if (sessionExpired.get() || isAlike(reply) || reply.lacks)
    return; // a dialog or the screen itself explains it
  else if (parts ? showMessage && !showsResults && parts.some(({ status }) => status >= 400) : showMessage || reply.status === 417)
    showMessages(reply);
}

/**
 * Tells the user that a write may have been carried out, and where to check. The request's `unknownText` replaces this message, and so does
 * a `timeoutMessage` that was just shown.
 */
export function tellDoubt({ statusText }: Pick<Reply, "statusText">, { timeoutMessage, unknownText }: Request, toLookUp: string): void {
  if (unknownText) showMessages(null, [unknownText]);
  else if (!(timeoutMessage && statusText === "timeout")) showDoubt(nls.unsure, toLookUp);
}

/** Takes the request tokens, the server's time and the end of the session from a response. */
function takeNews({ status, silent, responseJSON, getResponseHeader }: Omit<Reply, "outcome">): void {
  const hasTokens = keepTokens(getResponseHeader("x-nonce"));
  if (status) state.nonceEnabled = hasTokens; // a lost connection says nothing about tokens
  const time = Date.parse(getResponseHeader("Date") ?? "");
  if (time) configuration.currentServerDate = new Date(time);
  if (isOver(status)) endSession(status, silent ? "" : responseJSON?.message?.detail);
}

/** Returns the responses to the parts of a batch. Undefined if this isn't the response to a batch. */
function partsOf({ getResponseHeader, responseJSON }: Omit<Reply, "outcome">): BatchAnswer["batchDetailResponseDTOList"] | undefined {
  const { batchDetailResponseDTOList: parts } = (responseJSON ?? {}) as Partial<BatchAnswer>;
  return getResponseHeader("BATCH_ID") && Array.isArray(parts) ? parts : undefined;
}
