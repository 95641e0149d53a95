/*
 * Edits the user's own limits at one level, with a section for each period that the bank limits
 * and, if withEach is set, one for single transactions. Inputs write into entered, where null
 * stands for the bank's limit. Their rules compare with the bank's figures on the planned day,
 * whereas the bars and remaining figures come from today's level where it has them. Submitting
 * only makes the view model ask for confirmation; saving starts when the user agrees. The reset
 * buttons just empty the inputs, so they too take effect only after a confirmed update.
 */
import { Button, Stack } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { format, formatCount, withLabel } from "@/base-models/formatters";
import { useCall } from "@/framework/elements/api/calls/use-call";
import { ConfirmDialog } from "@/framework/elements/api/display/confirm-dialog";
import { UtilisationBar } from "@/framework/elements/api/display/utilisation-bar";
import { valueAsText } from "@/framework/elements/api/display/value";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { aboveBanks } from "../above-banks";
import { effectiveLimit, type LimitValue, remainingLimit } from "../levels";
import { nls } from "../user-limit.texts";
import type { TargetLinkages } from "./view-model";

const { messages, buttons } = nls.limitsInquiry;

/**
 * The keys are those of planned, level and entered, so one loop can render both sections.
 */
const periods = {
  DAILY: {
    heading: messages.dailyLimits,
    amount: messages.dailyAmount,
    count: messages.dailyCount,
    reset: buttons.resetDailyLimit,
  },
  MONTHLY: {
    heading: messages.monthlyLimits,
    amount: messages.monthlyAmount,
    count: messages.monthlyCount,
    reset: buttons.resetMonthlyLimit,
  },
};

/** The form in which users lower the bank's limits for themselves. */
export const TargetLinkagesForm = observer(({ vm }: { vm: TargetLinkages }) => {
  const { entered, planned, level, withEach } = vm;
  const { currency, each } = planned;
  const [save, isSaving] = useCall(vm.save);
  const money = (amount: number) => ({ amount, currency });
  const allocated = (value: string) => `${messages.bankAllocatedLimits} ${value}`;
  /** Shows how much of a limit is left, and the limit that will replace it if that's different. */
  const rest = (now: LimitValue, then: LimitValue, shown: (figure: number) => string, later: string, name: string) => (
    <div>
      {now.used !== undefined && <div>{withLabel(messages.remaining, shown(remainingLimit(now, currency)!))}</div>}
      {effectiveLimit(now) !== effectiveLimit(then) && (
        <div>
          {vm.willBeEffective} {format(later, { [name]: shown(effectiveLimit(then)) })}
        </div>
      )}
    </div>
  );
  // Returns a message if a whole day's amount is less than the user's own limits for one
  // transaction. With an own maximum of 500, a daily 400 is refused; without one, 400 is compared
  // with the own minimum only. Bounds that are null are skipped. The daily amount itself must be a
  // number, as null would compare like 0.
  const notBelowOne = (daily: number) =>
    withEach &&
    ((entered.most && daily < entered.most && messages.dailyandMaxvalidation) ||
      (entered.least && daily < entered.least && messages.dailyandMinvalidation));
  // The minimum is checked against the user's own maximum, or the bank's if there's none: with the
  // bank's range 10 to 1000 and an own maximum of 500, both 5 and 600 are refused. The maximum is
  // checked against the bank's range only, so two own limits in the wrong order are reported at
  // the minimum.
  return (
    <FormPage
      sendsNothing
      submit={buttons.updateLimit}
      onSubmit={vm.submit}
      onCancel={vm.cancel}
      more={
        <Button variant="default" size="md" onClick={vm.reset}>
          {buttons.resetLimit}
        </Button>
      }
    >
      <p>{vm.notice}</p>
      {withEach && each && (
        <FormSection heading={messages.perTxnLimit}>
          <AmountInput
            label={messages.minTxnLimit}
            currency={currency}
            help={withLabel(messages.globalLimit, valueAsText(money(each.least.bank)))}
            rule={(least) =>
              (least! < each.least.bank && messages.mintxngloballimitcheck) ||
              (least! > (entered.most || each.most.bank) && messages.invalidAmountMsg)
            }
            {...field(entered, "least")}
          />
          <AmountInput
            label={messages.maxTxnLimit}
            currency={currency}
            help={withLabel(messages.globalLimit, valueAsText(money(each.most.bank)))}
            rule={(most) =>
              (most! > each.most.bank && messages.maxtxngloballimitcheck) || (most! < each.least.bank && messages.invalidAmountMsg)
            }
            {...field(entered, "most")}
          />
        </FormSection>
      )}
      {(["DAILY", "MONTHLY"] as const).map((periodicity) => {
        // Undefined if the bank has no limit for this period on the planned day. The section is
        // then left out, and packageOf sends nothing for the period.
        const period = planned[periodicity];
        // If today has no limit for this period, the planned one stands in. Both effective limits
        // are then equal, so no upcoming change is announced.
        const now = level[periodicity] ?? period;
        const texts = periods[periodicity];
        // The fields must take entered[periodicity] anew at each render: a reset puts another
        // object there, and input into the former one would never be sent. A figure equal to the
        // bank's passes the rules, but packageOf omits it.
        return (
          period &&
          now && (
            <FormSection key={periodicity} heading={texts.heading}>
              <Stack gap="xs">
                <UtilisationBar
                  label={`${messages.current} ${texts.amount}`}
                  used={now.amount.used === undefined ? undefined : money(now.amount.used)}
                  total={money(effectiveLimit(now.amount))}
                />
                {rest(now.amount, period.amount, (amount) => valueAsText(money(amount)), messages.tomorrowAmount, "amount")}
                <AmountInput
                  label={texts.amount}
                  placeholder={messages.enterAmount}
                  currency={currency}
                  help={allocated(valueAsText(money(period.amount.bank)))}
                  rule={(amount) =>
                    (amount! > period.amount.bank && aboveBanks[periodicity].amount) ||
                    (periodicity === "DAILY" && notBelowOne(amount!)) ||
                    undefined
                  }
                  {...field(entered[periodicity], "amount")}
                />
              </Stack>
              <Stack gap="xs">
                <UtilisationBar label={`${messages.current} ${texts.count}`} used={now.count.used} total={effectiveLimit(now.count)} />
                {rest(now.count, period.count, String, messages.tomorrowCount, "count")}
                <NumberField
                  label={texts.count}
                  placeholder={messages.enterCount}
                  help={allocated(formatCount(period.count.bank))}
                  tooManyDecimals={messages.validFractionalCount}
                  rule={(count) =>
                    (count! <= 0 && messages.countValidationMessage) || (count! > period.count.bank && aboveBanks[periodicity].count)
                  }
                  {...field(entered[periodicity], "count")}
                />
              </Stack>
              <div>
                <Button variant="subtle" onClick={() => vm.resetPeriod(periodicity)}>
                  {texts.reset}
                </Button>
              </div>
            </FormSection>
          )
        );
      })}
      {vm.isAsking && (
        <ConfirmDialog title={messages.confirmHeader} text={vm.question} onYes={save} onClose={() => (vm.isAsking = false)} />
      )}
      {isSaving && <span role="status" />}
    </FormPage>
  );
});
