/*
 * Turns sweep orders into labelled rows. Each direction has two layouts: one divided by headings
 * for an order that is being created, and a flat one for an order that exists. They share the
 * helpers for products and tenures. The accounts are passed in after being looked up, because the
 * orders themselves only hold account numbers.
 */
import { joinTexts } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { optionsOf } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { productName } from "@/records/accounts";
import type { SweepOut, SweptAccount } from "./model";
import { nls } from "./sweep-orders.texts";
import { nls as known } from "./sweep-view-transaction/texts";

/**
 * The layouts for new orders take their labels from here. The flat ones mostly use `words` and
 * `known`, so a label changed in one bundle can stay different in the other.
 */
const texts = nls.label;
const { order: words } = known;

/**
 * Gives e.g. "183-NRO Savings Account". The value is undefined for an account without product
 * details, such as the substitute that `sweptAccounts` returns for an account that it didn't find.
 */
const productOf = ({ productDTO }: SweptAccount) => productDTO && joinTexts([productDTO.productId, productName({ productDTO })], "-");

const accountRows = (account: SweptAccount): SectionedRows => [
  { label: texts.accountNumber, value: account.id },
  { label: texts.customerName, value: account.partyName },
  { label: texts.productCode, value: productOf(account) },
];

/**
 * The target is shown first although it's the second parameter. Both have the same type, so the
 * compiler doesn't notice if they are swapped.
 */
export const sweepInRows = (provider: SweptAccount, target: SweptAccount): SectionedRows => [
  { heading: texts.targetDetails },
  ...accountRows(target),
  { heading: texts.providerDetails },
  ...accountRows(provider),
];

/**
 * What the numbers in an order refer to, for showing names and products next to them.
 */
interface Parties {
  source: SweptAccount;
  /**
   * Only shown if the destination type is "CASA".
   */
  destination?: SweptAccount;
  /**
   * Only shown for the other destination type, "TD", together with the tenure.
   */
  productName?: string;
}

/** Returns the rows of the tenure. The first one is the heading of the others. */
const tenureRows = ({ tenureMonths, tenureDays }: SweepOut): SectionedRows => [
  { label: texts.tenure, value: "\u00a0" },
  { label: texts.month, value: `${tenureMonths}` },
  { label: texts.days, value: `${tenureDays}` },
];

/** Returns the rows of an order. The money goes to an account, or into a new deposit each time. */
export const sweepOutRows = (order: SweepOut, { source, destination, productName }: Parties): SectionedRows => [
  { heading: texts.sourceDetails },
  { label: texts.accountNumber, value: source.id },
  { label: texts.startDate, value: order.startDate },
  { label: texts.endDate, value: order.endDate },
  { heading: texts.targetDetails },
  { label: texts.destination, value: order.destinationType, options: optionsOf(texts.destinations) },
  ...(order.destinationType === "CASA"
    ? [{ label: texts.accountNumber, value: destination?.id }]
    : [{ label: texts.depositProduct, value: productName }, ...tenureRows(order)]),
  { label: texts.threshold, value: { amount: order.thresholdAmount, currency: localCurrency() } },
  { label: texts.minimum, value: { amount: order.minAmount, currency: localCurrency() } },
  { label: texts.maximum, value: { amount: order.maxAmount, currency: localCurrency() } },
  { label: texts.frequency, value: texts.frequencies[order.frequency] },
  { label: texts.narrative, value: order.narrative },
];

/** Returns the rows of an existing order, for showing or changing it. */
export const knownSweepInRows = (provider: SweptAccount, target: SweptAccount): SectionedRows => [
  { label: words.providerAccount, value: provider.id },
  { label: words.providerCustomerName, value: provider.partyName },
  { label: words.providerProduct, value: productOf(provider) },
  { label: words.targetAccount, value: target.id },
  { label: words.targetCustomerName, value: target.partyName },
  { label: words.targetProduct, value: productOf(target) },
];

/**
 * The destination type comes last here, after the rows that depend on it. An order into deposits
 * for 6 months and 0 days has the product, the heading of the tenure, "6" and "0" where an order
 * into an account has a single row.
 */
export const knownSweepOutRows = (order: SweepOut, { source, destination, productName }: Parties): SectionedRows => [
  { label: known.source, value: source.id },
  ...(order.destinationType === "CASA"
    ? [{ label: known.destination, value: destination?.id }]
    : [{ label: texts.depositProduct, value: productName }, ...tenureRows(order)]),
  { label: words.frequency, value: texts.frequencies[order.frequency] },
  { label: known.start, value: order.startDate },
  { label: known.end, value: order.endDate },
  { label: words.maximum, value: { amount: order.maxAmount, currency: localCurrency() } },
  { label: words.minimum, value: { amount: order.minAmount, currency: localCurrency() } },
  { label: words.threshold, value: { amount: order.thresholdAmount, currency: localCurrency() } },
  { label: words.narrative, value: order.narrative },
  { label: words.targetAccountType, value: order.destinationType, options: optionsOf(texts.destinations) },
];
