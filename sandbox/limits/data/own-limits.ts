import type { User } from "../../data/users";
import { refuse } from "../../server/refusal";
import { listOf, oneOf, type Shaped } from "../../server/shape";
import { assignedTo, firstDay, isInForce, type LimitPackage, type Linkage, ownOf, ownPackages } from "./limit-packages";
import type { Limit } from "./limits";

/** What is sent of a user's own limits. A figure that is left out follows the bank's. */
export const ownPackage = {
  "key?": "record",
  "description?": "text",
  currency: "text",
  accessPointGroupType: oneOf("SINGLE", "GROUP", "GLOBAL"),
  accessPointValue: "text",
  targetLimitLinkages: listOf({
    target: { value: "text", "name?": "text", type: { id: oneOf("TASK", "TASK_GROUP"), "name?": "text" } },
    effectiveDate: "date",
    "expiryDate?": "date",
    limits: listOf({
      limitType: oneOf("TXN", "PER"),
      "periodicity?": oneOf("DAILY", "MONTHLY"),
      "amountRange?": { "minTransaction?": "amount", "maxTransaction?": "amount" },
      "maxAmount?": "amount",
      "maxCount?": "number",
    }),
  }),
} as const;

type Sent = Shaped<typeof ownPackage>;

const isSameTarget = (a: Pick<Linkage, "target">) => (b: Pick<Linkage, "target">) =>
  a.target.value === b.target.value && a.target.type.id === b.target.type.id;

/** Refuses figures that the bank's limits don't cover. */
function check(assigned: Limit[], sent: Sent["targetLimitLinkages"][number]["limits"]): void {
  for (const { limitType, periodicity, maxAmount, maxCount, amountRange } of sent) {
    const bank = assigned.find((limit) => limit.limitType === limitType && limit.periodicity === periodicity);
    if (!bank) refuse("PERN_LIM_0050", "The bank has set no limit of this kind.");
    const beyond =
      (maxAmount?.amount ?? 0) > (bank!.maxAmount?.amount ?? 0) ||
      (maxCount ?? 0) > (bank!.maxCount ?? 0) ||
      (amountRange?.maxTransaction?.amount ?? 0) > (bank!.amountRange?.maxTransaction?.amount ?? 0) ||
      (amountRange?.minTransaction?.amount ?? Number.POSITIVE_INFINITY) < (bank!.amountRange?.minTransaction?.amount ?? 0);
    if (beyond) refuse("PERN_LIM_0051", "This exceeds the limit that the bank has set.");
    const least = amountRange?.minTransaction ?? bank!.amountRange?.minTransaction;
    const most = amountRange?.maxTransaction ?? bank!.amountRange?.maxTransaction;
    if (least && most && least.amount > most.amount) refuse("PERN_LIM_0023", "Minimum amount should be lesser than the maximum amount.");
  }
}

const dayBefore = (a: string, b: string) => a.slice(0, 10) < b.slice(0, 10);

/** Keeps a user's own limits: what is new for a transaction follows on what held before. */
export function keepOwn(user: User, sent: Sent): LimitPackage {
  const isHere = (one: LimitPackage) =>
    one.accessPointGroupType === sent.accessPointGroupType && one.accessPointValue === sent.accessPointValue;
  const assigned = assignedTo(user).filter(isHere);
  for (const linkage of sent.targetLimitLinkages) {
    const bank = assigned.flatMap((one) => one.targetLimitLinkages).filter((one) => isInForce(one) && isSameTarget(linkage)(one));
    if (!bank.length) refuse("PERN_LIM_0052", "The bank has set no limits for this transaction here.");
    check(
      bank.flatMap(({ limits }) => limits),
      linkage.limits,
    );
    if (dayBefore(linkage.effectiveDate, firstDay())) refuse("PERN_LIM_0036", `A change of limits counts from ${firstDay()} on.`);
  }
  const own = ownOf(user);
  const kept: LimitPackage = own.find(isHere) ?? {
    ...sent,
    key: { id: `${user.userName}-${sent.accessPointValue}` },
    description: "",
    assignableToList: [],
    targetLimitLinkages: [],
  };
  for (const { limits, ...rest } of sent.targetLimitLinkages as unknown as Linkage[]) {
    // a kind of limit that isn't named stays: staff revise those of a day and a month alone
    const until = kept.targetLimitLinkages.findLast((one) => isSameTarget(rest)(one) && isInForce(one, rest.effectiveDate))?.limits ?? [];
    const linkage = {
      ...rest,
      limits: [...until.filter((one) => !limits.some(({ limitType }) => limitType === one.limitType)), ...limits],
    };
    const others = kept.targetLimitLinkages.filter(
      (one) => !isSameTarget(linkage)(one) || dayBefore(one.effectiveDate, linkage.effectiveDate),
    );
    for (const one of others.filter(isSameTarget(linkage)))
      if (!one.expiryDate || dayBefore(linkage.effectiveDate, one.expiryDate)) one.expiryDate = linkage.effectiveDate;
    kept.targetLimitLinkages = [...others, linkage];
  }
  if (!own.includes(kept)) ownPackages.set(user.userName, [...own, kept]);
  return kept;
}
