import type { Askers } from "./service/askers";

/** The names between braces in an address. */
type Names<Url extends string> = Url extends `${string}{${infer Name}}${infer Rest}` ? Name | Names<Rest> : never;

export type Value = string | number | boolean | null | undefined;

/** The second argument of a call: one value for each `{name}` of its address, and none where it has no such place. */
export type Values<Url extends string> = [Names<Url>] extends [never] ? [] : [values: Record<Names<Url>, Value>];

/** The criteria that were filled in, as a query: what is empty isn't asked for. */
export const omitEmpty = <Criteria extends object>(criteria: Criteria): { [Name in keyof Criteria]?: NonNullable<Criteria[Name]> } =>
  Object.fromEntries(Object.entries(criteria).filter(([, value]) => value)) as never;

/** What is asked after an address. An undefined value is left out, an empty one is sent, a list repeats its name. */
export type Query = Readonly<Record<string, Value | readonly Value[]>>;

// biome-ignore lint/suspicious/noExplicitAny: a request that names no answer may have any
export interface Request<Url extends string = string, T = any> {
  /** Resource path after the version segment; `{name}` places are filled from the second argument. */
  url: Url;
  /** In this order. */
  query?: Query;
  /**
   * The lists in what is read that a bank may leave out as empty, by the ways to them: `["steps", "slabs.rates"]`. They are there then, for all who
   * take the record. A member that few read is better one that may be missing.
   */
  lists?: readonly string[];
  /** The record that is sent. */
  body?: object;
  /** What is sent where that is no record but a text. */
  data?: string;
  contentType?: string;
  type?: string;
  version?: "v1" | "ext" | "ext/v1" | "cz/v1" | "oauth2" | (string & {});
  apiType?: "base" | "extended" | "external";
  headers?: Record<string, string>;
  /** False: the server's messages stay out of the message box. */
  showMessage?: boolean;
  /** The screen itself says what became of each part of a batch. A failure of the whole is still told. */
  showsResults?: boolean;
  /** False: this read is never shared. */
  throttle?: boolean;
  /** Of a read, by the service layer: those who have asked for it. Once nobody waits for it any more, its failure isn't told. */
  askers?: Askers;
  /** Turns a read into a check that fails with this text; a function is asked about the answer. */
  validationError?: string | ((answer: T) => string | undefined);
  timeoutMessage?: string;
  /** The caller shows its own busy indicator. */
  selfLoader?: boolean;
  /** Sample data shown while a dashboard is being designed. */
  mockedUrl?: string;
  /** The parts of a form that is sent in place of a record. An undefined one is left out. */
  form?: Readonly<Record<string, string | Blob | undefined>>;
  formData?: FormData;
  /** Anything but JSON arrives in a record: `{ text }` or `{ blob }`. */
  dataType?: "json" | "text" | "blob";
  /**
   * What is read may not be there: an answer of nothing says so, or one of the bank's words alone. With 404, that status says so, too, and an empty
   * record comes in its place. Any other read has failed then.
   */
  optional?: boolean | 404;
  nonceRequired?: boolean;
  /**
   * Whether it does no harm when a write happens twice, as for a search, a check, or a code that is sent. Others aren't sent again unasked once
   * an answer was lost, nor while the same is on its way. What replaces or deletes something isn't asked about, unless its request says false.
   */
  repeatable?: boolean;
  /**
   * What tells a write from others to its address: whom it pays, which bill. After one whose answer was lost, the user is asked about the same
   * alone. What is entered anew each time, such as an amount, is none of it, nor the account that pays. `[]` says that the address tells all:
   * `npm run check` wants to know it of what sends an account, a card or, beside one in the address, a number or a day.
   */
  dedupeKey?: readonly Value[];
  /** A write that changes nothing, however often it is sent: what was read before still holds. It is answered by what it brings, as a read. */
  readOnly?: boolean;
  /**
   * The few writes of which the bank says itself that they were done, in `status.result` or in another member, by the way to it: without that it
   * isn't known.
   */
  saysResult?: boolean | string;
  /** What is told where the bank or its host refuses and gives no reason. */
  refusedText?: string;
  /**
   * Asks the bank what became of a write whose answer was lost, or that is refused: it may have been carried out before. Gives an answer in its
   * place, or nothing where that isn't known. A deletion needs it only where the bank keeps the record: else that is read by itself.
   */
  findOutcome?(): Promise<object | undefined>;
  /** What the user is told of a write that may have been carried out, where there is nowhere to look it up. */
  unknownText?: string;
  /**
   * Of a call that belongs to one which its user has confirmed just before: what it asks for. The window for its second factor is called so, and what
   * became of it is told beside the first.
   */
  secondCall?: string;
  /** Where `fetchImage` shows the image. */
  element?: Element | null;
  sourceAttribute?: string;
  /** Sets the call's headers in the layer's place: no token, no business unit, and no refusal of a second write. */
  beforeSend?(headers: Record<string, string>): void;
  /** Runs before the promise resolves. */
  success?(answer: Answer<T>): void;
  /** Runs for each failure, also while the user is asked for a second factor (417). */
  error?(failed: FailedCall): void;
}

/** What a call resolves with: the server's record and the means to ask for its status and headers. */
export type Answer<T = object> = T & {
  getResponseStatus(): number;
  getResponseHeader(name: string): string | null;
};

/** By which the bank knows a write that it has answered. */
export interface Numbered {
  status?: { referenceNumber?: string };
}

/** The answer of the few writes that count as done only once the bank says so itself. */
export interface Resulting {
  status: {
    /** Only what waits for approval may do without. */
    result: "SUCCESSFUL" | (string & {});
  };
}

/** Who has asked for something that waits for approval. */
export interface PendingRequest {
  transactionId: string;
  creationDate: string;
  /** The maker's user ID. */
  createdBy: string;
  createdByDetails: { firstName: string; lastName?: string };
}

/** What those who make a call through a function of its own may want apart: `fetchUser(userId, { showMessage: false })`. */
export type CallOptions = Pick<Request, "showMessage" | "selfLoader" | "throttle">;

/** The server's own words about a call. */
export interface ServerMessage {
  code?: "0" | "PERN_TPIN_EXPIRED" | (string & {});
  errorCode?: string;
  detail?: string;
  errorMessage?: string;
  type?: string;
  validationError?: ServerMessage[];
  relatedMessage?: ServerMessage[];
}

/** What a call rejects with. A status of 0 says that no answer came, that the call never left or that its user gave up. */
export class FailedCall extends Error {
  override name = "FailedCall";
  constructor(
    readonly status: number,
    readonly responseJSON?: { message?: ServerMessage; status?: { message?: ServerMessage } },
    readonly getResponseHeader: (name: string) => string | null = () => null,
    readonly statusText: "error" | "timeout" | "abort" = "error",
    /** The bank may have carried it out all the same: no screen says that it has failed. */
    readonly mayBeDone = statusText !== "abort" && (status === 0 || status >= 500),
  ) {
    super(responseJSON?.message?.detail ?? responseJSON?.status?.message?.detail ?? `call failed with status ${status}`);
  }
  /** What the server says of it. Some banks refuse inside of an answer that looks well. */
  get serverMessage(): ServerMessage {
    const { message, status } = this.responseJSON ?? {};
    return message ?? status?.message ?? {};
  }
  /** The bank has said no, and why: the same would be refused again. */
  get isRefused(): boolean {
    return this.status >= 400 && this.status < 500 && ![408, 429].includes(this.status) && !!this.serverMessage.detail;
  }
}

export interface BatchPart {
  methodType: "GET" | "POST" | "PUT" | "PATCH" | "DELETE";
  /** Where it isn't the batch's own. */
  version?: Request["version"];
  uri: { value: string; params?: Record<string, Value> };
  headers?: Record<string, string | number | null>;
  payload?: string;
  /** As in a request. */
  dedupeKey?: Request["dedupeKey"];
}

export interface BatchAnswer<T = unknown> {
  /** What is said of the parts that failed. */
  message?: ServerMessage;
  batchDetailResponseDTOList: {
    /** Below 400 where the part was carried out or waits for approval; 502 where its answer doesn't say so. */
    status: number;
    header: Record<string, string>;
    responseText: string;
    sequenceId?: string;
    responseObj: T;
  }[];
}
