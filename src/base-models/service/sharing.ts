import { configuration } from "@/base-models/constants/constants";
import type { Answer, FailedCall, Request } from "@/base-models/request";
import { type AddressValues, addressInUnit, addressOfRequest } from "./address";
import { type Askers, askersNow, goOnFor, waiting } from "./askers";
import { sendRequest } from "./send";
import { state } from "./state";

/** A read. Identical ones share one call while it is on its way and for some seconds after. */
export function readShared(request: Request, values?: AddressValues): Promise<Answer> {
  const { dealings, reviewed } = state;
  const own = askersNow();
  const askers = request.showMessage === false ? [] : [...own]; // another screen that shares it may want to hear why it failed
  const read = { ...request, type: "GET", askers, showMessage: true };
  const answer = request.throttle === false ? sendRequest(read, values) : shared(read, values, askers);
  const goOn = () => goOnFor(own);
  answer.then(goOn, goOn);
  // What held on another day isn't what is changed now.
  const place = addressInUnit(request, addressOfRequest(request, values));
  if (!reviewed) answer.then((found) => dealings.versions.note(place, found.getResponseHeader("ETag"))).catch(() => {});
  return request.validationError ? check(answer, request.validationError) : answer;
}

function shared(request: Request, values: AddressValues | undefined, askers: Askers[number][]): Promise<Answer> {
  // What may lack is answered where the same read has failed for whoever needs it.
  const key = `${state.reviewed} ${request.optional} ${addressInUnit(request, addressOfRequest(request, values))}`;
  const shared = state.reads.get(key);
  // Whoever wants to hear why it has failed asks anew where nobody was told who is still there.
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
    // Where no answer came, or the user gave up, the next read is a new try.
    if (status) forgetLater();
    else forget();
  });
  return answer;
}

/** What was read may be another by now: something has been sent since. An element shown without a page has read nothing. */
export const clearReadCache = (): void => state.reads?.clear();

let asking = false;

/** Before something is read again: that is to reach the bank, not an answer that is still shared. What is read again at once is shared anew. */
export function skipReadCache(): void {
  if (asking) return;
  asking = true;
  setTimeout(() => {
    asking = false;
  });
  clearReadCache();
}

/** A check has no result: it fails, or it does not. */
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
