import type { Answer } from "@/base-models/request";
import type { Askers } from "./askers";
import { Versions } from "./versions";

/** Where the resources of one kind are. */
interface Api {
  contextRoot: string;
  defaultVersion: string;
}

export interface Properties {
  apiCatalog: Record<"base" | "extended", Api>;
  /** Request tokens are in use. Each answer says so anew. */
  nonceEnabled: boolean;
  /** Set while the bank's help desk works in the user's place. */
  helpDeskSessionKey?: string;
  /** Who works there. */
  staff?: string;
  /** Nobody is signed in here: a session that has ended may have been another page's. */
  forVisitors?: boolean;
  /** Widgets show sample data: a dashboard is being designed. */
  previewing?: boolean;
  /** The transaction that the user looks at after its decision: what is read meanwhile holds for that day. */
  reviewed?: string;
  /** Those of the present screen. */
  dealings?: ScreenState;
}

/** What one screen has to do with the bank. */
export interface ScreenState {
  /** The request in whose place comes what is sent from there: it was sent back, and its maker goes on with it. */
  replaces?: ReturnedRequest;
  /** By which its user knows the bank's records. */
  versions: Versions;
  /** What the bank has done that was sent from there. */
  made: string[];
  /** The actions that the user has started there. Once one has ended, its outcome is on the screen. */
  actions: Promise<unknown>[];
}

export const newScreenState = (replaces?: ReturnedRequest, before?: ScreenState): ScreenState => ({
  replaces,
  versions: new Versions(before?.versions),
  made: [],
  actions: [],
});

/** What its maker sends now takes the place of a request that was sent back. */
export interface ReturnedRequest {
  request: string;
  /** By which call it was asked for, if that was no form's: only the same one takes its place then. */
  call?: string;
  /** What its form began with, until its maker has seen what has become of that. */
  began?: unknown;
  /** Somebody else has changed the record: its maker is led to it as it is now. */
  overtaken?: boolean;
}

/** What the layer knows for as long as the page lives. */
const fresh = (properties: Properties) => ({
  helpDeskSessionKey: "",
  staff: "",
  previewing: false,
  reviewed: "",
  dealings: newScreenState(),
  forVisitors: false,
  ...properties,
  tokens: [] as string[],
  /** The tokens that came with the login before this page. */
  handedOn: [] as string[],
  /** Calls since the last refill of tokens began. */
  counted: 0,
  refills: new Set<Promise<unknown>>(),
  /** Reads that are shared, with those who wait for them. */
  reads: new Map<string, { answer: Promise<Answer>; askers: Askers[number][]; hasFailed: boolean }>(),
  /** The writes that are on their way. */
  writes: new Set<string>(),
  /** Which of them was answered so. */
  answered: new WeakMap<object, string>(),
  /** The deletions whose answer was lost. */
  removals: new Set<string>(),
  /** Where those of the present screen are noted that must not happen twice unasked: it may send several at once. */
  leaving: new Set<string>(),
  /** Where all of them are noted that have no answer yet. */
  onTheirWay: new Set<string>(),
  /** What the bank has done while its user was elsewhere: the form that he had sent may still be filled in. */
  unseen: [] as string[],
  /** Who has signed in, once the bank has told. */
  userName: "",
  /** His number as a customer. The bank's staff have none. */
  party: "",
  /** What the bank said when it refused a call, while the page finds out whether the session is over. */
  refusal: "",
  /** The session has ended: no call leaves any more. */
  stopped: false,
  /** The way to another page has just begun. */
  leavesPage: false,
  /** Ends what is on its way once the user has left the page. */
  left: new AbortController(),
});

/** A page may read its own documents before that. */
export const state = { left: new AbortController(), dealings: newScreenState() } as ReturnType<typeof fresh>;

/** Begins anew, as a page does that has just been loaded. */
export function beginState(properties: Properties): void {
  Object.assign(state, fresh(properties));
}
