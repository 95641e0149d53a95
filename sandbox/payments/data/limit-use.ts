import { rounded, sumOf } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import type { LimitScope } from "@/records/limits";
import { countedIn } from "../../data/forex";
import { localCurrency } from "../../data/market";
import { hasAspect } from "../../data/tasks";
import { merchantPaymentTask } from "../../data/tax-levels";
import { fullNameOf, type User } from "../../data/users";
import { allowedTo } from "../../limits/data/ceilings";
import { assignedToParty, holdsAt, isInForce, type LimitPackage, type Linkage, ownOf, tasksOf } from "../../limits/data/limit-packages";
import type { BoundLimit } from "../../limits/data/limits";
import { isLater, now, today } from "../../server/clock";
import { refuse, say } from "../../server/refusal";
import { stored } from "../../server/state";
import { coolingPeriod, type Payee, payableNow } from "./payees";
import { type Payment, type PaymentKind, paymentsOf } from "./payments";

/** The channel through which the sandbox's customers reach the bank. */
export const touchPoint = "APINTERNET";

export type Holder = "USER" | "PARTY";
export type Periodicity = "DAILY" | "MONTHLY";

export const taskCodes: Record<PaymentKind, string> = {
  SELFFT: "PC_F_SELF",
  INTERNALFT: "PC_F_INTRNL",
  DOMESTICFT: "PC_F_DOM",
  INTERNATIONALFT: "PC_F_IT",
  PEERTOPEER: "PC_F_P2P",
  DOMESTICDRAFT: "PC_F_DOMDRAFT",
  INTERNATIONALDRAFT: "PC_F_ID",
  BILLPAYMENT: "PC_F_BLPMT",
  UPI: "PC_F_UPI",
  QRCODE: "PC_F_QR",
  MERCHANT: merchantPaymentTask,
  DONATION: "RF_F_ARM",
};

/** The transaction codes that limits know a payment by. Domestic payments also have one for their network. */
const withNetwork = (code: string, network?: string) => (code === "PC_F_DOM" && network ? [code, `${code}_${network}`] : [code]);
const codesOf = ({ transactionType, network, task = taskCodes[transactionType] }: Payment) => withNetwork(task, network);

/** Transactions that count towards limits though they aren't payments, e.g. opened deposits. */
const others = stored((): { user: User; task: string; at: string; amount: Amount }[] => []);

/** Counts a transaction that isn't a payment towards the user's limits: `countUse(user, principal, "TD_F_OTD")`. */
export const countUse = (user: User, amount: Amount, task: string): void =>
  void others.push({ user, task, at: now().toISOString(), amount });

/** Sum and number of these transactions on a day or in its month. Charges aren't included. */
function used(
  user: User,
  holder: Holder,
  periodicity: Periodicity,
  wanted: string[],
  currency: string,
  on = today(),
): { amount: number; count: number } {
  const since = on.slice(0, periodicity === "DAILY" ? 10 : 7);
  const isCounted = (createdBy: string) => holder === "PARTY" || user.segment === "RETAIL" || createdBy === user.userName;
  const paid = paymentsOf(user)
    .filter(
      (payment) =>
        payment.valueDate.startsWith(since) &&
        payment.status !== "ERR" &&
        payment.status !== "TOT" &&
        isCounted(payment.createdBy) &&
        codesOf(payment).some((code) => wanted.includes(code)),
    )
    .map(({ amount }) => amount);
  const done = others
    .filter((one) => one.user.party === user.party && isCounted(one.user.userName) && one.at.startsWith(since) && wanted.includes(one.task))
    .map(({ amount }) => amount);
  const all = [...paid, ...done].map((amount) => countedIn(currency, amount));
  return { amount: sumOf(all, currency), count: all.length };
}

interface Level {
  holder: Holder;
  linkage: Linkage;
  /** The limits that users have set for themselves. Of these and the bank's limits, the lower one counts. */
  own?: Linkage;
}

const isSameTarget = (a: Linkage, b: Linkage) => a.target.value === b.target.value && a.target.type.id === b.target.type.id;

/** All limits that apply to one of these transactions on a day at a touch point: the user's and those of the party. */
function levelsOf(user: User, taskCodes: string[], at: string, on: string): Level[] {
  const holding = (packages: LimitPackage[]) => packages.filter((one) => holdsAt(one, at));
  const own = holding(ownOf(user));
  const levels = (holder: Holder, packages: LimitPackage[]) =>
    holding(packages).flatMap(({ accessPointGroupType, targetLimitLinkages }) =>
      targetLimitLinkages
        .filter((linkage) => isInForce(linkage, on) && tasksOf(linkage.target).some((code) => taskCodes.includes(code)))
        .map((linkage) => ({
          holder,
          linkage,
          own:
            holder === "USER"
              ? own
                  .filter((one) => one.accessPointGroupType === accessPointGroupType)
                  .flatMap((one) => one.targetLimitLinkages)
                  .findLast((one) => isInForce(one, on) && isSameTarget(one, linkage))
              : undefined,
        })),
    );
  return [...levels("USER", allowedTo(user, on)), ...levels("PARTY", assignedToParty(user))];
}

const countedIf = (currency: string, amount?: Amount) => (amount?.amount ? countedIn(currency, amount) : undefined);
const least = (figures: (number | undefined)[]) => Math.min(...figures.filter((figure) => figure !== undefined));
const sameKind = (limit: BoundLimit) => (other: BoundLimit) =>
  other.limitType === limit.limitType && other.periodicity === limit.periodicity;

/** The amount that a limit allows in total and what is left of it, in the limit's currency. */
interface Room {
  currency: string;
  limit: number;
  left: number;
  count?: number;
}

function roomOf(user: User, { holder, linkage, own }: Level, limit: BoundLimit, on: string): Room | undefined {
  const lowered = own?.limits.find(sameKind(limit));
  const { currency } = limit;
  if (limit.amountRange) {
    const most = least([limit, lowered].map((one) => countedIf(currency, one?.amountRange?.maxTransaction)));
    return { currency, limit: most, left: most };
  }
  if (!limit.periodicity) return undefined;
  const spent = used(user, holder, limit.periodicity, tasksOf(linkage.target), currency, on);
  const most = least([limit, lowered].map((one) => countedIf(currency, one?.maxAmount)));
  return {
    currency,
    limit: most,
    left: Math.max(0, rounded(most - spent.amount, currency)),
    count: Math.max(0, least([limit.maxCount, lowered?.maxCount || undefined]) - spent.count),
  };
}

export interface Transaction {
  task: string;
  network?: string;
  payee?: Payee;
  at?: string;
  /** The day on which it's to be made, if that is a later one. */
  on?: string;
}

export interface Available {
  /** The smallest and largest amount that can be paid at once, in the currency of the strictest limit. */
  least: Amount;
  most: Amount;
  /** The total amount that the strictest limit allows. */
  limit: Amount;
  count: number;
}

/** Returns what a user can still do with a transaction on a day, by the strictest of all limits. Undefined if no limits apply. */
export function available(user: User, { task, network, payee, at = touchPoint, on = today() }: Transaction): Available | undefined {
  const levels = hasAspect(task, "limit") ? levelsOf(user, withNetwork(task, network), at, on) : [];
  const rooms = levels
    .flatMap((level) => level.linkage.limits.map((limit) => roomOf(user, level, limit, on)))
    .filter((room) => room !== undefined);
  if (!rooms.length) return undefined;
  const local = localCurrency();
  const leftOf = ({ left, currency }: Room) => countedIn(local, { amount: left, currency });
  const tightest = rooms.reduce((least, room) => (leftOf(room) < leftOf(least) ? room : least));
  const stated = levels.flatMap(({ linkage }) =>
    linkage.limits.flatMap(({ durationLimitSlots }) => (durationLimitSlots ? [durationLimitSlots] : [])),
  );
  const slots = stated.length ? stated : [coolingPeriod()];
  const ofPayee = payee ? slots.map((chain) => payableNow(payee, chain)) : [];
  const isNew = ofPayee.some((amount) => amount < leftOf(tightest));
  const currency = isNew ? local : tightest.currency;
  const minima = levels.flatMap(({ linkage, own }) =>
    [...linkage.limits, ...(own?.limits ?? [])].map(({ amountRange }) => countedIf(currency, amountRange?.minTransaction) ?? 0),
  );
  return {
    least: { amount: Math.max(...minima), currency },
    most: { amount: isNew ? Math.min(...ofPayee) : tightest.left, currency },
    limit: { amount: tightest.limit, currency: tightest.currency },
    count: Math.min(...rooms.map(({ count = Number.MAX_SAFE_INTEGER }) => count)),
  };
}

const written = ({ amount, currency }: Amount) => `${currency} ${amount.toLocaleString("en-IN")}`;

/**
 * Refuses a payment that exceeds the user's limits: `checkLimits(user, billAmount, { task: "PC_F_BLPMT" })`. If it's made later, e.g. after
 * an approval, other users of the company may read the refusal, so it names the user.
 */
export function checkLimits(user: User, paid: Amount, transaction: Transaction): void {
  const free = available(user, transaction);
  if (!free) return;
  const maker = user.segment === "CORP" && isLater() && fullNameOf(user);
  const [least, most, limit] = [free.least, free.most, free.limit].map(written);
  if (!free.count)
    refuse(
      "PERN_LIM_0001",
      maker ? say`${maker} has reached the maximum number of payments.` : "You've reached the maximum number of payments.",
    );
  const amount = countedIn(free.most.currency, paid);
  if (amount < free.least.amount)
    refuse("PERN_LIM_0003", maker ? say`This is below ${maker}'s minimum of ${least}.` : say`This is below your minimum of ${least}.`);
  if (amount > free.most.amount)
    refuse(
      "PERN_LIM_0002",
      maker
        ? say`This is above ${maker}'s limit of ${limit}. Up to ${most} can be paid now.`
        : say`This is above your limit of ${limit}. You can pay up to ${most} now.`,
    );
}

/** How much of each limit in a user's packages has been used. With a touch point, only packages that apply there are included. */
export function utilisation(user: User, holder: Holder, periodicity: Periodicity, scope?: LimitScope, at?: string) {
  const packages = (holder === "PARTY" && user.segment !== "RETAIL" ? assignedToParty(user) : allowedTo(user)).filter(
    (one) => (!scope || one.accessPointGroupType === scope) && (!at || holdsAt(one, at)),
  );
  return packages.flatMap((one) => {
    const targets = new Map(one.targetLimitLinkages.filter((linkage) => isInForce(linkage)).map(({ target }) => [target.value, target]));
    return [...targets.values()].map((target) => {
      const { amount, count } = holdsAt(one, touchPoint)
        ? used(user, holder, periodicity, tasksOf(target), one.currency)
        : { amount: 0, count: 0 };
      return {
        utilizationId: target.value,
        limitType: `PER#${periodicity}`,
        accessPointGroupType: one.accessPointGroupType,
        accessPointValue: one.accessPointValue,
        utilizedAmount: { amount, currency: one.currency },
        utilizedCount: count,
      };
    });
  });
}
