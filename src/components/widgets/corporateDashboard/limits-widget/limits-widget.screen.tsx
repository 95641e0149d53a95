/*
 * Shows how much of the daily and monthly limits for one transaction has been used, by the user or
 * by the company. The limits of all transactions are read together and arranged by levelsOn for
 * today's date, so choosing another transaction only looks up another entry in what was read. The
 * entry's "TL" level goes to Limits, which draws the bars and the amounts.
 */
import { Stack } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { getDate } from "@/base-models/dates";
import { format, formatCurrency } from "@/base-models/formatters";
import { effectiveLimit, type Level, leastInForce, levelsOn } from "@/components/limits-enquiry/levels";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { UtilisationBar } from "@/framework/elements/api/display/utilisation-bar";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchLimits, type LimitHolder } from "./model";
import { nls } from "./texts";

/**
 * Without a type, the screen falls back to "USER".
 */
interface Params {
  /** The holder of the limits: the user or the company. It's chosen in the dashboard designer. */
  type?: LimitHolder;
}

/**
 * The chosen value is the key that looks up the levels, so the keys of these labels have to be
 * transaction codes. The view model's initial transaction is one of them.
 */
const transactions = optionsOf(nls.labels);

/** The limits for one transaction at a time, and how much of them is used. */
export default screen(
  ({ params: { type = "USER" } }: ComponentParams<Params>) =>
    viewModel({
      type,
      transaction: "PC_F_INTRNL",
      levels: reading(async () => levelsOn(getDate("ISO_DATE"), await fetchLimits(type))),
    }),
  (vm) => (
    <PageSection heading={nls.heading[vm.type]}>
      <Stack>
        <SelectField label={nls.please_select} required options={transactions} {...field(vm, "transaction")} />
        <Loaded reading={vm.levels}>
          {(levels) => {
            // Both steps can come up empty: the transaction may have no levels, or none of them
            // may be "TL". Either way the text about missing limits is shown.
            const level = levels.get(vm.transaction)?.find(({ id }) => id === "TL");
            return level ? <Limits level={level} /> : <span>{nls.nolimits}</span>;
          }}
        </Loaded>
        <ScreenLink ta="start" to="my-limits" params={{ whose: vm.type === "PARTY" ? "party" : "user", transaction: vm.transaction }}>
          {nls.viewAll}
        </ScreenLink>
      </Stack>
    </PageSection>
  ),
  { reads: "levels" },
);

/**
 * Leaves out whatever the level lacks: a period without an amount gets no bar, and without "each"
 * there are no rows for the minimum and maximum.
 */
function Limits({ level }: { level: Level }) {
  const { each, currency } = level;
  const money = (amount: number) => ({ amount, currency });
  return (
    <>
      {(["DAILY", "MONTHLY"] as const).map((period) => {
        const amount = level[period]?.amount;
        if (!amount) return null;
        // An amount without a used figure counts as unused, so the bar starts at 0 instead of
        // failing on a missing number.
        const { used = 0 } = amount;
        const total = effectiveLimit(amount);
        return (
          <UtilisationBar
            key={period}
            label={nls.periodicity[period]}
            used={money(used)}
            total={money(total)}
            text={format(nls.limitUsed, { utilizedAmount: formatCurrency(used, currency), totalAmount: formatCurrency(total, currency) })}
          />
        );
      })}
      {each && (
        <Rows
          rows={[
            { label: nls.minAmount, value: money(leastInForce(each.least)) },
            { label: nls.maxAmount, value: money(effectiveLimit(each.most)) },
          ]}
        />
      )}
    </>
  );
}
