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

/** Takes a request and a value for each place of its address. `With` is what the answer has beside its record. */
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

/** Lets a request's own `success` know before the caller does. */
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

/** The one road to the bank's server. A model names what a call answers by its own return type, not by a type argument. */
export const baseService = {
  fetch: operation(async (request, values) =>
    withLists(await (gathered(request, values) ?? readShared(request, values)), request.lists),
  ) as Operation,
  add: by("POST"),
  patch: by("PATCH"),
  update: by("PUT"),
  remove: by("DELETE"),

  /** A widget's read. While a dashboard is being designed, it gives the sample data that the request names. */
  fetchWidget: operation(({ mockedUrl, ...request }, values) =>
    state.previewing && mockedUrl ? readSample({ ...request, url: mockedUrl }) : (gathered(request, values) ?? readShared(request, values)),
  ) as Operation,

  /** Reads one of the app's own JSON documents by its name. */
  fetchJSON: operation(readDocument) as Operation<unknown>,

  /** Sends the request's form. */
  uploadFile: operation((request, values) => sendRequest({ type: "POST", ...request }, values).finally(clearReadCache)) as Operation,

  /** Has the platform save or show a document. */
  downloadFile: operation(async (...call) => (await import("./service/downloads")).downloadDocument(...call)) as OperationFor<void>,

  /** Reads an image and gives an address to show it by, also to the request's element. */
  fetchImage: operation(async (...call) => (await import("./service/downloads")).showImage(...call)) as OperationFor<string>,

  /** Several calls in one, each with a status of its own in the answer. */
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

  /** The write that was answered so: its method and address. */
  callOf: (answer: Answer): string | undefined => state.answered.get(answer),

  /** What is sent from the present screen takes the place of a request that was sent back. */
  goOnWith(request: ReturnedRequest | undefined): void {
    state.dealings.replaces = request;
  },

  /** Sets a property of the layer while the page runs. */
  props<Name extends keyof Properties>(name: Name, value: Properties[Name]): void {
    Object.assign(state, { [name]: value });
  },
};

/** The record that stands under this name in the bank's answer: `fetchRecord("userDTO", { url: "users/{userId}" }, { userId })`. */
export const fetchRecord = async <Found, Url extends string = string>(
  name: string,
  request: Request<Url>,
  ...values: Values<Url>
): Promise<Found> =>
  withLists((await baseService.fetchWidget<Record<string, Found>, Url>(request, ...values))[name] as Found, request.lists);

/** The list that stands under this name in the bank's answer, which may leave out an empty one. */
export const fetchList = async <Entry, Url extends string = string>(
  name: string,
  request: Request<Url>,
  ...values: Values<Url>
): Promise<Entry[]> => (await fetchRecord<Entry[] | undefined, Url>(name, request, ...values)) ?? [];

/** The one list in an answer, where each bank has a name of its own for it. */
export const fetchOnlyList = async <Entry, Url extends string = string>(
  request: Request<Url>,
  ...values: Values<Url>
): Promise<Entry[]> => {
  const answer: object = await baseService.fetchWidget(request, ...values);
  if (Array.isArray(answer)) return withLists([...answer], request.lists);
  return withLists(Object.entries(answer).find(([name, value]) => Array.isArray(value) && !/links$/i.test(name))?.[1] ?? [], request.lists);
};

/** The one record in an answer, which some banks answer by itself. */
export const fetchOnlyRecord = async <Found, Url extends string = string>(
  request: Request<Url>,
  ...values: Values<Url>
): Promise<Found> => {
  const answer: object = await baseService.fetchWidget(request, ...values);
  const told = Object.entries(answer).filter(([, value]) => typeof value !== "function"); // which no form could copy
  const members = told.filter(([name]) => !/^(status|message)$|links$/i.test(name));
  return withLists(members.length === 1 ? members[0]![1] : (Object.fromEntries(told) as Found), request.lists);
};

/** Tells the layer where the page's resources are. Each page does so before anything else. */
export function createService(properties: Properties): void {
  beginState(properties);
  pendingCalls.set(0);
  watchLeaving();
  addEvent("failed-calls", {
    element: window,
    eventName: "unhandledrejection",
    eventHandler(event) {
      // The user has been told. A screen that has nothing to add needs no handler of its own.
      if (event.reason instanceof FailedCall) event.preventDefault();
    },
  });
}
