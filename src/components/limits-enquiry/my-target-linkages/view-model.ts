import { observable, toJS } from "mobx";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import type { Answer } from "@/base-models/request";
import { baselineOf, checkConflict } from "@/base-models/service/changes";
import { baseService } from "@/base-models/service-base";
import { finishChange } from "@/framework/elements/api/calls/finish-change";
import { type ComponentParams, viewModel } from "@/framework/screen";
import {
  fetchLimitPackages,
  isLinkageInForce,
  isLinkageOver,
  type Limit,
  type LimitPackage,
  type LimitPeriodicity,
  type UserLimits,
} from "@/records/limits";
import { type Level, type LimitValue, linkagesOf } from "../levels";
import { nls } from "../user-limit.texts";

const { messages, header } = nls.limitsInquiry;

interface Params {
  /** Today's limits, with their use. */
  level: Level;
  /** The limits on the first day on which a change can apply. */
  planned: Level;
  firstDay: string;
}

interface Opener {
  /** The touch point for which the limits were loaded. */
  touchPoint: string;
  limits: { value?: { held: Pick<UserLimits, "own"> } };
  closeEdit: (isChanged?: boolean) => unknown;
}

/** The user's own limits. Null if the bank's limit applies. */
interface EnteredLimit {
  least: number | null;
  most: number | null;
  DAILY: { amount: number | null; count: number | null };
  MONTHLY: { amount: number | null; count: number | null };
}

const nothing = { amount: null, count: null };
const ownIn = (figure?: LimitValue) => figure?.own ?? null;

const startOf = ({ each, DAILY, MONTHLY }: Level): EnteredLimit => ({
  least: ownIn(each?.least),
  most: ownIn(each?.most),
  DAILY: { amount: ownIn(DAILY?.amount), count: ownIn(DAILY?.count) },
  MONTHLY: { amount: ownIn(MONTHLY?.amount), count: ownIn(MONTHLY?.count) },
});

/** Returns the user's own limits in the format in which they're sent. A limit that equals the bank's is omitted. */
function packageOf({ planned, firstDay }: Params, entered: EnteredLimit, withEach: boolean): LimitPackage {
  const { target, currency, accessPointGroupType, accessPointValue, each } = planned;
  const money = (amount: number | null, figure?: LimitValue) => (amount && amount !== figure?.bank ? { amount, currency } : undefined);
  const total = (periodicity: LimitPeriodicity): Limit[] => {
    const period = planned[periodicity];
    const { amount, count } = entered[periodicity];
    if (!period) return [];
    const maxCount = count && count !== period.count.bank ? count : undefined;
    return [{ limitType: "PER", periodicity, maxAmount: money(amount, period.amount), maxCount }];
  };
  const range: Limit[] =
    withEach && each
      ? [
          {
            limitType: "TXN",
            amountRange: { minTransaction: money(entered.least, each.least), maxTransaction: money(entered.most, each.most) },
          },
        ]
      : [];
  return {
    currency,
    accessPointGroupType,
    accessPointValue,
    targetLimitLinkages: [{ target, effectiveDate: firstDay, limits: [...range, ...total("DAILY"), ...total("MONTHLY")] }],
  };
}

/**
 * Returns all of the user's own limits in this place, with the changed ones from their first day on. All of them are sent, as a bank may
 * replace the stored ones by what it receives.
 */
function changedIn(kept: LimitPackage, { planned, firstDay }: Params, { targetLimitLinkages }: LimitPackage): LimitPackage {
  const { limits = [], ...changed } = targetLimitLinkages![0]!;
  const held = linkagesOf(planned, [kept]);
  const isChanged = (one: Limit) =>
    limits.some(({ limitType, periodicity }) => limitType === one.limitType && periodicity === one.periodicity);
  /** True if the bank still has a limit of this kind. Otherwise, it may refuse the user's own. */
  const isLimited = ({ periodicity }: Limit) => !!(periodicity ? planned[periodicity] : planned.each);
  const others = held.findLast((one) => isLinkageInForce(one, firstDay))?.limits?.filter((one) => isLimited(one) && !isChanged(one)) ?? [];
  const staying = (kept.targetLimitLinkages ?? [])
    .filter((one) => !held.includes(one) || dayOf(one.effectiveDate) < firstDay)
    .map((one) => (held.includes(one) && !isLinkageOver(one, firstDay) ? { ...one, expiryDate: firstDay } : one));
  return { ...kept, targetLimitLinkages: [...staying, { ...changed, limits: [...others, ...limits] }] };
}

/** Returns the user's own limits at a level, in the format in which they're sent. */
const ownOf = (level: Level, packages: readonly LimitPackage[]) => ({ targetLimitLinkages: linkagesOf(level, packages) });

export const targetLinkages =
  ({ withEach }: { withEach: boolean }) =>
  ({ params, rootModel, dashboard }: ComponentParams<Params, Opener>) => {
    const { planned, firstDay } = params;
    const before = JSON.stringify(packageOf(params, startOf(planned), withEach));
    const { accessPointGroupType, accessPointValue } = planned;
    const fetchOwn = () =>
      fetchLimitPackages({ url: "me/customLimitPackage", query: { accessPointValue: rootModel.touchPoint, accessPointGroupType } });
    const began = baselineOf(ownOf(planned, rootModel.limits.value?.held.own ?? []), async () => ownOf(planned, await fetchOwn()));
    const isLater = firstDay > getDate("ISO_DATE");
    const date = formatDate(firstDay);
    /** The bank's variant shows this date in figures only, e.g. 25/03/2027. */
    const inFigures = firstDay.split("-").reverse().join("/");
    return viewModel({
      ...params,
      withEach,
      entered: observable(startOf(planned)),
      isAsking: false,
      willBeEffective: format(messages.willBeEffective, { date }),
      notice: format(messages.confirmMessage, { date }),
      question: isLater ? format(messages.saveMessage, { date }) : messages.saveMessageEffective,

      reset() {
        Object.assign(this.entered, { least: null, most: null, DAILY: { ...nothing }, MONTHLY: { ...nothing } });
      },
      resetPeriod(periodicity: LimitPeriodicity) {
        this.entered[periodicity] = { ...nothing };
      },
      /** Asks for confirmation, unless nothing was changed. */
      submit() {
        if (JSON.stringify(packageOf(params, toJS(this.entered), withEach)) === before) showMessages(null, [messages.noChangesMade]);
        else this.isAsking = true;
      },
      async save() {
        const changed = packageOf(params, toJS(this.entered), withEach);
        await checkConflict(began, { targetLimitLinkages: changed.targetLimitLinkages }, () => rootModel.closeEdit(true));
        const kept = (await fetchOwn()).find((one) => one.accessPointValue === accessPointValue);
        const call = { url: "me/customLimitPackage", body: kept ? changedIn(kept, params, changed) : changed } as const;
        const answer: Answer = await (kept ? baseService.update(call) : baseService.add(call));
        await finishChange(dashboard, answer, header.transactionLimits, async () => {
          const said =
            isLater || withEach ? format(messages.limitsUpdatedWithDate, { date: withEach ? inFigures : date }) : messages.limitsUpdated;
          showMessages(null, [said], "CONFIRMATION");
          await rootModel.closeEdit(true);
        });
      },
      cancel() {
        rootModel.closeEdit();
      },
    });
  };

export type TargetLinkages = ReturnType<ReturnType<typeof targetLinkages>>;
