import { Alert } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useLayoutEffect, useState } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatCurrency } from "@/base-models/formatters";
import { rounded } from "@/base-models/money";
import { priceText } from "@/components/payments/cost";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { Binding } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { useReportLoading } from "@/framework/elements/api/fields/validation-group";
import type { ForexDeal } from "@/records/forex-deals";
import { fetchDeals } from "../deals";
import { nls } from "./texts";

const { forexDealBooking: texts } = nls;

const leftOf = ({ bookedAmount: { amount, currency }, utilizedAmount }: ForexDeal) => rounded(amount - utilizedAmount.amount, currency);

const dealText = (deal: ForexDeal) =>
  format(texts.option, {
    number: deal.dealNumber,
    rate: priceText(deal.exchangeRate, deal.currency2),
    left: formatCurrency(leftOf(deal), deal.currency1),
  });

interface Props {
  /** The currency of the payment, and that of the account that pays. */
  currency: string;
  from: string;
  dealNumber: Binding<string>;
}

/** Lets a company pay at the rate of a deal that it has booked, if there is one for these currencies. */
export const ForexDealUtilization = observer(({ currency, from, dealNumber }: Props) => {
  const deals = useReading(fetchDeals);
  const today = getDate("ISO_DATE");
  const fitting = deals.value?.filter(
    (deal) =>
      deal.status === "A" &&
      deal.rateType === "B" &&
      deal.currency1 === currency &&
      deal.currency2 === from &&
      dayOf(deal.expiryDate) >= today,
  );
  const chosen = dealNumber.value();
  const isUsed = !!chosen;
  // A deal that can't be chosen here any more would be sent without being visible.
  const isLost = isUsed && (deals.failed || !!fitting?.every((deal) => deal.dealNumber !== chosen));
  const [lost, setLost] = useState("");
  useReportLoading(isUsed && deals.busy);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the binding is a new object at each rendering
  useLayoutEffect(() => {
    if (!isLost) return;
    setLost(chosen);
    dealNumber.onChange("");
  }, [isLost]);
  const told = lost && !isUsed && (
    <Alert color="yellow" role="status">
      {format(texts.lost, { number: lost })}
    </Alert>
  );
  if (!fitting?.length) return told;
  return (
    <>
      {told}
      <RadioField
        label={texts.applyDeal}
        options={optionsOf(texts, ["yes", "no"])}
        value={isUsed ? "yes" : "no"}
        onChange={(choice) => dealNumber.onChange(choice === "yes" ? fitting[0]!.dealNumber : "")}
      />
      {isUsed && (
        <SelectField
          label={texts.dealNumber}
          required
          onlyAvailable
          options={fitting.map((deal) => ({ value: deal.dealNumber, label: dealText(deal) }))}
          {...dealNumber}
        />
      )}
    </>
  );
});
