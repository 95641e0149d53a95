import type { Amount, Identifier } from "@/base-models/values";
import type { Factor } from "../data/records/users";
import { catalogue, ownTasks } from "../data/tasks";
import type { User } from "../data/users";
import type { Visit } from "./session";
import type { Fields, Shape, Shaped } from "./shape";
import { seed } from "./state";

/** The names of the placeholders in an address. */
type Names<Address extends string> = Address extends `${string}{${infer Name}}${infer Rest}` ? Name | Names<Rest> : never;

/** The parts of a request that a resource receives: the values of its address by name, and the rest. */
export type Call<Address extends string = never, Body = undefined> = { [Name in Names<Address>]: string } & {
  body: Body;
  /** The requested path, from its version on. */
  path: string;
  query: URLSearchParams;
  headers: Headers;
  /** True if the caller only asks for the result: return the figures and store nothing. */
  trial: boolean;
  /** The signed-in user. If visitors can call the resource, too, reading this refuses them. */
  user: User;
  visit: Visit;
};

/** The record to return, or a `Response` if that isn't JSON. */
// biome-ignore lint/suspicious/noConfusingVoidType: a write may return nothing
type Answer = object | undefined | void;
type Run<Address extends string, Body = undefined> = (call: Call<Address, Body>) => Answer | Promise<Answer>;

/** A request to any address, with its values and body as they arrived. */
// biome-ignore lint/suspicious/noExplicitAny: its members depend on the address
type AnyCall = { [value: string]: any } & Record<"body", any> & Omit<Call, "body">;

/**
 * Returns what lists show of a request, whatever its body calls it: the amount, the paying account, and the account or person that receives
 * it. By these, the bank also notices if the same is requested twice.
 */
export type Lists = (call: AnyCall) => Listed;

export interface Listed {
  amount?: Amount;
  accountId?: Identifier;
  creditAccountId?: Identifier;
  creditAccountName?: string;
  /** The request's name, if its task stands for several things. */
  name?: string;
  /** The day that it's meant for, if that isn't today. */
  valueDate?: string;
  /** Members for which only the list of its own kind has columns. */
  more?: Record<string, unknown>;
}

/**
 * The callers that a resource accepts: anyone, everyone with an open session (`visitor`, which includes signed-in users), or the users of
 * some segments.
 */
export type Callers = "anyone" | "visitor" | User["segment"][];

export interface Task {
  code: string;
  name: string;
  /** The factor that every user has to give. Without one, users who have a second factor give theirs. If false, no one has to give any. */
  challenge?: Factor | false;
  /** False if it only concerns the user, e.g. their own PINs, devices or profile. Administrators can switch approval on. */
  approval?: boolean;
  /**
   * True if only one request for the same record can await approval at a time: two that contradict each other can't both be approved.
   * Requests are compared by their address.
   * This is the default for changes whose address ends with the record's key. If the record has another address of its own, name that, with
   * placeholders for values of the request: `v1/liquidityManagement/structure/{structureId}`. Several are returned as a list.
   */
  single?: boolean | string | ((call: AnyCall) => string | string[] | undefined);
  /** True if it also answers requests that only ask for figures, and then stores nothing. */
  trial?: boolean;
  /** Says which requests are transactions if the address also accepts others, e.g. drafts. Those need no second factor and no approval. */
  when?: (call: AnyCall) => boolean;
  /** True if it also creates records. Changes then have to be named as such. */
  creates?: boolean;
  /** The approvals list that contains its pending requests, if that doesn't follow from the code. */
  discriminator?: string;
  lists?: Lists;
}

export interface Resource {
  method: string;
  address: string;
  /** The folder of its area. */
  room?: string;
  /** By default, any signed-in user. */
  callers?: Callers;
  /** True if it only concerns the caller, or only asks something. Users who may only view can use it, too. */
  own?: true;
  /** True if it only reads, though it isn't sent as a read. The help desk can use it in a customer's place. */
  asks?: true;
  /** Set if its document needs the password that the customer is told, which begins with the customer's name or user name. */
  locked?: "name" | "userName";
  takes?: Shape;
  task?: Task;
  /** For this address only. It takes precedence over the task's own. */
  lists?: Lists;
  /** Returns the task that users confirm, if that depends on the request: files contain transactions of different kinds. */
  confirms?: (call: AnyCall) => Task | undefined;
  run(call: Call): Answer | Promise<Answer>;
}

/** An area's default export: its resources, in groups where that helps. */
export type Area = (Resource | Area)[];

/**
 * Defines a read. The address is the one that screens use: below `v1` unless it begins with another version, and with the query parameters
 * that it requires. A record or list that is only changed in place can be given as it is.
 */
export function get<Address extends string>(address: Address, answer: object | Run<Address>): Resource {
  return resource("GET", address, undefined, typeof answer === "function" ? (answer as Run<Address>) : () => answer);
}

/**
 * Defines a write: the fields that it accepts, if any, and what it does. What it returns is added to the response with the reference
 * number.
 */
interface Write {
  <Address extends string>(address: Address, run: Run<Address>): Resource;
  <Address extends string, const Takes extends Shape>(address: Address, takes: Takes, run: Run<Address, Shaped<Takes>>): Resource;
}

const write =
  (method: string): Write =>
  (address: string, ...rest: unknown[]) =>
    resource(method, address, rest.length > 1 ? (rest[0] as Fields) : undefined, rest.at(-1) as Run<never>);

export const post = write("POST");
export const put = write("PUT");
export const patch = write("PATCH");
export const remove = write("DELETE");

const resource = <Address extends string>(method: string, address: Address, takes: Shape | undefined, run: Run<Address>): Resource => ({
  method,
  address: /^(v1|ext|cz|oauth2)\//.test(address) ? address : `v1/${address}`,
  takes,
  run: run as Resource["run"],
});

/** Sets who can call these resources. By default, every signed-in user can. */
export const by = (callers: Callers, area: Resource | Area): Area => flat([area]).map((one) => ({ callers, ...one }));

/**
 * Marks writes that only concern the caller or only ask something. Users who may only view can't use any other writes, nor those that
 * belong to some segments.
 */
export const own = (area: Resource | Area): Area =>
  flat([area]).map((one) => {
    if (Array.isArray(one.callers)) return one;
    if (one.task) ownTasks.add(one.task.code);
    return { ...one, own: true };
  });

/** Marks POST requests that only read or calculate. Users who may only view can send them, too, and so can the help desk. */
export const asks = (area: Resource | Area): Area => flat([own(area)]).map((one) => ({ ...one, asks: true }));

/** Marks reads whose documents are locked with a password. Pages tell the customer how to open them. */
export const locked = (area: Resource | Area, by: Resource["locked"] = "name"): Area => flat([area]).map((one) => ({ ...one, locked: by }));

/**
 * Turns the writes among these resources into transactions: users who have a second factor must give it, users who may only view are
 * refused, and a maker's request awaits approval. Several requests can share one code, even in different areas.
 */
export function task(code: string, name: string, area: Resource | Area, settings?: Omit<Task, "code" | "name">): Area {
  seed(() => catalogue(code, name, settings?.approval));
  const resources = flat([area]);
  const creates = resources.some(({ method }) => method === "POST");
  return resources.map((one) => (one.method === "GET" ? one : { task: { code, name, creates, ...settings }, ...one }));
}

/** Returns an area's resources, and the same ones again below another version. */
export const alsoBelow = (version: string, area: Area): Area =>
  flat(area).flatMap((one) => [one, { ...one, address: one.address.replace(/^v1/, version) }]);

export const flat = (area: Area): Resource[] => area.flatMap((one) => (Array.isArray(one) ? flat(one) : [one]));
