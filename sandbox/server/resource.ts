import type { Amount, Identifier } from "@/base-models/values";
import type { Factor } from "../data/records/users";
import { catalogue, ownTasks } from "../data/tasks";
import type { User } from "../data/users";
import type { Visit } from "./session";
import type { Fields, Shape, Shaped } from "./shape";
import { seed } from "./state";

/** The names between braces in an address. */
type Names<Address extends string> = Address extends `${string}{${infer Name}}${infer Rest}` ? Name | Names<Rest> : never;

/** What a resource is told of a request: the values of its address by name, and the rest. */
export type Call<Address extends string = never, Body = undefined> = { [Name in Names<Address>]: string } & {
  body: Body;
  /** The address as it was called, from its version on. */
  path: string;
  query: URLSearchParams;
  headers: Headers;
  /** The caller only asks what would come of it: answer the figures, keep nothing. */
  trial: boolean;
  /** The signed-in user. Where a visitor may call too, taking it refuses the visitor. */
  user: User;
  visit: Visit;
};

/** The record to answer; a `Response` where that isn't JSON. */
// biome-ignore lint/suspicious/noConfusingVoidType: a write may have nothing to add
type Answer = object | undefined | void;
type Run<Address extends string, Body = undefined> = (call: Call<Address, Body>) => Answer | Promise<Answer>;

/** A call of any address, with its values and body as they arrived. */
// biome-ignore lint/suspicious/noExplicitAny: what it holds depends on the address
type AnyCall = { [value: string]: any } & Record<"body", any> & Omit<Call, "body">;

/**
 * What lists tell of a request, whatever its body calls it: how much, from which account, and to which account or whom. The bank knows by it
 * that the same is asked for twice.
 */
export type Lists = (call: AnyCall) => Listed;

export interface Listed {
  amount?: Amount;
  accountId?: Identifier;
  creditAccountId?: Identifier;
  creditAccountName?: string;
  /** What it is called, where its task stands for several things. */
  name?: string;
  /** When it is meant for, if not for now. */
  valueDate?: string;
  /** What only the list of its kind has a column for. */
  more?: Record<string, unknown>;
}

/** Who may call: anybody, also visitors who opened a session, or the users of some segments. */
export type Callers = "anyone" | "visitor" | User["segment"][];

export interface Task {
  code: string;
  name: string;
  /** The factor that every user must give. Without one, users who have a second factor give theirs; false: nobody does. */
  challenge?: Factor | false;
  /** False where it concerns nobody but the user: own PINs, devices, profile. Administrators may switch it on. */
  approval?: boolean;
  /**
   * Only one request for the same record may wait for approval: two that contradict each other can't both be approved. What waits is known by its
   * address. So it is by itself where that ends with the record's key; `true` says it of others. A record that has its own address elsewhere tells
   * that, to be filled from the call: "v1/liquidityManagement/structure/{structureId}". Several tell theirs in a list.
   */
  single?: boolean | string | ((call: AnyCall) => string | string[] | undefined);
  /** It also answers calls that only ask for figures, and then keeps nothing. */
  trial?: boolean;
  /** Which calls are transactions, where an address also takes others, such as drafts: nobody else confirms or approves those. */
  when?: (call: AnyCall) => boolean;
  /** It also makes new records, from which a change has to be told apart. */
  creates?: boolean;
  /** The approvals list that holds it while it is pending, where that doesn't follow from the code. */
  discriminator?: string;
  lists?: Lists;
}

export interface Resource {
  method: string;
  address: string;
  /** The folder of its area. */
  room?: string;
  /** Any signed-in user unless stated. */
  callers?: Callers;
  /** It concerns the caller alone, or only asks something: whoever may only view may do it, too. */
  own?: true;
  /** It is a read, though it isn't sent as one: the help desk may do it in a customer's place. */
  asks?: true;
  /** As a document it asks for the password that the customer is told, which begins with one of his names. */
  locked?: "name" | "userName";
  takes?: Shape;
  task?: Task;
  /** Of this address alone. Goes before what the task tells lists. */
  lists?: Lists;
  /** The task that users confirm where only the request tells which: a file holds transactions of one kind or another. */
  confirms?: (call: AnyCall) => Task | undefined;
  run(call: Call): Answer | Promise<Answer>;
}

/** An area's default export: its resources, in groups where that helps. */
export type Area = (Resource | Area)[];

/**
 * A read. The address is the one that screens use: below "v1" unless it begins with another version, and with the query
 * pairs that it must have. A record or list that never changes its identity can be given as it is.
 */
export function get<Address extends string>(address: Address, answer: object | Run<Address>): Resource {
  return resource("GET", address, undefined, typeof answer === "function" ? (answer as Run<Address>) : () => answer);
}

/** A write: the fields that it takes, where it takes any, and what it does. What that returns is answered beside the reference number. */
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

/** Says who may call these resources. Without it, every signed-in user may. */
export const by = (callers: Callers, area: Resource | Area): Area => flat([area]).map((one) => ({ callers, ...one }));

/** Says that these writes concern the caller alone or only ask something. All others, and what some segments maintain, aren't for whoever may only view. */
export const own = (area: Resource | Area): Area =>
  flat([area]).map((one) => {
    if (Array.isArray(one.callers)) return one;
    if (one.task) ownTasks.add(one.task.code);
    return { ...one, own: true };
  });

/** Says that these writes only ask something. */
export const asks = (area: Resource | Area): Area => flat([own(area)]).map((one) => ({ ...one, asks: true }));

/** Says that these reads are locked where they are asked for as a document: pages tell the customer how to open it. */
export const locked = (area: Resource | Area, by: Resource["locked"] = "name"): Area => flat([area]).map((one) => ({ ...one, locked: by }));

/**
 * Makes the writes among these resources transactions: users who have a second factor must give it, a viewer is refused,
 * and a maker's request waits for an approver. One code may stand for several calls, also in several areas.
 */
export function task(code: string, name: string, area: Resource | Area, settings?: Omit<Task, "code" | "name">): Area {
  seed(() => catalogue(code, name, settings?.approval));
  const resources = flat([area]);
  const creates = resources.some(({ method }) => method === "POST");
  return resources.map((one) => (one.method === "GET" ? one : { task: { code, name, creates, ...settings }, ...one }));
}

/** An area's resources, and the same below another version. */
export const alsoBelow = (version: string, area: Area): Area =>
  flat(area).flatMap((one) => [one, { ...one, address: one.address.replace(/^v1/, version) }]);

export const flat = (area: Area): Resource[] => area.flatMap((one) => (Array.isArray(one) ? flat(one) : [one]));
