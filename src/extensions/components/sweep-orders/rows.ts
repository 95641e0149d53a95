import { optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import type { SweepOut, SweptAccount } from "./model";
import { nls } from "./sweep-orders.texts";

const texts = nls.label;

export const accountRows = ({ id, partyName, productDTO }: SweptAccount): SectionedRows => [
  { label: texts.accountNumber, value: id },
  { label: texts.customerName, value: partyName },
  { label: texts.productCode, value: productDTO && `${productDTO.productId}-${productDTO.description}` },
];

export const sweepInRows = (provider: SweptAccount, target: SweptAccount): SectionedRows => [
  { heading: texts.targetDetails },
  ...accountRows(target),
  { heading: texts.providerDetails },
  ...accountRows(provider),
];

interface Parties {
  source: SweptAccount;
  destination?: SweptAccount;
  productName?: string;
}

/** Money goes to an account, or into a new deposit each time. */
export const sweepOutRows = (order: SweepOut, { source, destination, productName }: Parties): SectionedRows => [
  { heading: texts.sourceDetails },
  { label: texts.accountNumber, value: source.id },
  { label: texts.startDate, value: order.startDate },
  { label: texts.endDate, value: order.endDate },
  { heading: texts.targetDetails },
  { label: texts.destination, value: order.destinationType, options: optionsOf(texts.destinations) },
  ...(order.destinationType === "CASA"
    ? [{ label: texts.accountNumber, value: destination?.id }]
    : [
        { label: texts.depositProduct, value: productName },
        { label: texts.tenure, value: tenureText({ months: order.tenureMonths, days: order.tenureDays }) },
      ]),
  { label: texts.threshold, value: { amount: order.thresholdAmount, currency: "INR" } },
  { label: texts.minimum, value: { amount: order.minAmount, currency: "INR" } },
  { label: texts.maximum, value: { amount: order.maxAmount, currency: "INR" } },
  { label: texts.frequency, value: texts.frequencies[order.frequency] },
  { label: texts.narrative, value: order.narrative },
];
