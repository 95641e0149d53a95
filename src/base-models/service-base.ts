import { addEvent } from "./events";
import { type Answer, type BatchAnswer, type BatchPart, FailedCall, type Request, type Values } from "./request";
import { type AddressValues, withQuery } from "./service/address";
import { readDocument, readSample } from "./service/documents";
import { gathered } from "./service/gathering";
import { watchLeaving } from "./service/leaving";
import { otpLogin, sendLogin } from "./service/login";
import { pendingCalls } from "./service/pending";
import { sendRequest } from "./service/send";
import { clearReadCache, readShared } from "./service/sharing";
import { beginState, type Properties, type ReturnedRequest, state } from "./service/state";
import { withLists } from "./with-lists";

export { leavePage, leaveReads, showErrorsWhile } from "./service/askers";
export { lastUpdated, pendingCalls, whenAnswered, whenIdle } from "./service/pending";
export { getFirstTokens } from "./service/refill";
export { isWriting, missed, noteAction } from "./service/repeat";
export { beginForAnother, endReason, endSession, hasSession, sessionExpired, stopCalls } from "./service/session";
export { skipReadCache } from "./service/sharing";
export { forgetTokens } from "./service/tokens";

/** Takes a request and a value for each placeholder of its address. `With` is what the response has in addition to its record. */
type Operation<With = Answer> = <T extends object, Url extends string = string>(
  request: Request<Url, T>,
  ...values: Values<Url>
) => Promise<T & With>;

type OperationFor<Result> = <Url extends string>(request: Request<Url, Result>, ...values: Values<Url>) => Promise<Result>;

function formOf(parts: NonNullable<Request["form"]>): FormData {
  const formData = new FormData();
  for (const [name, part] of Object.entries(parts)) if (part !== undefined) formData.append(name, part);
  return formData;
}

/**
 * Creates an operation of the service. It writes a request's body, form and query, makes the request with `run`, and calls the request's
 * own `success` before the caller gets the response.
 */
function operation(run: (request: Request, values?: AddressValues) => Promise<unknown>) {
  return ({ body, form, ...request }: Request, values?: AddressValues): Promise<never> => {
    const written = { ...request, ...(body && { data: JSON.stringify(body) }), ...(form && { formData: formOf(form) }) };
    const answer = run(...withQuery(written, values)) as Promise<never>;
    if (request.success) answer.then(request.success, () => {});
    return answer;
  };
}

const by = (type: string) =>
  operation((request, values) => {
    const write = { ...request, type };
    return gathered(write, values) ?? sendRequest(write, values).finally(() => request.readOnly || clearReadCache());
  }) as Operation;

/** Sends all requests to the bank's server. A model declares what a call returns by its own return type, not by a type argument. */
export const baseService = {
  fetch: operation(async (request, values) =>
    withLists(await (gathered(request, values) ?? readShared(request, values)), request.lists),
  ) as Operation,
  add: by("POST"),
  patch: by("PATCH"),
  update: by("PUT"),
  remove: by("DELETE"),

  /** Reads data for a widget. While a dashboard is being designed, it returns the request's sample data, if there is any. */
  fetchWidget: operation(({ mockedUrl, ...request }, values) =>
    state.previewing && mockedUrl ? readSample({ ...request, url: mockedUrl }) : (gathered(request, values) ?? readShared(request, values)),
  ) as Operation,

  /** Reads one of the app's own JSON documents by its name. */
  fetchJSON: operation(readDocument) as Operation<unknown>,

  /** Sends the request's form. */
  uploadFile: operation((request, values) => sendRequest({ type: "POST", ...request }, values).finally(clearReadCache)) as Operation,

  /** Has the platform save or show a document. */
  downloadFile: operation(async (...call) => (await import("./service/downloads")).downloadDocument(...call)) as OperationFor<void>,

  /** Reads an image and returns an address that shows it. The request's `element` gets that address, too. */
  fetchImage: operation(async (...call) => (await import("./service/downloads")).showImage(...call)) as OperationFor<string>,

  /** Sends several calls in one. The response has a status for each of them. */
  batch: <T>(
    request: Request,
    { type }: { type?: string } = {},
    { batchDetailRequestList }: { batchDetailRequestList: BatchPart[] },
  ): Promise<Answer<BatchAnswer<T>>> =>
    operation(async () => {
      const { sendBatch } = await import("./service/batch");
      return sendBatch(request, type, batchDetailRequestList).finally(clearReadCache);
    })(request),

  login: sendLogin,
  otpLogin,

  /** Ends the session at the bank. */
  invalidateSession: (): Promise<Answer> => baseService.remove({ url: "session", dataType: "text" }),

  /** Returns the method and address of the write to which this is the response. */
  callOf: (answer: Answer): string | undefined => state.answered.get(answer),

  /** Makes what is sent from the present screen replace this request, which was sent back. */
  goOnWith(request: ReturnedRequest | undefined): void {
    state.dealings.replaces = request;
  },

  /** Changes a property of the service layer while the page runs. */
  props<Name extends keyof Properties>(name: Name, value: Properties[Name]): void {
    Object.assign(state, { [name]: value });
  },
};

/** Returns the record of this name from the bank's response: `fetchRecord("userDTO", { url: "users/{userId}" }, { userId })`. */
export const fetchRecord = async <Found, Url extends string = string>(
  name: string,
  request: Request<Url>,
  ...values: Values<Url>
): Promise<Found> =>
  withLists((await baseService.fetchWidget<Record<string, Found>, Url>(request, ...values))[name] as Found, request.lists);

/** Returns the list of this name from the bank's response. Empty if the bank has omitted it. */
export const fetchList = async <Entry, Url extends string = string>(
  name: string,
  request: Request<Url>,
  ...values: Values<Url>
): Promise<Entry[]> => (await fetchRecord<Entry[] | undefined, Url>(name, request, ...values)) ?? [];

/** Returns the only list in a response, for lists that have another name at each bank. */
export const fetchOnlyList = async <Entry, Url extends string = string>(
  request: Request<Url>,
  ...values: Values<Url>
): Promise<Entry[]> => {
  const answer: object = await baseService.fetchWidget(request, ...values);
  if (Array.isArray(answer)) return withLists([...answer], request.lists);
  return withLists(Object.entries(answer).find(([name, value]) => Array.isArray(value) && !/links$/i.test(name))?.[1] ?? [], request.lists);
};

/** Returns the only record in a response. Some banks send its members without a name around them. */
export const fetchOnlyRecord = async <Found, Url extends string = string>(
  request: Request<Url>,
  ...values: Values<Url>
): Promise<Found> => {
  const answer: object = await baseService.fetchWidget(request, ...values);
  const told = Object.entries(answer).filter(([, value]) => typeof value !== "function"); // forms couldn't copy functions
  const members = told.filter(([name]) => !/^(status|message)$|links$/i.test(name));
  return withLists(members.length === 1 ? members[0]![1] : (Object.fromEntries(told) as Found), request.lists);
};

/** Sets up the service layer with the locations of the bank's services. Each page does so before anything else. */
export function createService(properties: Properties): void {
  beginState(properties);
  pendingCalls.set(0);
  watchLeaving();
  addEvent("failed-calls", {
    element: window,
    eventName: "unhandledrejection",
    eventHandler(event) {
      // The user has been told already. So a screen that has nothing to add needs no handler of its own.
      if (event.reason instanceof FailedCall) event.preventDefault();
    },
  });
}
