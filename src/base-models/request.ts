import type { Askers } from "./service/askers";

/** The names of an address's placeholders. */
type Names<Url extends string> = Url extends `${string}{${infer Name}}${infer Rest}` ? Name | Names<Rest> : never;

export type Value = string | number | boolean | null | undefined;

/**
 * The second argument of a call: a value for each `{name}` placeholder of its address. There is no such argument if the address has none.
 */
export type Values<Url extends string> = [Names<Url>] extends [never] ? [] : [values: Record<Names<Url>, Value>];

/** Returns the criteria that are filled in, as a query. Empty ones, zeros and false are left out. */
export const omitEmpty = <Criteria extends object>(criteria: Criteria): { [Name in keyof Criteria]?: NonNullable<Criteria[Name]> } =>
  Object.fromEntries(Object.entries(criteria).filter(([, value]) => value)) as never;

/** The query of an address. Undefined values are left out, empty ones are sent, and a list repeats its name. */
export type Query = Readonly<Record<string, Value | readonly Value[]>>;

// biome-ignore lint/suspicious/noExplicitAny: a request that doesn't say what it returns may return anything
export interface Request<Url extends string = string, T = any> {
  /** The resource's path after the version. Its `{name}` placeholders are filled from the second argument. */
  url: Url;
  /** Sent in this order. */
  query?: Query;
  /**
   * Paths to the lists that a bank may omit when they are empty: `["steps", "slabs.rates"]`. The caller gets them as empty lists. Name
   * those that everyone who uses the record reads. A list that few read is better declared optional.
   */
  lists?: readonly string[];
  /** The record to send. */
  body?: object;
  /** The text to send instead of a record. A GET adds it to its query. */
  data?: string;
  contentType?: "text/plain" | "application/x-www-form-urlencoded" | "multipart/mixed";
  type?: string;
  version?: "v1" | "ext" | "ext/v1" | "cz/v1" | "oauth2" | (string & {});
  apiType?: "base" | "extended" | "external";
  headers?: Record<string, string>;
  /** Set to false to keep the server's messages out of the message box, unless it asks for a second factor. */
  showMessage?: boolean;
  /** True if the screen itself shows the result of each part of a batch. A failure of the whole batch is still reported. */
  showsResults?: boolean;
  /** Set to false if this read must not share its response with identical reads. */
  throttle?: boolean;
  /** Set by the service layer for reads: the callers that wait for the response. Once none is left, a failure isn't reported. */
  askers?: Askers;
  /**
   * Turns a read into a check that fails with this text if the request fails. A function gets the response instead, and returns a text if
   * the check fails.
   */
  validationError?: string | ((answer: T) => string | undefined);
  timeoutMessage?: string;
  /** True if the caller shows its own busy indicator. */
  selfLoader?: boolean;
  /** Sample data shown while a dashboard is being designed. */
  mockedUrl?: string;
  /** The parts of a form to send instead of a record. Undefined ones are left out. */
  form?: Readonly<Record<string, string | Blob | undefined>>;
  formData?: FormData;
  /** Anything but JSON is returned in a record: `{ text }` or `{ blob }`. */
  dataType?: "json" | "text" | "blob";
  /**
   * True if the record may not exist: a response that is empty or has only a message in `status` is then no failure. With 404, a response
   * with that status is no failure either, and returns an empty record.
   */
  optional?: boolean | 404;
  nonceRequired?: boolean;
  /**
   * True if it does no harm when this write is carried out twice, e.g. a search, a check or a code that is sent. Other writes aren't sent
   * while the same one is pending, and after a lost response the user is asked before they are repeated. PUT and DELETE are repeated
   * without this question, unless this is false.
   */
  repeatable?: boolean;
  /**
   * Tells a write from others to the same address, e.g. by its payee or bill. After a lost response, the user is asked only before a write
   * with the same key. Leave out what is entered each time, such as an amount, and the account that pays. `[]` means that the address says
   * enough. `npm run check` reports writes that need this member: those that send an account or card or, if the address already names one,
   * a number or date.
   */
  dedupeKey?: readonly Value[];
  /**
   * True for a write that changes nothing at the bank, however often it is sent. Cached reads stay valid, and its response is judged like
   * that of a read.
   */
  readOnly?: boolean;
  /**
   * For the few writes that count as done only if the response says so, or if they await approval: true if it does so in `status.result`,
   * else the path to another member. Without that, the outcome is unknown.
   */
  saysResult?: boolean | string;
  /** Shown if the bank or its host refuses and gives no reason. */
  refusedText?: string;
  /**
   * Asks the bank for the outcome of a write whose response was lost, or which was refused, as an earlier try may have been carried out.
   * Returns a record that replaces the response, or undefined if the outcome is unknown. A deletion needs this only if the bank keeps the
   * deleted record: by default, the layer checks whether the record is gone.
   */
  findOutcome?(): Promise<object | undefined>;
  /**
   * For a deletion: the address at which the record can be read, if that differs from `url`. The layer looks there after a lost response to
   * check whether the record is gone.
   */
  recordUrl?: string;
  /** Shown if a write may have been carried out and the user can't look it up anywhere. */
  unknownText?: string;
  /**
   * For a call that follows another one that the user has just confirmed: what it requests, e.g. "Replacement Card". This is the title of
   * the window that asks for its second factor. Its outcome is shown together with that of the first call.
   */
  secondCall?: string;
  /** The element that shows the image of `fetchImage`. */
  element?: Element | null;
  sourceAttribute?: string;
  /**
   * Sets the headers instead of the service layer. The call then has no token and no business unit, and is sent even if the same write is
   * pending.
   */
  beforeSend?(headers: Record<string, string>): void;
  /** Runs before the caller gets the response. */
  success?(answer: Answer<T>): void;
  /** Runs for each failure, also while the user is asked for a second factor (417). */
  error?(failed: FailedCall): void;
}

/** The response to a call: the server's record, with functions that return its status and headers. */
export type Answer<T = object> = T & {
  getResponseStatus(): number;
  getResponseHeader(name: string): string | null;
};

/** The reference number that the bank gives to a write. */
export interface Numbered {
  status?: { referenceNumber?: string };
}

/** The response to one of the few writes that count as done only if the bank confirms it. */
export interface Resulting {
  status: {
    /** May be missing only if the request awaits approval. */
    result: "SUCCESSFUL" | (string & {});
  };
}

/** A request that awaits approval, and its maker. */
export interface PendingRequest {
  transactionId: string;
  creationDate: string;
  /** The maker's user ID. */
  createdBy: string;
  createdByDetails: { firstName: string; lastName?: string };
}

/** Options that a model's function lets its callers choose: `fetchUser(userId, { showMessage: false })`. */
export type CallOptions = Pick<Request, "showMessage" | "selfLoader" | "throttle">;

/** The bank's message about a call, e.g. the reason for a refusal. */
export interface ServerMessage {
  code?: "0" | "PERN_TPIN_EXPIRED" | (string & {});
  errorCode?: string;
  detail?: string;
  errorMessage?: string;
  type?: string;
  validationError?: ServerMessage[];
  relatedMessage?: ServerMessage[];
}

/** The error with which a call fails. Status 0 means that there was no response, that the call was never sent, or that the user gave up. */
export class FailedCall extends Error {
  override name = "FailedCall";
  constructor(
    readonly status: number,
    readonly responseJSON?: { message?: ServerMessage; status?: { message?: ServerMessage } },
    readonly getResponseHeader: (name: string) => string | null = () => null,
    readonly statusText: "error" | "timeout" | "abort" = "error",
    /** True if the bank may have carried out the call nevertheless. Screens must not say that it has failed. */
    readonly mayBeDone = statusText !== "abort" && (status === 0 || status >= 500),
  ) {
    super(responseJSON?.message?.detail ?? responseJSON?.status?.message?.detail ?? `call failed with status ${status}`);
  }
  /** The server's message about the failure. Some banks send it in `status`, as in a successful response. */
  get serverMessage(): ServerMessage {
    const { message, status } = this.responseJSON ?? {};
    return message ?? status?.message ?? {};
  }
  /** True if the bank refused and gave a reason, so that trying again wouldn't help. */
  get isRefused(): boolean {
    return this.status >= 400 && this.status < 500 && ![408, 429].includes(this.status) && !!this.serverMessage.detail;
  }
}

export interface BatchPart {
  methodType: "GET" | "POST" | "PUT" | "PATCH" | "DELETE";
  /** Only needed if it differs from that of the batch. */
  version?: Request["version"];
  uri: { value: string; params?: Record<string, Value> };
  headers?: Record<string, string | number | null>;
  payload?: string;
  /** The same as in `Request`. */
  dedupeKey?: Request["dedupeKey"];
}

export interface BatchAnswer<T = unknown> {
  /** The messages of the parts that failed. */
  message?: ServerMessage;
  batchDetailResponseDTOList: {
    /** Below 400 if the part was carried out or awaits approval, 502 if its response doesn't say so. */
    status: number;
    header: Record<string, string>;
    responseText: string;
    sequenceId?: string;
    responseObj: T;
  }[];
}
