import type { Answer } from "@/base-models/request";
import type { Askers } from "./askers";
import { Versions } from "./versions";

/** The path and default version of one kind of services. */
interface Api {
  contextRoot: string;
  defaultVersion: string;
}

export interface Properties {
  apiCatalog: Record<"base" | "extended", Api>;
  /** True if the bank uses request tokens. Each response updates this. */
  nonceEnabled: boolean;
  /** Set while the bank's help desk acts for the user. */
  helpDeskSessionKey?: string;
  /** The user name of the help desk's employee who does so. */
  staff?: string;
  /** True on pages for visitors. If a session has ended there, it may have been an earlier page's. */
  forVisitors?: boolean;
  /** True while a dashboard is being designed: widgets show sample data. */
  previewing?: boolean;
  /** The decided transaction that the user is looking at. Reads then return records as they were on that day. */
  reviewed?: string;
  /** The state of the present screen. */
  dealings?: ScreenState;
}

/** The service layer's data about one screen. */
export interface ScreenState {
  /** The request that was sent back and that its maker edits on this screen. What the screen sends replaces it. */
  replaces?: ReturnedRequest;
  /** The versions of the bank's records that the user has seen. */
  versions: Versions;
  /** The writes of this screen that the bank has carried out. */
  made: string[];
  /** The actions that the user has started on this screen. Once one has ended, its outcome is visible. */
  actions: Promise<unknown>[];
}

export const newScreenState = (replaces?: ReturnedRequest, before?: ScreenState): ScreenState => ({
  replaces,
  versions: new Versions(before?.versions),
  made: [],
  actions: [],
});

/** A request that was sent back. What its maker sends now replaces it. */
export interface ReturnedRequest {
  request: string;
  /** The call by which it was made, if it's a deletion or wasn't made with a form. Only the same call replaces it then. */
  call?: string;
  /** The record from which the request was first made. Undefined once its maker has seen the current one. */
  began?: unknown;
  /** True while the maker is being led to the current record, as another user has changed it. */
  overtaken?: boolean;
}

/** The service layer's state, which lasts as long as the page. */
const fresh = (properties: Properties) => ({
  helpDeskSessionKey: "",
  staff: "",
  previewing: false,
  reviewed: "",
  dealings: newScreenState(),
  forVisitors: false,
  ...properties,
  tokens: [] as string[],
  /** The tokens from the login before this page. */
  handedOn: [] as string[],
  /** Calls since the last refill of tokens began. */
  counted: 0,
  refills: new Set<Promise<unknown>>(),
  /** Shared reads, with the callers that wait for them. */
  reads: new Map<string, { answer: Promise<Answer>; askers: Askers[number][]; hasFailed: boolean }>(),
  /** The pending writes. */
  writes: new Set<string>(),
  /** The write that each response belongs to. */
  answered: new WeakMap<object, string>(),
  /** The deletions whose response was lost. */
  removals: new Set<string>(),
  /**
   * The keys of the notes about the present screen's writes that mustn't be repeated unasked. The screen itself may send several at once.
   */
  leaving: new Set<string>(),
  /** The keys of all such notes whose write is pending, or whose outcome isn't on the screen yet. */
  onTheirWay: new Set<string>(),
  /** The writes that were carried out while the user was elsewhere. The form that sent them may still be filled in. */
  unseen: [] as string[],
  /** The user who is signed in. Empty until the bank has returned it. */
  userName: "",
  /** The user's customer number. The bank's staff have none. */
  party: "",
  /** The bank's reason for refusing a call, while the page checks whether the session is over. */
  refusal: "",
  /** True once no more calls may be sent, e.g. after the end of the session. */
  stopped: false,
  /** True for a moment after the user has begun to leave the page. */
  leavesPage: false,
  /** Aborts pending calls once the user has left the page. */
  left: new AbortController(),
});

/** Until `beginState` has run, a page can only read its own documents. */
export const state = { left: new AbortController(), dealings: newScreenState() } as ReturnType<typeof fresh>;

/** Resets the state, as for a page that has just been loaded. */
export function beginState(properties: Properties): void {
  Object.assign(state, fresh(properties));
}
