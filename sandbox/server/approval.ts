import type { Having } from "@/base-models/values";
import type { ApprovalDecision, Transaction } from "@/records/transactions";
import { checkAccess, reaches } from "../data/accounts";
import { isApprover, type Level, levelsFor } from "../data/approval-rules";
import { later } from "../data/dates";
import { holds } from "../data/entitlements";
import { ledger } from "../data/ledger";
import { preferencesOf } from "../data/party-preferences";
import { catalogue, hasAspect, taskTypes } from "../data/tasks";
import { everyUser, fullNameOf, type User, users } from "../data/users";
import { askedOn, daily, now as time, today } from "./clock";
import { digits } from "./digits";
import { barred } from "./gate";
import { numbered } from "./reference";
import { Refusal, refuse, say } from "./refusal";
import type { Listed, Task } from "./resource";
import { snapshot, stored, wholly } from "./state";

/** In which role a transaction is made and approved: for a company, as its administrator, as the bank's staff. These never mix. */
type RoleType = "P" | "PA" | "A";

export const roleTypeOf = ({ segment }: User): RoleType => ({ CORPADMIN: "PA" as const, ADMIN: "A" as const })[segment as string] ?? "P";

/** A change that waits for approval or went through it, as the approvals screens read it. */
export interface TransactionDTO
  extends Omit<
    Having<Transaction, "partyName" | "steps">,
    "accountId" | "creditAccountId" | "creditAccountName" | "approvalDetails" | "processingDetails"
  > {
  roleType: RoleType;
  /** The request that was sent back and in whose place this one comes. */
  replaces?: string;
  partyId: User["party"]["id"];
  accountId?: unknown;
  creditAccountId?: unknown;
  creditAccountName?: unknown;
  /** What it has in common with one that may be the same by mistake. */
  likeness?: string;
  approvalDetails: {
    status: ApprovalStatus;
    countOfApprovals: number;
    /** Who has decided, in order. */
    approvers: string[];
    remarks?: string;
    /** Who has to approve: one after the other, unless the company lets them do so in any order. */
    levels: Level[];
  };
  processingDetails: Having<Transaction["processingDetails"], "currentStep">;
}

type ApprovalStatus = "PENDING_APPROVAL" | "APPROVED" | "REJECTED" | "EXPIRED" | "MODIFICATION_REQUESTED";

// biome-ignore lint/suspicious/noConfusingVoidType: a write may have nothing to add
type Run = () => object | undefined | void | Promise<object | undefined | void>;

/** The newest comes first. */
export const transactions = stored((): TransactionDTO[] => [], true);

/** How each is carried out once it's approved. */
const waiting = stored(() => new Map<TransactionDTO, Request>(), true);

/** What became of one of the payments or records in a request. Without `succeeded` it is still to come. */
export interface Came {
  succeeded?: boolean;
  reason?: string;
}

const told = new WeakMap<object, () => Came[]>();

/** Says with the answer of a run what became of each payment or record in it. It is asked anew whenever somebody reads the request. */
export function containing<Answer extends object>(answer: Answer, inside: () => Came[]): Answer {
  told.set(answer, inside);
  return answer;
}

const contents = stored(() => new Map<TransactionDTO, () => Came[]>(), true);

/** A request as it stands by now: what was approved is done once all that is in it is. */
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

/** What the bank knew when each was decided, of the latest: whoever opens one later sees the figures of that day. */
const pasts = stored(() => new Map<TransactionDTO, () => void>());
const keptPasts = 50;

function keepPast(transaction: TransactionDTO, past = snapshot()): void {
  pasts.set(transaction, past);
  const [oldest] = pasts.keys();
  if (pasts.size > keptPasts) pasts.delete(oldest!);
}

/** Reads as on the day on which a transaction was decided. */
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

/** Which account a request is about or, so that a list of requests tells it, which card. */
const subjectOf = (shown: Record<string, unknown>) => shown.debitAccountId ?? shown.accountId ?? shown.creditCardId ?? shown.cardNo;

/**
 * What makes two requests alike: the same sum between the same two. Whoever repeats a payment and makes it today, too, asks for two things. Where one
 * record is decided on or changed and no money moves, the sum is only the record's: one who accepts it doesn't ask for the same as one who rejects it.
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

/** What lists tell of a request whose body has the usual names. */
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

/** Carries a transaction out, wholly or not at all. The host knows what it has booked by the number in the account's statement. */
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
  /** What only one request at a time may wait for: two that contradict each other can't both be approved. */
  about?: readonly string[];
  /** What was sent. A run may make a record of it. */
  body?: unknown;
}

/** Carries requests out, one after the other, and takes everything back: what the bank will refuse, the maker of the last learns at once. */
async function tryOut(...requests: readonly Request[]): Promise<void> {
  // Taking access away closes what waits, in place.
  const takeBack = snapshot(...waiting.keys(), ...requests.map(({ body }) => body));
  try {
    for (const request of requests) {
      const answer = request.run(); // nobody else is served meanwhile, unless there is a file to read
      if (answer instanceof Promise) await answer;
    }
  } finally {
    takeBack();
  }
}

/**
 * Refuses what could be carried out by itself, but not after one that waits: two users can't have one ID, nor two groups one name. Money may
 * arrive until then.
 */
async function checkFree({ taskDTO: { id }, partyId, isNew }: TransactionDTO, request: Request): Promise<void> {
  if (taskTypes.FINANCIAL!.test(id)) return;
  // A copy: what is tried may close some of these, and taking that back writes them anew.
  for (const [{ taskDTO, creationDate, ...other }, { run, body }] of [...waiting]) {
    // Another company's decision is no matter of this one's, but names of users are taken for all.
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
      refuse(code, { text: `Another request that waits takes an approver away, too. ${text}`, values });
    }
    if (refusal) refuse("PERN_APP_0002", alreadyAsked);
  }
}

const alreadyAsked = "Another request for this waits for approval already.";

/** Whether the user's rules ask for approvers. They are noted with the transaction. */
function needsApproval({ taskDTO, accountId, amount, approvalDetails }: TransactionDTO, user: User): boolean {
  const about = { taskId: taskDTO.id, accountId: (accountId as { value?: string })?.value, amount };
  approvalDetails.levels = hasAspect(taskDTO.id, "approval") ? levelsFor(user, about) : [];
  return approvalDetails.levels.length > 0;
}

/** Takes a transaction into the books. One that was sent back is done with once another has taken its place. */
function enter(transaction: TransactionDTO): void {
  takePlace(transaction, transaction.replaces);
  transactions.unshift(transaction);
}

export function takePlace({ transactionId }: TransactionDTO, replaced: string | undefined): void {
  const earlier = transactions.find((one) => one.transactionId === replaced);
  if (earlier) earlier.replacedBy = transactionId;
}

/** The request that was sent back to its maker, who goes on with it here. What else he sends on the way, such as a new payee, is another's matter. */
export function sentBack(headers: Headers, { userName }: User, kind: string): string | undefined {
  const [id] = headers.get("TRANSACTION_REFERENCE_NO")?.split("#") ?? [];
  const earlier = transactions.find(({ transactionId, createdBy }) => transactionId === id && createdBy === userName);
  if (!earlier || earlier.discriminator !== kind) return undefined;
  if (earlier.replacedBy) refuse("PERN_APP_0003", say`Request ${earlier.replacedBy} has taken the place of the one that was sent back.`);
  return id;
}

function leave(transaction: TransactionDTO, request: Request): void {
  enter(transaction);
  waiting.set(transaction, request);
}

/** Whether anybody's request waits at an address. */
export const waitsAt = (address: string): boolean => [...waiting.values()].some(({ about }) => about?.includes(address));

type Asker = Pick<TransactionDTO, "partyId" | "roleType">;

/** A company's requests are no matter of another's, but its users are kept by the bank's staff as well. */
const concerns = (one: Asker, other: Asker) => one.partyId.value === other.partyId.value || [one.roleType, other.roleType].includes("A");

/** What waits at these addresses. One that ends open, such as "ext/v1/invoice/", stands for all below. */
export const waitingAt = (addresses: readonly string[], asker: Asker): { address: string; transaction: TransactionDTO }[] =>
  [...waiting].flatMap(([transaction, { about = [] }]) =>
    about
      .filter((address) => addresses.some((one) => (/[/=]$/.test(one) ? address.startsWith(one) : address === one)))
      .flatMap((address) => (concerns(transaction, asker) ? { address, transaction } : [])),
  );

/** What waits already and may be the same by mistake. */
export const askedBefore = ({ likeness, partyId, roleType }: TransactionDTO): TransactionDTO[] =>
  [...waiting.keys()].filter(
    (other) => likeness && other.likeness === likeness && other.partyId.value === partyId.value && other.roleType === roleType,
  );

function noteAlike(transaction: TransactionDTO): void {
  transaction.alike = askedBefore(transaction).map(({ transactionId }) => transactionId);
}

/** What may be the same as a transaction by mistake: one waited while the other was asked for. */
export const alikeOf = ({ transactionId, alike }: TransactionDTO): TransactionDTO[] =>
  transactions.filter((other) => alike?.includes(other.transactionId) || other.alike?.includes(transactionId));

/** Who asked for a transaction, and when. Colleagues are told no more of it. */
export const briefly = ({ transactionId, creationDate, createdByDetails }: TransactionDTO) => ({
  transactionId,
  creationDate,
  createdByDetails,
});

/** Refuses what would have to wait beside another request for the same. */
export function checkTaken(transaction: TransactionDTO, user: User, about: readonly string[] = []): void {
  if (waitingAt(about, transaction).length && needsApproval(transaction, user)) refuse("PERN_APP_0002", alreadyAsked);
}

const makerOf = ({ createdBy }: TransactionDTO) => everyUser().find(({ userName }) => userName === createdBy);

/** Whether a user is shown what waits in a transaction's company and role. */
const isShown = (user: User, { partyId, roleType }: TransactionDTO): boolean =>
  user.party.id.value === partyId.value && roleTypeOf(user) === roleType;

/** Whether the levels that are left find an approver each: nobody takes two, nor decides on his own request. */
function isDecidable(transaction: TransactionDTO, among = users.filter(({ revoked }) => !revoked)): boolean {
  const { createdBy, approvalDetails } = transaction;
  const { approvers, countOfApprovals, levels } = approvalDetails;
  const maker = makerOf(transaction);
  const others = among.filter(
    (user) => ![createdBy, ...approvers].includes(user.userName) && isShown(user, transaction) && !bar(user, transaction),
  );
  const canFill = ([level, ...rest]: Level[], left: User[]): boolean =>
    !level || (!!maker && left.some((user) => isApprover(level, user, maker) && canFill(rest, without(left, user))));
  return canFill(levels.slice(countOfApprovals), others);
}

const without = (list: User[], user: User) => list.filter((one) => one !== user);

const nobody = "Nobody can approve this. Please ask your administrator to name an approver.";

const stuckBy = (change: () => void): TransactionDTO[] => {
  const before = [...waiting.keys()].filter((transaction) => isDecidable(transaction));
  change();
  return before.filter((transaction) => !isDecidable(transaction));
};

const undecidable = "PERN_UM_0016";

/** Whoever is deleted would be missing in a workflow. */
export const neededByWorkflow = "PERN_UM_0017";

const roleChange = { code: "AR_M_URP", name: "Role Transaction Mapping" };

/**
 * True if a change of roles by one of the staff finds its approvers, or needs none since its maker approves such changes. All of them have to be
 * able to sign in. Otherwise a right that was taken away could never be given back.
 */
function mayRolesChange(): boolean {
  const staff = users.filter((user) => user.segment === "ADMIN" && !user.locked && !barred(user, new Headers()));
  return staff.some((maker) => {
    const change = transactionOf(roleChange, maker, {});
    return needsApproval(change, maker) ? isDecidable(change, staff) : holds(maker, roleChange.code, "Approve");
  });
}

/** Changes who approves, unless nobody could decide any more on something that waits, or on who approves. */
export const keepDecidable = (change: () => void): void =>
  wholly(() => {
    const couldRolesChange = mayRolesChange();
    const [stuck] = stuckBy(change);
    if (couldRolesChange && !mayRolesChange()) refuse("PERN_UM_0018", "None of the bank's staff could approve changes of roles any more.");
    if (!stuck) return;
    const { taskDTO, createdByDetails: maker } = stuck;
    refuse(undecidable, say`"${taskDTO.name}" by ${fullNameOf(maker)} waits for approval. Nobody could decide on it any more.`);
  });

/** Takes access away, whatever waits for it: what nobody can decide on any more is closed, and its maker reads why. */
export function closeUndecidable(change: () => void): void {
  for (const transaction of stuckBy(change))
    close(transaction, "REJECTED", "Nobody who could approve this has access to the account any more.");
}

/** Ends a transaction on which nobody has decided. The host never hears of it. */
export function close(transaction: TransactionDTO, status: "REJECTED" | "EXPIRED", errorMessage: string): void {
  waiting.delete(transaction);
  transaction.approvalDetails.status = status;
  transaction.processingDetails.status = "F";
  transaction.errors = [{ errorMessage }];
}

/** Where a transaction has a grace period, its approvers have the company's number of days after the one that it was meant for. */
daily(() => {
  for (const transaction of [...waiting.keys()]) {
    const { taskDTO, partyId, valueDate } = transaction;
    const { gracePeriod } = preferencesOf(partyId.value) ?? {};
    if (gracePeriod === undefined || !hasAspect(taskDTO.id, "grace-period")) continue;
    const last = later(valueDate, { days: gracePeriod });
    if (last <= today()) close(transaction, "EXPIRED", "Nobody has approved this within the grace period.");
  }
});

/** Leaves a transaction for its approvers, if there are any and the bank would carry it out. */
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

/** Notes a transaction that needed nobody's approval. */
export function complete(transaction: TransactionDTO, past: () => void): void {
  keepPast(transaction, past);
  transaction.approvalDetails.status = "APPROVED";
  enter(transaction);
  processed(transaction, "S");
}

/**
 * A request that is no call of its own, such as an uploaded file or one of its records. It waits for approval if the user's rules say so,
 * else it is carried out at once. `named` are the numbers by which an approver reads what it is about; what the bank refuses fails, and is
 * told there.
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

/** The approvals list that holds a task, by the beginning of its code. */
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

/** The approvals list that holds a user's requests for a task. */
export const kindOf = ({ code, discriminator }: Task, user: User): string => discriminator ?? discriminatorOf(code, user);

const inAnyOrder = ["PARALLEL", "NON_SEQUENTIAL"];

/** The place of the level that a user can approve now. Where a company's levels have no order, one that names the user goes first. */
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

/** Why a user decides on no such transaction, whoever's turn it is. */
function bar(user: User, transaction: TransactionDTO): string | undefined {
  if (!holds(user, transaction.taskDTO.id, "Approve")) return "Your role doesn't approve this transaction.";
  return maySee(user, transaction) ? undefined : "You have no access to the account of this transaction.";
}

/** Why a user can't decide on a transaction; nothing if it waits for him. */
function objection(user: User, transaction: TransactionDTO): string | undefined {
  const { createdBy, approvalDetails, processingDetails, steps, errors } = transaction;
  const { status, approvers } = approvalDetails;
  if (createdBy === user.userName) return "Nobody decides on a request of his own.";
  if (status !== "PENDING_APPROVAL") {
    const [closed] = processingDetails.currentStep === "approval" ? (errors ?? []) : [];
    if (closed) return closed.errorMessage;
    const last = steps.findLast(({ action }) => action !== "PROCESS")!;
    return `${fullNameOf(last)} has decided on this already.`;
  }
  const reason = bar(user, transaction);
  if (reason) return reason;
  if (approvers.includes(user.userName)) return "You have approved this. It waits for somebody else now.";
  return isShown(user, transaction) && openLevel(user, transaction) >= 0 ? undefined : "This transaction doesn't wait for your approval.";
}

/** Users of a company are told of transactions on the accounts that they reach, and of their own. */
export const maySee = (user: User, { roleType, createdBy, approvalDetails: { approvers }, accountId }: TransactionDTO): boolean =>
  roleType !== "P" || createdBy === user.userName || approvers.includes(user.userName) || reaches(user, accountId);

export const mayDecide = (user: User, transaction: TransactionDTO): boolean => !objection(user, transaction);

type Snapshot = TransactionDTO["transactionSnapshot"];

/** Whether a user decides, or has decided, on a request about something: he reads it, whoever else may. */
export const judges = (user: User, member: string | ((sent: Snapshot) => unknown), value: string): boolean =>
  transactions.some(
    (transaction) =>
      (typeof member === "string" ? transaction.transactionSnapshot[member] : member(transaction.transactionSnapshot)) === value &&
      (mayDecide(user, transaction) || transaction.approvalDetails.approvers.includes(user.userName)),
  );

/** Takes an approver's decision. The last approval carries the change out; what the bank then refuses counts as failed, not as rejected. */
export async function decide(transaction: TransactionDTO, user: User, decision: ApprovalDecision, remarks?: string): Promise<object> {
  const reason = objection(user, transaction);
  if (reason) refuse("PERN_APP_0001", reason);
  const { approvalDetails, processingDetails, steps } = transaction;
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
  // The levels that are approved stand first.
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

/** What was meant for a day that is over takes today's. */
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

/** Tells with the request for a payment that was left for a later day, if there was one, what has become of it. */
export function cameOf(referenceNumber: string, refusal?: string): void {
  const transaction = transactions.find(({ externalReferenceId }) => externalReferenceId === referenceNumber);
  if (!transaction) return;
  transaction.steps = transaction.steps.filter(({ action }) => action !== "PROCESS");
  if (refusal) transaction.errors = [{ errorMessage: refusal }];
  processed(transaction, refusal ? "F" : "S");
}
