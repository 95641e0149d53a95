import { createHash } from "node:crypto";
import { ownName } from "@/records/names";
import { accounts } from "../data/accounts";
import { maintainedLevels } from "../data/authentication-maintenances";
import { cardNamed } from "../data/cards";
import { passwordOf } from "../data/customer-papers";
import { hasAspect } from "../data/tasks";
import { onlyLooks } from "../data/users";
import {
  askedBefore,
  atDecision,
  booking,
  briefly,
  checkTaken,
  complete,
  kindOf,
  sentBack,
  submitted,
  type TransactionDTO,
  transactionOf,
} from "./approval";
import { digits } from "./digits";
import type { Directory, Place } from "./directory";
import { documentOf } from "./document";
import { readingSecrets } from "./encryption";
import { checkFactors, type Level } from "./factor";
import { checkTask, reachedBy } from "./gate";
import { lean } from "./lean";
import { Refusal, refuse, say } from "./refusal";
import type { Call, Callers, Resource, Task } from "./resource";
import { type Session, takeToken, type Visit } from "./session";
import { keepable, shaped } from "./shape";
import { snapshot } from "./state";

/** A request for one resource, by itself or as part of a batch. */
export interface Asked {
  method: string;
  /** The requested address, without the server. */
  address: string;
  /** The requested path, from its version on. */
  path: string;
  query: URLSearchParams;
  headers: Headers;
  body: unknown;
  visit: Visit;
}

/** A request that can be carried out. */
export interface Accepted extends Asked {
  place: Place;
  call: Call<never, unknown>;
  /** Reads the record that the address currently has. Missing if it can't be read. */
  present?: () => ReturnType<Resource["run"]>;
}

/** Refuses requests that no screen should send, and those that the caller isn't allowed to make. */
export function accept(asked: Asked, directory: Directory): Accepted {
  const place = find(asked, directory);
  const { resource, values } = place;
  const { session } = asked.visit;
  admit(resource.callers, session);
  checkUnit(asked);
  if (session && resource.callers !== "anyone") takeToken(session, asked.headers.get("x-nonce"), asked.method);
  const body = resource.method === "GET" ? undefined : shaped(resource.takes ?? {}, asked.body ?? {}, resource.method === "PUT");
  const forFigures = !!resource.task?.trial && isTrial(asked.headers); // as an approver's review does
  const onlyAsks = resource.asks || forFigures;
  const isOwn = resource.own || onlyAsks || resource.callers === "visitor";
  const viewsOnly = session?.within ? !onlyAsks : session?.user && onlyLooks(session.user) && !isOwn;
  if (viewsOnly && asked.method !== "GET" && resource.callers !== "anyone") refuse("PERN_COM_0403", "You have view access only.", 403);
  if (resource.task && session?.user && !forFigures) checkTask(session.user, resource.task.code);
  // Requests for figures need neither a second factor nor an approval, so no other request may be sent this way.
  if (resource.task && !resource.task.trial && isTrial(asked.headers)) refuse("PERN_COM_0400", "This request has no figures to show.");
  const call = callOf(asked, values, body);
  const isTask = resource.task?.when?.(call) ?? true;
  const read = directory.at(asked.path, asked.query).find((one) => one.resource.method === "GET");
  const present = read && (() => read.resource.run(callOf(asked, read.values, undefined) as Call));
  return { ...asked, place: isTask ? place : { ...place, resource: { ...resource, task: undefined } }, call, present };
}

const callOf = ({ path, query, headers, visit }: Asked, values: Record<string, string>, body: unknown): Call<never, unknown> => ({
  ...values,
  path,
  query,
  headers,
  body,
  trial: isTrial(headers),
  get user() {
    return visit.session?.user ?? signInFirst();
  },
  visit,
});

function find({ method, path, query }: Asked, directory: Directory): Place {
  const place = directory.at(path, query).find(({ resource }) => resource.method === method);
  const values = [...Object.values(place?.values ?? {}), ...query.values()];
  const unfilled = values.find((value) => /^(undefined|\[object Object\]|\{\w+\})$/.test(value));
  if (unfilled) refuse("PERN_COM_0400", say`The address ${path}?${query} holds "${unfilled}" in place of a value.`);
  if (place) return place;
  const others = directory.methodsOf(path);
  const hint = others.length ? ` At this address it has ${others.join(", ")}, maybe with another query.` : "";
  return refuse(
    "PERN_COM_0404",
    say`The sandbox bank has no resource "${method} ${path}${query.size ? `?${query}` : ""}".${hint}`,
    others.length ? 405 : 404,
  );
}

function admit(callers: Callers | undefined, session: Session | undefined): void {
  if (callers === "anyone") return;
  if (!session || (callers !== "visitor" && !session.user)) signInFirst();
  if (Array.isArray(callers) && !callers.includes(session!.user!.segment)) refuse("PERN_COM_0403", "You aren't authorised for this.", 403);
}

/** Refuses a request for a business unit that the user has no access to. */
function checkUnit({ headers, visit }: Asked): void {
  const unit = headers.get("X-Target-Unit");
  const user = visit.session?.user;
  if (unit && user && !reachedBy(user, headers).some(({ businessUnitCode }) => businessUnitCode === unit))
    refuse("PERN_COM_0403", say`You have no access to the business unit ${unit}.`, 403);
}

const signInFirst = () => refuse("PERN_COM_0401", "Please log in first.", 401);

/** The task that the user has to confirm for a request. Undefined if there is none. */
export const confirmedBy = ({ place: { resource }, call }: Accepted): Task | undefined =>
  resource.task ?? resource.confirms?.(call as Call);

/** The factors that a request needs: those that staff have set up, or else its own or the user's. */
export function levelsOf(accepted: Accepted): Level[] {
  const { headers, visit } = accepted;
  const task = confirmedBy(accepted);
  if (!task || (task.trial && isTrial(headers)) || !hasAspect(task.code, "2fa")) return [];
  const user = visit.session?.user;
  const own = task.challenge ?? user?.factor;
  return (user && maintainedLevels(user, task.code)) ?? (own ? [{ factor: own }] : []);
}

/** The text that a second factor confirms and a digital signature signs. */
export const wordingOf = ({ method, address, body }: Pick<Asked, "method" | "address" | "body">): string =>
  `${method} ${address} ${typeof body === "string" ? body : (JSON.stringify(body) ?? "")}`;

export async function serve(asked: Asked, directory: Directory): Promise<Response> {
  const accepted = readingSecrets(() => {
    const ready = accept(asked, directory);
    checkTwice(alikeTo(ready), asked.headers);
    const levels = levelsOf(ready);
    if (levels.length) checkFactors(levels, ready.call.user, wordingOf(asked), confirmedBy(ready)!.name, asked.headers);
    return ready;
  });
  return carryOut(accepted, directory);
}

/**
 * Carries out a request or leaves it for approval. `note` records what the bank knows at that time, for users who open the transaction
 * later.
 */
export async function carryOut(accepted: Accepted, directory: Directory, note = snapshot): Promise<Response> {
  const { method, path, query, headers, visit, place, call } = accepted;
  const { resource } = place;
  /** For users who look at a transaction that was decided, this reads what the bank knew then. */
  const read = () => atDecision(headers.get("X-Reviewed-Transaction"), visit.session?.user, () => resource.run(call as Call));
  if (method === "GET") {
    const answer = await read();
    if (answer instanceof Response) return answer;
    const media = query.get("media");
    if (media) return documentOf(answer ?? {}, media, path, { password: resource.locked && passwordOf(call.user, resource.locked) });
    const body = JSON.stringify(answer ?? {});
    const changeable = directory.methodsOf(path).some((other) => ["PUT", "PATCH", "DELETE"].includes(other));
    return json(200, body, changeable ? { ETag: tagOf(body) } : {});
  }

  await checkTag(accepted);
  const run = () => resource.run(call as Call);
  if (!resource.task || isTrial(call.headers)) {
    const answer = await read();
    return answer instanceof Response ? answer : json(200, JSON.stringify(receipt(digits(12), answer ?? {})));
  }

  const transaction = filed(accepted);
  if (await submitted(transaction, call.user, { run, about: aloneOf(accepted), body: call.body }))
    return json(202, JSON.stringify(receipt(transaction.transactionId)));
  const past = note();
  const answer = await booking(transaction, run);
  complete(transaction, past);
  return json(method === "POST" ? 201 : 200, JSON.stringify(receipt(transaction.transactionId, answer ?? {})));
}

const filed = (accepted: Accepted): TransactionDTO => {
  const { place, method, call } = accepted;
  const { task, lists = task!.lists } = place.resource;
  const transaction = transactionOf(named(task!, method), call.user, shownOf(accepted), lists?.(call as Call));
  return {
    ...transaction,
    creditAccountName: transaction.creditAccountName ?? calledBy(accepted, transaction),
    isNew: method === "POST",
    isDeletion: method === "DELETE",
    replaces: sentBack(accepted.headers, accepted.call.user, kindOf(accepted.place.resource.task!, accepted.call.user)),
  };
};

/** The name that lists show for a request that identifies its record only by a number. Undefined if there is none. */
function calledBy({ place: { resource }, method, present }: Accepted, { discriminator, transactionSnapshot: sent }: TransactionDTO) {
  const isOne = method !== "POST" && /\}(\?|$)/.test(resource.address);
  if (!isOne || !/_MAINTENANCE$|^OTHER_/.test(discriminator) || ownName(sent)) return undefined;
  try {
    const record = present?.();
    return record && !(record instanceof Promise) && !(record instanceof Response) ? ownName(record as Record<string, unknown>) : undefined;
  } catch (error) {
    if (error instanceof Refusal) return undefined;
    throw error;
  }
}

/** The addresses for which only this request may be pending. */
function aloneOf({ place: { resource, values }, path, method, call }: Accepted): string[] {
  const { single = method !== "POST" && /\}(\?|$)/.test(resource.address) } = resource.task!;
  if (typeof single === "function") return [single(call as Call) ?? []].flat();
  const isInQuery = /^[^{]+\?/.test(resource.address); // the record's key
  const address = typeof single === "string" ? single : isInQuery ? resource.address : path;
  const named = { ...values, ...(call.body as object | undefined) };
  return single ? [address.replace(/\{(\w+)\}/g, (_, name: string) => `${(named as Record<string, unknown>)[name]}`)] : [];
}

/** Returns pending requests that this one may repeat by mistake. Refuses a request that can't be pending together with another one. */
export function alikeTo(accepted: Accepted): TransactionDTO[] {
  const { place, call } = accepted;
  if (!place.resource.task || call.trial) return [];
  const transaction = filed(accepted);
  checkTaken(transaction, call.user, aloneOf(accepted));
  return askedBefore(transaction);
}

/** Asks users who repeat a pending request if they want it twice, before they are asked for anything else. */
export function checkTwice(alike: readonly TransactionDTO[], headers: Headers): void {
  const reason = { code: "PERN_APP_0010", detail: "The same request already awaits approval.", type: "INFO" };
  if (alike.length && headers.get("X-Wanted-Twice") !== "Y")
    throw new Refusal(409, reason, {}, { transactionDTOs: [...new Set(alike)].map(briefly) });
}

/** One code may stand for creating, changing and deleting a record. The name tells approvers which of them it is. */
function named(task: Task, method: string): Task {
  if (method === "DELETE" && !/delet|stop|clos|cancel|remov|revok/i.test(task.name))
    return { ...task, name: `Delete ${task.name.replace(/^Manage /, "")}` };
  if (method === "PUT" && task.creates && !/updat|edit|chang|modif/i.test(task.name)) return { ...task, name: `Modify ${task.name}` };
  return task;
}

/**
 * A request as its approver reads it: the values of its address and query, and its body. Accounts in the address, and cards anywhere, are
 * shown by their masked numbers, even if the body repeats an account's number.
 * Parameters that the address always has are left out. A body of plain text is shown as `body`.
 */
function shownOf({ place: { resource, values }, query, body }: Accepted): Record<string, unknown> {
  const always = new URLSearchParams(resource.address.split("?")[1]);
  const parameters = [...query].filter(([name, value]) => always.get(name) !== value);
  const named = Object.fromEntries(
    [...parameters, ...Object.entries(values)].map(([name, value]) => [
      name,
      accounts.find(({ id }) => id.value === value)?.id ?? cardNamed(value) ?? value,
    ]),
  );
  const kept = keepable(resource.takes ?? "any", body ?? {});
  const sent =
    typeof kept === "object"
      ? Object.entries(kept!).map(([name, value]) => [name, value === values[name] ? named[name] : (cardNamed(value) ?? value)])
      : [["body", kept]];
  return { ...named, ...Object.fromEntries(sent) };
}

/** True if a request only asks for its result. */
const isTrial = (headers: Headers) => headers.get("X-Validate-Only") === "Y";

/**
 * The response to every write: its reference number, but no word of success, which only the HTTP status tells. An area can add to `status`.
 */
function receipt(reference: string, answer: object = {}): object {
  const { status, ...rest }: { status?: unknown } = answer;
  return { status: typeof status === "string" ? status : { referenceNumber: reference, ...(status as object) }, ...rest };
}

const json = (status: number, body: string, headers: Record<string, string> = {}) =>
  new Response(lean(body), { status, headers: { "Content-Type": "application/json", ...headers } });

const tagOf = (body: string) => `"${createHash("sha1").update(body).digest("base64url")}"`;

/** Refuses a change if the record is no longer the one that the caller has read, even if the caller has changed it since. */
async function checkTag({ method, headers, present }: Accepted): Promise<void> {
  const tag = headers.get("If-Match")?.replace(/^W\//, ""); // the tag of a compressed response is weak
  if (!tag || !present || method === "POST") return;
  if (tag !== tagOf(JSON.stringify((await present()) ?? {})))
    refuse("PERN_COM_0412", "Someone else has changed this. Please reload it.", 412);
}
