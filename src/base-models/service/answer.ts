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

/** Takes what the bank's answers bring for the calls after them, and shows what the server says. */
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
    return; // a dialog says why, or the screen does
  else if (parts ? showMessage && !showsResults && parts.some(({ status }) => status >= 400) : showMessage || reply.status === 417)
    showMessages(reply);
}

/** Tells that something may have been done, and how the user finds out, unless the screen has said it in its own words. */
export function tellDoubt({ statusText }: Pick<Reply, "statusText">, { timeoutMessage, unknownText }: Request, toLookUp: string): void {
  if (unknownText) showMessages(null, [unknownText]);
  else if (!(timeoutMessage && statusText === "timeout")) showDoubt(nls.unsure, toLookUp);
}

/** Tokens, the time, the end of the session. */
function takeNews({ status, silent, responseJSON, getResponseHeader }: Omit<Reply, "outcome">): void {
  const hasTokens = keepTokens(getResponseHeader("x-nonce"));
  if (status) state.nonceEnabled = hasTokens; // a lost connection says nothing about tokens
  const time = Date.parse(getResponseHeader("Date") ?? "");
  if (time) configuration.currentServerDate = new Date(time);
  if (isOver(status)) endSession(status, silent ? "" : responseJSON?.message?.detail);
}

/** The answers in a batch's answer. */
function partsOf({ getResponseHeader, responseJSON }: Omit<Reply, "outcome">): BatchAnswer["batchDetailResponseDTOList"] | undefined {
  const { batchDetailResponseDTOList: parts } = (responseJSON ?? {}) as Partial<BatchAnswer>;
  return getResponseHeader("BATCH_ID") && Array.isArray(parts) ? parts : undefined;
}
