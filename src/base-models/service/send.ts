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

/** What a batch sends. Its body is made anew each time, since every part has a token of its own. */
interface Parts {
  count: number;
  /** What each of them does. */
  deeds: (WriteKey | undefined)[];
  /** The addresses of what they change. */
  changed: string[];
  body(tokens: string[]): string;
  /** Reads the answer's parts: what became of each. */
  read(answer: Reply["responseJSON"]): Outcome[];
}

/**
 * Sends a call and settles with its final answer: where the bank wants a second factor, that to the call which brings it. Whoever wants twice what
 * waits already is asked once.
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

/** `open`: the request's own `error` hears of a challenge, too. */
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
    const { url, version, apiType } = request;
    reply = await lookedFor(reply, path, () => attempt({ url, version, apiType, showMessage: false }, values));
  }
  const outcomes = (reply.ok && parts?.read(reply.responseJSON)) || deeds.map(() => reply.outcome);
  noteOutcomes(outcomes, reply.status === 202 || !!(reply.responseJSON as { tokenAvailable?: boolean })?.tokenAvailable);
  // An earlier page's session has ended, and its cookie is gone now. A visitor has nothing to do with it.
  if (state.forVisitors && !state.nonceEnabled && isOver(reply.status) && !again) return attempt(request, values, parts, true);
  if (reply.status === 403 && !again && wasHandedOn(token)) return attempt(request, values, parts, true);
  receive(reply, request);
  const isToldOfAll = !reply.ok && !!request.unknownText; // what became of each part the screen tells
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

/** Another site may have signed the browser in as somebody else: the page belongs to the one whom it has greeted. */
function meet({ userName, partyId }: Met = { userName: "" }): void {
  if (state.staff && userName === state.staff) {
    endSession(420); // some banks answer the help desk in its own name once it has left the customer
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
 * A right may be lacking because the session is gone: its user was locked, or has signed out in another window. Or it's another's session, where
 * this page's tokens mean nothing.
 */
async function checkSession({ status, responseJSON }: Reply): Promise<void> {
  state.refusal = (status === 403 && responseJSON?.message?.detail) || "";
  await attempt(me).catch(() => {});
  state.refusal = "";
}
