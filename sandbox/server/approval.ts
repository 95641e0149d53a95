import type { WithRequired } from "@/base-models/values";
import type { ApprovalDecision, Transaction } from "@/records/transactions";
import { checkAccess, reaches } from "../data/accounts";
import { everything, isApprover, type Level, levelsFor, type Rule, rules, workflows } from "../data/approval-rules";
import { later } from "../data/dates";
import { holds } from "../data/entitlements";
import { ledger } from "../data/ledger";
import { preferencesOf } from "../data/party-preferences";
import { catalogue, hasAspect, tasks, taskTypes } from "../data/tasks";
import { everyUser, fullNameOf, type User, users } from "../data/users";
import { askedOn, daily, now as time, today } from "./clock";
import { digits } from "./digits";
import { barred } from "./gate";
import { numbered } from "./reference";
import { Refusal, refuse, type Sentence, say } from "./refusal";
import type { Listed, Task } from "./resource";
import { snapshot, stored, wholly } from "./state";

/**
 * The role in which a transaction is made and approved: for a party (`P`), as a company's administrator (`PA`) or as the bank's staff
 * (`A`). Approvers have to act in the same role as the maker.
 */
type RoleType = "P" | "PA" | "A";

export const roleTypeOf = ({ segment }: User): RoleType => ({ CORPADMIN: "PA" as const, ADMIN: "A" as const })[segment as string] ?? "P";

/** A transaction that awaits approval or has been decided, in the form that the approvals screens read. */
export interface TransactionDTO
  extends Omit<
    WithRequired<Transaction, "partyName" | "steps">,
    "accountId" | "creditAccountId" | "creditAccountName" | "approvalDetails" | "processingDetails"
  > {
  roleType: RoleType;
  /** The request that was sent back to its maker and is replaced by this one. */
  replaces?: string;
  partyId: User["party"]["id"];
  accountId?: unknown;
  creditAccountId?: unknown;
  creditAccountName?: unknown;
  /** Equal in transactions that may have been requested twice by mistake. */
  likeness?: string;
  approvalDetails: {
    status: ApprovalStatus;
    countOfApprovals: number;
    /** The users who have decided, in order. */
    approvers: string[];
    remarks?: string;
    /** The approvals that are needed: one after the other, unless the company allows any order. */
    levels: Level[];
  };
  processingDetails: WithRequired<Transaction["processingDetails"], "currentStep">;
}

type ApprovalStatus = "PENDING_APPROVAL" | "APPROVED" | "REJECTED" | "EXPIRED" | "MODIFICATION_REQUESTED";

// biome-ignore lint/suspicious/noConfusingVoidType: a write may return nothing
type Run = () => object | undefined | void | Promise<object | undefined | void>;

/** The newest comes first. */
export const transactions = stored((): TransactionDTO[] => [], true);

/** Transactions that await approval, with what carries them out. */
const waiting = stored(() => new Map<TransactionDTO, Request>(), true);

/** The outcome of one of the payments or records in a request. `succeeded` is missing while it's still to come. */
export interface Came {
  succeeded?: boolean;
  reason?: string;
}

const told = new WeakMap<object, () => Came[]>();

/**
 * Attaches to a run's result a function that returns the outcome of each payment or record in it. It's called again whenever the request is
 * read.
 */
export function containing<Answer extends object>(answer: Answer, inside: () => Came[]): Answer {
  told.set(answer, inside);
  return answer;
}

const contents = stored(() => new Map<TransactionDTO, () => Came[]>(), true);

/** Returns a request with its current outcome: one that contains several payments or records is done only once all of them are. */
export function asItStands(transaction: TransactionDTO): TransactionDTO {
  const inside = contents.get(transaction)?.() ?? [];
  if (!inside.length) return transaction;
  const [done, refused] = [true, false].map((end) => inside.filter(({ succeeded }) => succeeded === end).length);
  const ended = done ? "S" : "F";
  const reasons = [...new Set(inside.flatMap(({ reason }) => reason ?? []))];
  return {
    ...transaction,
    processingDetails: {
      status: done! + refused! < inside.length ? "P" : ended,
      currentStep: "exec",
      succeeded: done,
      failed: refused,
    },
    errors: reasons.length ? reasons.map((errorMessage) => ({ errorMessage })) : transaction.errors,
  };
}

/** Snapshots of the bank's data from when the latest transactions were decided. Users who open one later see the figures of that day. */
const pasts = stored(() => new Map<TransactionDTO, () => void>());
const keptPasts = 50;

function keepPast(transaction: TransactionDTO, past = snapshot()): void {
  pasts.set(transaction, past);
  const [oldest] = pasts.keys();
  if (pasts.size > keptPasts) pasts.delete(oldest!);
}

/**
 * Reads the bank's records as they were when a transaction was decided. Reads the current ones if the former aren't known, or if the user
 * can't see the transaction.
 */
export function atDecision(transactionId: string | null, user: User | undefined, read: Run): ReturnType<Run> {
  const transaction = transactions.find((one) => one.transactionId === transactionId);
  const past =
    transaction && user && user.party.id.value === transaction.partyId.value && maySee(user, transaction) && pasts.get(transaction);
  if (!past) return read();
  const comeBack = snapshot();
  past();
  try {
    const answer = read();
    return answer instanceof Response ? answer : JSON.parse(JSON.stringify(answer ?? {}));
  } finally {
    comeBack();
  }
}

const now = () => time().toISOString();

/** The account that a request is about or, if there is none, the card: lists show it. */
const subjectOf = (shown: Record<string, unknown>) => shown.debitAccountId ?? shown.accountId ?? shown.creditCardId ?? shown.cardNo;

/**
 * A text that is equal for requests that may be the same by mistake: they move the same amount between the same two accounts. A standing
 * instruction and a payment for today are different requests.
 * If a request decides on a single record or changes it, and moves no money, everything in it counts: accepting a record isn't the same as
 * rejecting it.
 */
const likenessOf = ({ code, single }: Task, { amount, accountId, creditAccountId, creditAccountName }: Listed, shown: object): string =>
  JSON.stringify([
    code,
    amount && Number(amount.amount),
    amount?.currency,
    accountId?.value,
    creditAccountId?.value ?? creditAccountName,
    !code.includes("_F_") && (single === true || typeof single === "string") && shown,
  ]);

/** Returns the details that lists show of a request whose body has the usual member names. */
const listedOf = (shown: Record<string, unknown>) =>
  ({
    amount: shown.amount,
    accountId: subjectOf(shown),
    creditAccountId: shown.creditAccountId,
    creditAccountName: shown.creditAccountName ?? shown.payeeAccountName,
  }) as Listed;

export function transactionOf(task: Task, user: User, shown: Record<string, unknown>, listed?: Listed): TransactionDTO {
  const { code, name } = task;
  const { firstName, lastName } = user;
  const { amount, accountId, creditAccountId, creditAccountName, more, ...own } = listed ?? listedOf(shown);
  checkAccess(user, code, accountId);
  return {
    transactionId: digits(16),
    discriminator: kindOf(task, user),
    roleType: roleTypeOf(user),
    taskDTO: { id: code, name: own.name ?? name },
    creationDate: now(),
    valueDate: own.valueDate ?? (shown.valueDate as string) ?? now(),
    partyId: user.party.id,
    partyName: user.party.personalDetails.fullName,
    createdBy: user.userName,
    createdByDetails: { firstName, lastName },
    transactionSnapshot: shown,
    amount,
    accountId,
    creditAccountId,
    creditAccountName,
    more,
    likeness: listed && (amount || accountId) ? likenessOf(task, listed, shown) : undefined,
    approvalDetails: { status: "PENDING_APPROVAL", countOfApprovals: 0, approvers: [], levels: [] },
    processingDetails: { currentStep: "approval" },
    steps: [{ action: "INITIATE", date: now(), firstName, lastName }],
  };
}

/**
 * Carries a transaction out completely or not at all. Unless the run returns a reference of its own, it's the number of the first entry in
 * the account's statement.
 */
export async function booking(transaction: TransactionDTO, run: Run): Promise<ReturnType<Run>> {
  const { length } = ledger;
  const answer = await numbered(transaction.transactionId, () => wholly(run));
  if (answer instanceof Response) return answer;
  const inside = answer && told.get(answer);
  if (inside) contents.set(transaction, inside);
  const number = ledger[length]?.key.transactionReferenceNumber;
  const whole = { ...(number && { externalReferenceId: number }), ...answer };
  transaction.externalReferenceId = whole.externalReferenceId;
  return whole;
}

interface Request {
  run: Run;
  /** The addresses for which only one request at a time can await approval: two that contradict each other can't both be approved. */
  about?: readonly string[];
  /** The body that was sent. A run may store this very object as a record. */
  body?: unknown;
}

/**
 * Carries requests out, one after the other, and undoes everything. So the maker of the last one learns at once if the bank will refuse it.
 */
async function tryOut(...requests: readonly Request[]): Promise<void> {
  // Pending transactions have to be restored, too: a change that takes access away closes some of them.
  const takeBack = snapshot(...waiting.keys(), ...requests.map(({ body }) => body));
  try {
    for (const request of requests) {
      const answer = request.run(); // no other request is served in the meantime, unless this one reads a file
      if (answer instanceof Promise) await answer;
    }
  } finally {
    takeBack();
  }
}

/**
 * Refuses a request that could be carried out now, but not after another one that is pending: two users can't have the same ID, nor two
 * groups the same name. Financial transactions aren't checked, since money may arrive in the meantime.
 */
async function checkFree({ taskDTO: { id }, partyId, isNew }: TransactionDTO, request: Request): Promise<void> {
  if (taskTypes.FINANCIAL!.test(id)) return;
  // This needs a copy: trying a request may close some of the pending ones, and undoing that adds them again.
  for (const [{ taskDTO, creationDate, ...other }, { run, body }] of [...waiting]) {
    // Other companies' requests don't matter, except those for new records: names of users have to be unique at the whole bank.
    if (taskDTO.id !== id || !(other.partyId.value === partyId.value || (isNew && other.isNew))) continue;
    const earlier = { run: () => askedOn(creationDate, run), body };
    const refusalOf = async (...requests: Request[]): Promise<Refusal | undefined> =>
      tryOut(...requests).then(
        () => undefined,
        (error) => (error instanceof Refusal ? error : Promise.reject(error)),
      );
    const refusal = (await refusalOf(earlier)) ? undefined : await refusalOf(earlier, request);
    const code = refusal?.reason.code;
    if (refusal && (code === undecidable || code === neededByWorkflow)) {
      const { text, values } = refusal.sentence;
      refuse(code, { text: `Another pending request also removes an approver. ${text}`, values });
    }
    if (refusal) refuse("PERN_APP_0002", alreadyAsked);
  }
}

const alreadyAsked = "Another request for this already awaits approval.";

/** True if the user's rules ask for approvers. The levels of approval are noted in the transaction. */
function needsApproval({ taskDTO, accountId, amount, approvalDetails }: TransactionDTO, user: User): boolean {
  const about = { taskId: taskDTO.id, accountId: (accountId as { value?: string })?.value, amount };
  approvalDetails.levels = hasAspect(taskDTO.id, "approval") ? levelsFor(user, about) : [];
  return approvalDetails.levels.length > 0;
}

/** Adds a transaction to the list. If it replaces one that was sent back, that one is marked as replaced. */
function enter(transaction: TransactionDTO): void {
  takePlace(transaction, transaction.replaces);
  transactions.unshift(transaction);
}

export function takePlace({ transactionId }: TransactionDTO, replaced: string | undefined): void {
  const earlier = transactions.find((one) => one.transactionId === replaced);
  if (earlier) earlier.replacedBy = transactionId;
}

/**
 * The request that was sent back to its maker and that this one continues. Undefined for other requests that the maker sends in the
 * meantime, e.g. for a new payee.
 */
export function sentBack(headers: Headers, { userName }: User, kind: string): string | undefined {
  const [id] = headers.get("TRANSACTION_REFERENCE_NO")?.split("#") ?? [];
  const earlier = transactions.find(({ transactionId, createdBy }) => transactionId === id && createdBy === userName);
  if (!earlier || earlier.discriminator !== kind) return undefined;
  if (earlier.replacedBy) refuse("PERN_APP_0003", say`Request ${earlier.replacedBy} has replaced the one that was sent back.`);
  return id;
}

function leave(transaction: TransactionDTO, request: Request): void {
  enter(transaction);
  waiting.set(transaction, request);
}

/** True if any user's request for this address awaits approval. */
export const waitsAt = (address: string): boolean => [...waiting.values()].some(({ about }) => about?.includes(address));

type Asker = Pick<TransactionDTO, "partyId" | "roleType">;

/**
 * True if one request matters to the other: both belong to the same company, or one of them is by the bank's staff, who also maintain
 * companies' users.
 */
const concerns = (one: Asker, other: Asker) => one.partyId.value === other.partyId.value || [one.roleType, other.roleType].includes("A");

/**
 * Pending requests about these addresses, as far as they matter to the asker. An address that ends in `/` or `=`, e.g. `ext/v1/invoice/`,
 * includes all that begin with it.
 */
export const waitingAt = (addresses: readonly string[], asker: Asker): { address: string; transaction: TransactionDTO }[] =>
  [...waiting].flatMap(([transaction, { about = [] }]) =>
    about
      .filter((address) => addresses.some((one) => (/[/=]$/.test(one) ? address.startsWith(one) : address === one)))
      .flatMap((address) => (concerns(transaction, asker) ? { address, transaction } : [])),
  );

/** Pending requests that this one may repeat by mistake. */
export const askedBefore = ({ likeness, partyId, roleType }: TransactionDTO): TransactionDTO[] =>
  [...waiting.keys()].filter(
    (other) => likeness && other.likeness === likeness && other.partyId.value === partyId.value && other.roleType === roleType,
  );

function noteAlike(transaction: TransactionDTO): void {
  transaction.alike = askedBefore(transaction).map(({ transactionId }) => transactionId);
}

/** Requests that may be the same as this one by mistake: one was pending when the other was made. */
export const alikeOf = ({ transactionId, alike }: TransactionDTO): TransactionDTO[] =>
  transactions.filter((other) => alike?.includes(other.transactionId) || other.alike?.includes(transactionId));

/** Returns who requested a transaction, and when. Other users of the company learn no more about it. */
export const briefly = ({ transactionId, creationDate, createdBy, createdByDetails }: TransactionDTO) => ({
  transactionId,
  creationDate,
  createdBy,
  createdByDetails,
});

/** Refuses a request that would have to await approval together with another one about the same record. */
export function checkTaken(transaction: TransactionDTO, user: User, about: readonly string[] = []): void {
  if (waitingAt(about, transaction).length && needsApproval(transaction, user)) refuse("PERN_APP_0002", alreadyAsked);
}

const makerOf = ({ createdBy }: TransactionDTO) => everyUser().find(({ userName }) => userName === createdBy);

/** True if the user belongs to the transaction's company and acts in the same role. */
const isShown = (user: User, { partyId, roleType }: TransactionDTO): boolean =>
  user.party.id.value === partyId.value && roleTypeOf(user) === roleType;

/** True if each remaining level can have an approver of its own. No one can take two levels or approve their own request. */
function isDecidable(transaction: TransactionDTO, among = users.filter(({ revoked }) => !revoked)): boolean {
  const { createdBy, approvalDetails } = transaction;
  const { approvers, countOfApprovals, levels } = approvalDetails;
  const maker = makerOf(transaction);
  const others = among.filter(
    (user) => ![createdBy, ...approvers].includes(user.userName) && isShown(user, transaction) && !bar(user, transaction),
  );
  return !!maker && canFill(levels.slice(countOfApprovals), maker, others);
}

/** True if each of these levels can have an approver of its own for the maker's requests. */
const canFill = ([level, ...rest]: Level[], maker: User, left: User[]): boolean =>
  !level || left.some((user) => isApprover(level, user, maker) && canFill(rest, maker, without(left, user)));

const without = (list: User[], user: User) => list.filter((one) => one !== user);

const nobody = "No one can approve this. Please ask your administrator to add an approver.";

const stuckBy = (change: () => void): TransactionDTO[] => {
  const before = [...waiting.keys()].filter((transaction) => isDecidable(transaction));
  change();
  return before.filter((transaction) => !isDecidable(transaction));
};

const undecidable = "PERN_UM_0016";

/** The code of the refusal to delete a user whom a workflow needs. */
export const neededByWorkflow = "PERN_UM_0017";

const roleChange = { code: "AR_M_URP", name: "Role Transaction Mapping" };
const ruleChange = { code: "AP_M_RL", name: "Approval Rule" };

const canSignIn = (user: User) => !user.locked && !barred(user, new Headers());

/**
 * True if the bank's staff can still approve changes of roles: for a change by one of them, others can approve it or, if it needs no
 * approval, its maker's role includes the right to approve such changes. Only staff who can sign in count.
 * Otherwise a right that was taken away could never be given back.
 */
function mayRolesChange(): boolean {
  const staff = users.filter((user) => user.segment === "ADMIN" && canSignIn(user));
  return staff.some((maker) => {
    const change = transactionOf(roleChange, maker, {});
    return needsApproval(change, maker) ? isDecidable(change, staff) : holds(maker, roleChange.code, "Approve");
  });
}

/**
 * The companies' administrators who need an approver to change approval rules, and have none. They can't change anything, and not even
 * undo the last change. Only administrators who can sign in count.
 */
function withoutApprover(): User[] {
  const administrators = users.filter((user) => user.segment === "CORPADMIN" && canSignIn(user));
  return administrators.filter((maker) => {
    const change = transactionOf(ruleChange, maker, {});
    return needsApproval(change, maker) && !isDecidable(change, administrators);
  });
}

/**
 * Says what a rule lacks if a level of its workflow has no other active user who can approve its maker's requests. Undefined if nothing is
 * missing, and for rules for a group.
 */
export function lackingIn({ ruleType, ruleCriteriaDTOs, workflowDto, initiator }: Omit<Rule, "ruleId" | "version">): Sentence | undefined {
  const workflow = workflows.find(({ workFlowId }) => workFlowId === workflowDto?.workFlowId);
  const active = users.filter(({ revoked }) => !revoked);
  const maker = initiator.unary && active.find(({ userName }) => userName === initiator.users[0]?.userId);
  if (!workflow || !maker) return undefined;
  const transaction = ruleCriteriaDTOs.find(({ ruleCriteriaName }) => ruleCriteriaName === "TRANSACTION")?.value;
  const covered = tasks.filter(({ id }) => (transaction === everything ? taskTypes[ruleType]!.test(id) : id === transaction));
  const others = active
    .filter((user) => user !== maker && roleTypeOf(user) === roleTypeOf(maker))
    .filter((user) => workflow.steps.some((level) => isApprover(level, user, maker)))
    .filter((user) => covered.some(({ id }) => holds(user, id, "Approve")));
  if (canFill(workflow.steps, maker, others)) return undefined;
  const who = roleTypeOf(maker) === "P" ? "user" : "administrator";
  return say`Each level of the workflow "${workflow.name}" needs another ${who} who can approve ${maker.userName}'s requests.`;
}

/**
 * Changes who can approve. Refused if no one could then decide on a pending request, or on changes of roles. A company's administrators
 * can't take an approver away either whom a rule or one of them needs. The bank's staff can, as they can also give the company a new one.
 */
export const keepDecidable = ({ segment }: User, change: () => void): void =>
  wholly(() => {
    const couldRolesChange = mayRolesChange();
    const lackedOne = withoutApprover();
    const isInUse = ({ partyId }: Rule) => preferencesOf(partyId ?? "")?.approvalFlow !== "NONE";
    const complete = rules.filter((rule) => isInUse(rule) && !lackingIn(rule));
    const [stuck] = stuckBy(change);
    if (couldRolesChange && !mayRolesChange()) refuse("PERN_UM_0018", "None of the bank's staff could approve role changes after this.");
    if (stuck) {
      const { taskDTO, createdByDetails: maker } = stuck;
      refuse(undecidable, say`"${taskDTO.name}" by ${fullNameOf(maker)} awaits approval, and no one else could decide on it.`);
    }
    if (segment !== "CORPADMIN") return;
    for (const rule of complete) {
      const lacking = rules.includes(rule) && lackingIn(rule);
      if (lacking) refuse(undecidable, lacking);
    }
    const alone = withoutApprover().find((user) => !lackedOne.includes(user));
    if (alone)
      refuse(undecidable, say`No one could approve ${fullNameOf(alone)}'s requests after this. Please add another approver first.`);
  });

/** Takes access away even if requests are pending. Those that no one can decide on any more are closed, and their makers can read why. */
export function closeUndecidable(change: () => void): void {
  for (const transaction of stuckBy(change)) close(transaction, "REJECTED", "No approver for this has access to the account now.");
}

/** Closes a pending transaction without carrying it out, even if some levels have already approved it. */
export function close(transaction: TransactionDTO, status: "REJECTED" | "EXPIRED", errorMessage: string): void {
  waiting.delete(transaction);
  transaction.approvalDetails.status = status;
  transaction.processingDetails.status = "F";
  transaction.errors = [{ errorMessage }];
}

/**
 * A transaction with a grace period expires unless it's approved in time. The company sets the number of days after the day that the
 * transaction was meant for.
 */
daily(() => {
  for (const transaction of [...waiting.keys()]) {
    const { taskDTO, partyId, valueDate } = transaction;
    const { gracePeriod } = preferencesOf(partyId.value) ?? {};
    if (gracePeriod === undefined || !hasAspect(taskDTO.id, "grace-period")) continue;
    const last = later(valueDate, { days: gracePeriod });
    if (last <= today()) close(transaction, "EXPIRED", "This wasn't approved within the grace period.");
  }
});

/** Leaves a transaction for its approvers, after checking that the bank would carry it out. Returns false if it needs no approval. */
export async function submitted(transaction: TransactionDTO, user: User, request: Request): Promise<boolean> {
  noteAlike(transaction);
  checkTaken(transaction, user, request.about);
  if (!needsApproval(transaction, user)) return false;
  if (!isDecidable(transaction)) refuse("PERN_APP_0011", nobody);
  await tryOut(request);
  await checkFree(transaction, request);
  leave(transaction, request);
  return true;
}

/** Records a transaction that was carried out without approval. */
export function complete(transaction: TransactionDTO, past: () => void): void {
  keepPast(transaction, past);
  transaction.approvalDetails.status = "APPROVED";
  enter(transaction);
  processed(transaction, "S");
}

/**
 * A request that isn't sent as a call of its own, e.g. an uploaded file or one of its records. It awaits approval if the user's rules say
 * so; otherwise it's carried out at once. If the bank refuses it, it's marked as failed, with the reason.
 * `named` has the numbers by which an approver can read what it's about.
 */
export async function fileRequest(
  task: Task,
  user: User,
  named: Record<string, string>,
  listed: Listed,
  run: Run,
): Promise<TransactionDTO> {
  catalogue(task.code, task.name);
  const transaction = transactionOf(task, user, named, listed);
  noteAlike(transaction);
  if (needsApproval(transaction, user)) {
    leave(transaction, { run });
    if (!isDecidable(transaction)) close(transaction, "REJECTED", nobody);
  } else {
    transactions.unshift(transaction);
    await carryOut(transaction, run);
  }
  return transaction;
}

/** The approvals list that contains a task, by the beginning of its code. */
const lists: [RegExp, string][] = [
  [/^PC_F|^CZMTCR/, "PAYMENTS"],
  [/^PC_N|^EB_M_[CU]BR/, "PAYEE_BILLER"],
  [/^EB_F/, "ELECTRONIC_BILL_PAYMENTS"],
  [/^FU_F/, "BULK_FILE"],
  [/^FU/, "NON_FINANCIAL_BULK_FILE"],
  [/^TF/, "TRADE_FINANCE"],
  [/^FX/, "FOREX_DEAL"],
  [/^GR_M/, "LIQUIDITY_MANAGEMENT"],
  [/^[A-Z]+_AF_/, "AMOUNT_FINANCIAL"],
  [/^CF/, "CREDIT_FACILITY"],
  [/^(TD|RD|LN|CC|CH|VAMA)_F/, "ACCOUNT_FINANCIAL"],
  [/^(TD|RD|LN|CC|CH|NM|SR)_/, "ACCOUNT_NON_FINANCIAL"],
];

const discriminatorOf = (code: string, { segment }: User) =>
  ({ ADMIN: "ADMIN_MAINTENANCE", CORPADMIN: "PARTY_MAINTENANCE" })[segment as string] ??
  lists.find(([pattern]) => pattern.test(code))?.[1] ??
  "OTHER_TRANSACTION";

/** The approvals list that contains a user's requests for a task. */
export const kindOf = ({ code, discriminator }: Task, user: User): string => discriminator ?? discriminatorOf(code, user);

const inAnyOrder = ["PARALLEL", "NON_SEQUENTIAL"];

/**
 * The index of the level that the user can approve now, or -1. If a company's levels have no order, one that names this user comes first.
 */
function openLevel(user: User, transaction: TransactionDTO): number {
  const { partyId, approvalDetails } = transaction;
  const { levels, countOfApprovals } = approvalDetails;
  const maker = makerOf(transaction);
  const ordered = !inAnyOrder.includes(preferencesOf(partyId.value)?.approvalFlow ?? "");
  const open = levels
    .map((level, at) => ({ level, at }))
    .slice(countOfApprovals, ordered ? countOfApprovals + 1 : undefined)
    .filter(({ level }) => maker && isApprover(level, user, maker));
  return (open.find(({ level }) => level.userGroup.unary) ?? open[0])?.at ?? -1;
}

/** Why a user can't decide on such transactions at all, even if it's the user's turn. Undefined if they can. */
function bar(user: User, transaction: TransactionDTO): string | undefined {
  if (!holds(user, transaction.taskDTO.id, "Approve")) return "Your role can't approve this transaction.";
  return maySee(user, transaction) ? undefined : "You have no access to the account of this transaction.";
}

/** Why a user can't decide on a transaction. Undefined if it awaits their approval. */
function objection(user: User, transaction: TransactionDTO): string | undefined {
  const { createdBy, approvalDetails, processingDetails, steps, errors } = transaction;
  const { status, approvers } = approvalDetails;
  if (createdBy === user.userName) return "You can't decide on your own request.";
  if (status !== "PENDING_APPROVAL") {
    const [closed] = processingDetails.currentStep === "approval" ? (errors ?? []) : [];
    if (closed) return closed.errorMessage;
    const last = steps.findLast(({ action }) => action !== "PROCESS")!;
    return `${fullNameOf(last)} has already decided on this.`;
  }
  const reason = bar(user, transaction);
  if (reason) return reason;
  if (approvers.includes(user.userName)) return "You have already approved this. It now awaits another approver.";
  return isShown(user, transaction) && openLevel(user, transaction) >= 0 ? undefined : "This transaction doesn't need your approval.";
}

/**
 * True if the user can see a transaction. A company's users see their own, those that they have decided on, and those on accounts that they
 * have access to.
 */
export const maySee = (user: User, { roleType, createdBy, approvalDetails: { approvers }, accountId }: TransactionDTO): boolean =>
  roleType !== "P" || createdBy === user.userName || approvers.includes(user.userName) || reaches(user, accountId);

export const mayDecide = (user: User, transaction: TransactionDTO): boolean => !objection(user, transaction);

type Snapshot = TransactionDTO["transactionSnapshot"];

/** True if a user decides, or has decided, on a request about this record. They can then read it even if others can't. */
export const judges = (user: User, member: string | ((sent: Snapshot) => unknown), value: string): boolean =>
  transactions.some(
    (transaction) =>
      (typeof member === "string" ? transaction.transactionSnapshot[member] : member(transaction.transactionSnapshot)) === value &&
      (mayDecide(user, transaction) || transaction.approvalDetails.approvers.includes(user.userName)),
  );

/**
 * Records an approver's decision. The last approval carries the transaction out. If the bank then refuses it, it counts as failed, not as
 * rejected.
 */
export async function decide(transaction: TransactionDTO, user: User, decision: ApprovalDecision, remarks?: string): Promise<object> {
  const reason = objection(user, transaction);
  if (reason) refuse("PERN_APP_0001", reason);
  const { approvalDetails, processingDetails, steps, createdBy, createdByDetails } = transaction;
  if (decision === "MODIFY" && !users.some(({ userName, revoked }) => userName === createdBy && !revoked))
    refuse("PERN_APP_0013", say`${fullNameOf(createdByDetails)} can no longer change this request. Please approve or reject it.`);
  const taken = openLevel(user, transaction);
  keepPast(transaction);
  approvalDetails.approvers.push(user.userName);
  approvalDetails.remarks = remarks;
  steps.push({ action: decision, date: now(), firstName: user.firstName, lastName: user.lastName, remarks });
  if (decision !== "APPROVE") {
    approvalDetails.status = decision === "REJECT" ? "REJECTED" : "MODIFICATION_REQUESTED";
    processingDetails.status = "F";
    waiting.delete(transaction);
    return {};
  }
  // Approved levels come first.
  const { levels, countOfApprovals } = approvalDetails;
  approvalDetails.levels = levels.toSpliced(taken, 1).toSpliced(countOfApprovals, 0, levels[taken]!);
  if (++approvalDetails.countOfApprovals < levels.length) {
    processingDetails.status = "P";
    return {};
  }
  const { run } = waiting.get(transaction)!;
  waiting.delete(transaction);
  return carryOut(transaction, run);
}

/** Carries out an approved transaction. If the day that it was meant for is over, it gets today's date. */
async function carryOut(transaction: TransactionDTO, run: Run): Promise<object> {
  transaction.approvalDetails.status = "APPROVED";
  if (transaction.valueDate.slice(0, 10) < today()) transaction.valueDate = now();
  try {
    const answer = (await askedOn(transaction.creationDate, () => booking(transaction, run))) ?? {};
    processed(transaction, "S");
    return answer;
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    transaction.errors = [{ errorMessage: error.message }];
    processed(transaction, "F");
    return {};
  }
}

function processed({ processingDetails, steps }: TransactionDTO, status: "S" | "F"): void {
  Object.assign(processingDetails, { status, currentStep: "exec" });
  steps.push({ action: "PROCESS", date: now(), status });
}

/** Adds the outcome of a payment that was left for a later day to the request for it, if there was one. */
export function cameOf(referenceNumber: string, refusal?: string): void {
  const transaction = transactions.find(({ externalReferenceId }) => externalReferenceId === referenceNumber);
  if (!transaction) return;
  transaction.steps = transaction.steps.filter(({ action }) => action !== "PROCESS");
  if (refusal) transaction.errors = [{ errorMessage: refusal }];
  processed(transaction, refusal ? "F" : "S");
}
