import { characterEncoding } from "@/base-models/character-encoding";
import { showMessages } from "@/base-models/messages";
import { getInstance } from "@/base-models/platform";
import type { Answer, FailedCall, Request } from "@/base-models/request";
import { challengeOf, showAuthScreen } from "@/base-models/second-factor";
import { type AddressValues, addressInUnit, addressOfRequest, fillAddress } from "./address";
import { receive, tellDoubt } from "./answer";
import { headersOf } from "./headers";
import { waitIfLeaving } from "./leaving";
import type { Outcome } from "./outcome";
import { pending } from "./pending";
import { tokensFor } from "./refill";
import { doneBefore, forgetOldWrites, lookedFor, noteLeaving, type WriteKey, writeKeyOf } from "./repeat";
import { asFailedCall, askBank, inOwnWords, lookedUp, notSent, type Reply } from "./reply";
import { beginForAnother, endSession, isOver } from "./session";
import { state } from "./state";
import { wasHandedOn } from "./tokens";
import { isAlike, wantedTwice } from "./twice";

/** The parts of a batch. The body is written again for each try, as every part has a token of its own. */
interface Parts {
  count: number;
  /** Identifies what each part does. Undefined for a part that may be repeated. */
  deeds: (WriteKey | undefined)[];
  /** The addresses that the parts change. */
  changed: string[];
  body(tokens: string[]): string;
  /** Reads the outcome of each part from the response. */
  read(answer: Reply["responseJSON"]): Outcome[];
}

/**
 * Sends a call and returns its final response. If the bank asks for a second factor, that's the response to the call that contains it. If
 * the same request already awaits approval, the user is asked once whether to send this one as well.
 */
export function sendRequest(request: Request, values?: AddressValues, parts?: Parts): Promise<Answer> {
  let consent = {};
  const once = async (one: Request): Promise<Answer> => {
    try {
      return await attempt({ ...one, headers: { ...one.headers, ...consent } }, values, parts);
    } catch (failed) {
      if (!isAlike(failed as FailedCall)) throw failed;
      if (!(await wantedTwice(failed as FailedCall))) throw notSent();
      consent = { "X-Wanted-Twice": "Y" };
      return once(one);
    }
  };
  return withSecondFactor(request, values, once, !parts && !request.formData);
}

/**
 * Asks the user for a second factor if the bank requires one, and then sends the call again. `open`: the request's own `error` is called
 * for the challenge, too.
 */
export function withSecondFactor<T>(
  request: Request,
  values: AddressValues | undefined,
  once: (request: Request) => Promise<T>,
  open = true,
): Promise<T> {
  const answer = once(request).catch((failed: FailedCall) => {
    if (failed.status !== 417 || !challengeOf(failed)) throw failed;
    if (open) request.error?.(failed);
    const waiting = { ...request, url: fillAddress(request.url, values) };
    return showAuthScreen(failed, waiting, (proof) => once({ ...request, headers: { ...request.headers, ...proof } }));
  });
  answer.catch((failed: FailedCall) => request.error?.(failed));
  return answer;
}

async function attempt(request: Request, values?: AddressValues, parts?: Parts, again = false): Promise<Answer> {
  const deeds = parts?.deeds ?? [writeKeyOf(request, values)];
  const done = await doneBefore(deeds, parts ? { unknownText: request.unknownText } : request);
  const platform = await getInstance();
  const { versions } = state.dealings;
  if (request.nonceRequired) state.nonceEnabled = true;
  const [token, ...others] = await tokensFor(1 + (parts?.count ?? 0));

  const { type: method = "GET", data, formData, dataType } = request;
  const path = addressOfRequest(request, values);
  const write = method === "GET" || parts || request.beforeSend || request.repeatable || request.readOnly ? "" : `${method} ${path}`;
  if (state.stopped) {
    await waitIfLeaving();
    throw notSent();
  }
  if (state.writes.has(write)) {
    showMessages({ ...notSent(), responseJSON: inOwnWords("underWay") });
    throw notSent();
  }

  const headers = new Headers(headersOf(request, path, platform, token));
  if (!formData && !headers.has("Content-Type")) headers.set("Content-Type", request.contentType ?? "application/json");
  const server = request.apiType === "external" ? "" : platform.callBehaviour("getServerURL");
  const query = method === "GET" && data ? `${path.includes("?") ? "&" : "?"}${data}` : "";
  const body = method === "GET" ? undefined : (parts?.body(others) ?? formData ?? data);
  if (write) state.writes.add(write);
  const noteOutcomes = noteLeaving(deeds);
  let reply = done ?? (await pending(askBank(`${server}${path}${query}`, { method, headers, body }, request), request.selfLoader));

  state.writes.delete(write);
  if (method !== "GET" && !request.readOnly) state.reads.clear(); // what was read before may have changed
  const changed = parts?.changed ?? (method === "GET" || request.readOnly || request.repeatable ? [] : [path]);
  if (reply.outcome !== "refused") for (const one of changed) versions.forget(addressInUnit(request, one));
  if (reply.status === 412) versions.refused(addressInUnit(request, path));
  if (reply.outcome !== "made") reply = await lookedUp(reply, request.findOutcome);
  if (method === "DELETE" && !dataType) {
    const { version, apiType, recordUrl: url = request.url } = request;
    reply = await lookedFor(reply, path, () => attempt({ url, version, apiType, showMessage: false }, values));
  }
  const outcomes = (reply.ok && parts?.read(reply.responseJSON)) || deeds.map(() => reply.outcome);
  noteOutcomes(outcomes, reply.status === 202 || !!(reply.responseJSON as { tokenAvailable?: boolean })?.tokenAvailable);
  // The session of an earlier page has ended, which doesn't concern a visitor. Its cookie is gone now, so the call is sent again.
  if (state.forVisitors && !state.nonceEnabled && isOver(reply.status) && !again) return attempt(request, values, parts, true);
  if (reply.status === 403 && !again && wasHandedOn(token)) return attempt(request, values, parts, true);
  receive(reply, request);
  const isToldOfAll = !reply.ok && !!request.unknownText; // otherwise, the screen shows the outcome of each part
  if (outcomes.some((outcome, at) => outcome === "unknown" && (deeds[at] || isToldOfAll)))
    tellDoubt(reply, request, deeds.find(Boolean)?.call ?? "");
  if (path !== addressOfRequest(me)) {
    if ([401, 403].includes(reply.status) && state.userName) checkSession(reply);
  } else if (reply.status === 401 && state.userName) endSession(reply.status);
  else if (reply.ok) meet((reply.responseJSON as { userProfile?: Met }).userProfile);

  if (!reply.ok) throw asFailedCall(reply);
  const answer = parts || dataType ? reply.responseJSON : characterEncoding(reply.responseJSON);
  if (write) state.answered.set(answer!, write);
  return Object.assign(answer!, { getResponseStatus: () => reply.status, getResponseHeader: reply.getResponseHeader });
}

const me = { url: "me", showMessage: false };

interface Met {
  userName: string;
  partyId?: { value: string };
}

/**
 * Notes who is signed in. Another site may have signed in a different user in this browser. This page still belongs to the previous one, so
 * it starts again.
 */
function meet({ userName, partyId }: Met = { userName: "" }): void {
  if (state.staff && userName === state.staff) {
    endSession(420); // some banks return the help desk's own user once it has stopped acting for the customer
    throw notSent();
  }
  if (state.userName && userName && userName !== state.userName && !state.forVisitors) {
    beginForAnother();
    throw notSent();
  }
  state.userName = userName;
  state.party = partyId?.value ?? "";
  forgetOldWrites();
}

/**
 * Checks whether a call was refused because the session is over: the user was locked, or has signed out in another window. It may also be
 * another user's session, for which this page's tokens aren't valid.
 */
async function checkSession({ status, responseJSON }: Reply): Promise<void> {
  state.refusal = (status === 403 && responseJSON?.message?.detail) || "";
  await attempt(me).catch(() => {});
  state.refusal = "";
}
