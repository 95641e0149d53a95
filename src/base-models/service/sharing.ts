import { configuration } from "@/base-models/constants/constants";
import type { Answer, FailedCall, Request } from "@/base-models/request";
import { type AddressValues, addressInUnit, addressOfRequest } from "./address";
import { type Askers, askersNow, goOnFor, waiting } from "./askers";
import { sendRequest } from "./send";
import { state } from "./state";

/** Sends a read. Identical reads share one call while it's pending and for some seconds after that. */
export function readShared(request: Request, values?: AddressValues): Promise<Answer> {
  const { dealings, reviewed } = state;
  const own = askersNow();
  const askers = request.showMessage === false ? [] : [...own]; // other screens that share the call may still want its message
  const read = { ...request, type: "GET", askers, showMessage: true };
  const answer = request.throttle === false ? sendRequest(read, values) : shared(read, values, askers);
  const goOn = () => goOnFor(own);
  answer.then(goOn, goOn);
  // Reads for a decided request return records as they were on that day. These versions aren't the ones that are changed now.
  const place = addressInUnit(request, addressOfRequest(request, values));
  if (!reviewed) answer.then((found) => dealings.versions.note(place, found.getResponseHeader("ETag"))).catch(() => {});
  return request.validationError ? check(answer, request.validationError) : answer;
}

function shared(request: Request, values: AddressValues | undefined, askers: Askers[number][]): Promise<Answer> {
  // An optional read succeeds without a record, where the same read fails for callers that need it. So they aren't shared.
  const key = `${state.reviewed} ${request.optional} ${addressInUnit(request, addressOfRequest(request, values))}`;
  const shared = state.reads.get(key);
  // A failed call is sent again for a caller that wants its message, if none of those that got the message is still waiting.
  if (shared && !(shared.hasFailed && askers.length && !waiting(shared.askers).length)) {
    shared.askers.push(...askers);
    return shared.answer;
  }

  const answer = sendRequest(request, values);
  const read = { answer, askers, hasFailed: false };
  state.reads.set(key, read);
  const forget = () => {
    if (state.reads.get(key) === read) state.reads.delete(key);
  };
  const forgetLater = () => setTimeout(forget, configuration.throttleSeconds * 1000);
  answer.then(forgetLater, ({ status }: FailedCall) => {
    read.hasFailed = true;
    // After a lost connection, or if the user gave up, the next read is sent again.
    if (status) forgetLater();
    else forget();
  });
  return answer;
}

/**
 * Forgets shared responses, as something was sent that may have changed the records. There are none if an element is shown without a page.
 */
export const clearReadCache = (): void => state.reads?.clear();

let asking = false;

/**
 * Call this before something is read again, so that the bank is asked instead of a shared response being used. Reads that start at the same
 * moment are still shared.
 */
export function skipReadCache(): void {
  if (asking) return;
  asking = true;
  setTimeout(() => {
    asking = false;
  });
  clearReadCache();
}

/** Fails with the text of `validationError` if the check fails. Otherwise it returns nothing. */
async function check(answer: Promise<Answer>, validationError: NonNullable<Request["validationError"]>): Promise<never> {
  const text =
    typeof validationError === "string"
      ? await answer.then(
          () => "",
          () => validationError,
        )
      : validationError(await answer);
  if (text) throw new Error(text);
  return undefined as never;
}
