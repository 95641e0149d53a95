/*
 * Lets a customer set up a sweep-out order or change an existing one; an `order` in the parameters
 * makes it a change. In that case the order is fetched again and fills the fields. `request` then
 * turns the entries into a flat record of IDs and amounts, and from there on the record's `id`
 * takes over the role of telling a change from a creation. As the record holds IDs instead of
 * names, `reviewData` looks up the accounts and the product for the rows of the review.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { getDate } from "@/base-models/dates";
import { localCurrency } from "@/base-models/money";
import { getValidator } from "@/base-models/validations";
import type { Tenure } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { type DepositProduct, fetchDepositProducts } from "@/records/deposits";
import { fetchSweepOrder, oneSweepOut, type SweepOrder, type SweepOut, saveSweepOut, sweptAccounts } from "../model";
import { knownSweepOutRows, sweepOutRows } from "../rows";
import { nls } from "../sweep-orders.texts";
import { nls as known } from "../sweep-view-transaction/texts";

const { label: texts, error } = nls;

/**
 * What is reviewed and sent. `send` takes the ID out again, so it never becomes part of the saved
 * order's fields.
 */
interface Reviewed extends SweepOut {
  /** The ID of the order that is changed. Missing for a new one. */
  id?: string;
}

/**
 * Without `order`, the flow starts empty and creates a new one.
 */
interface Params {
  /**
   * Narrowed to the sweep-out member of the union, so that its amounts, dates and tenure can be
   * read without checking the type each time.
   */
  order?: Extract<SweepOrder, { type: "SWEEPOUT" }>;
}

/** Creates or changes an order that moves the money above a threshold to another account, or into deposits. */
export default flow({
  heading: ({ order }: Params) => (order ? texts.sweepOutAmend : texts.sweepOut),
  transactionName: ({ id }: Reviewed) => (id ? texts.sweepOutAmend : known.types.SWEEPOUT),
  // Just a new order brings its own headings for review and outcome; for a change both functions
  // return undefined.
  reviewHeading: ({ id }: Reviewed) => (id ? undefined : texts.sweepOutVerify),
  outcomeHeading: ({ id }: Reviewed) => (id ? undefined : texts.sweepOutConfirm),
  buttons: { review: nls.button.initiate, confirm: nls.button.proceed, clear: nls.button.clear },
  // Gives undefined for a new order, as there is nothing to read. For a change it gives a function
  // that fetches the order by its ID, with a result in the shape of the parameters, so the fields
  // needn't rely on the copy that the caller passed.
  read: ({ order }: Params) => order && (async () => ({ order: await fetchSweepOrder("SWEEPOUT", order.id) })),
  // Both accounts start as null even for a change, because their inputs find them by the IDs in
  // `preselected`. The amounts use `??`, which keeps a stored 0, where `||` would turn it into
  // null.
  initialValues: ({ order }: Params) => ({
    order,
    source: null as Account | null,
    destinationType: order?.destinationType ?? ("CASA" as SweepOut["destinationType"]),
    destination: null as Account | null,
    products: reading((): Promise<readonly DepositProduct[]> => fetchDepositProducts("CON")),
    productId: order?.productId ?? "",
    tenure: { months: order?.tenureMonths ?? null, days: order?.tenureDays ?? null } as Tenure,
    startDate: order?.startDate ?? "",
    endDate: order?.endDate ?? "",
    thresholdAmount: order?.thresholdAmount ?? (null as number | null),
    minAmount: order?.minAmount ?? (null as number | null),
    maxAmount: order?.maxAmount ?? (null as number | null),
    frequency: order?.frequency ?? ("" as SweepOut["frequency"] | ""),
    narrative: order?.narrative ?? "",
  }),
  // Reads the products whatever the destination is, so that switching from an account to deposits
  // needs no further request.
  opened: ({ products }) => products.read(),
  // Names the resource of the order that is changed; a new order has none.
  endpoint: ({ order }) => order && [oneSweepOut, { id: order.id }],
  // A new order can't start before today, but a changed one may keep a start date that has passed.
  // The end date is bounded by the start date, or by today while that is empty. The destination
  // must differ from the source. Months and days must both be filled in, though 0 counts as
  // filled, since the rule tests for null. The maximum may equal the minimum but not be less: with
  // a minimum of 500, 400 is refused and 500 accepted. A minimum not yet entered counts as 0.
  fields: (entered) => (
    <>
      <FormSection heading={texts.sourceDetails}>
        <AccountInput
          label={texts.accountNumber}
          customURL={`demandDeposit?accountCurrency=${localCurrency()}`}
          required
          preselected={entered.order?.source.id}
          {...field(entered, "source")}
        />
        <FieldRow>
          <DateField label={texts.startDate} required min={entered.order ? undefined : getDate()} {...field(entered, "startDate")} />
          <DateField label={texts.endDate} required min={entered.startDate || getDate()} {...field(entered, "endDate")} />
        </FieldRow>
      </FormSection>
      <FormSection heading={texts.targetDetails}>
        <RadioField label={texts.destination} options={optionsOf(texts.destinations)} {...field(entered, "destinationType")} />
        {entered.destinationType === "CASA" ? (
          <AccountInput
            label={texts.accountNumber}
            customURL={`demandDeposit?accountCurrency=${localCurrency()}`}
            required={error.destination}
            preselected={entered.order?.destination?.id}
            rule={(account) => account?.id.value === entered.source?.id.value && error.same}
            {...field(entered, "destination")}
          />
        ) : (
          <>
            <SelectField
              label={texts.depositProduct}
              required={error.product}
              storedLabel={() => entered.order?.productName}
              options={optionsFrom(entered.products, (all) => all.map(({ productId, name }) => ({ value: productId, label: name })))}
              {...field(entered, "productId")}
            />
            <TenureField
              label={texts.tenure}
              parts={["months", "days"]}
              units={{ months: texts.month, days: texts.days }}
              required={error.month}
              rule={({ months, days }) => (months == null && error.month) || (days == null && error.days)}
              {...field(entered, "tenure")}
            />
          </>
        )}
        <AmountInput label={texts.threshold} currency={localCurrency()} required={error.threshold} {...field(entered, "thresholdAmount")} />
        <AmountInput label={texts.minimum} currency={localCurrency()} required={error.minimum} {...field(entered, "minAmount")} />
        <AmountInput
          label={texts.maximum}
          currency={localCurrency()}
          required={error.maximum}
          rule={(amount) => amount! < (entered.minAmount ?? 0) && error.amounts}
          {...field(entered, "maxAmount")}
        />
        <SelectField
          label={texts.frequency}
          required={error.frequency}
          options={optionsOf(texts.frequencies)}
          {...field(entered, "frequency")}
        />
        <TextField
          label={texts.narrative}
          required={error.narrative}
          validator={getValidator("ALPHANUMERIC_WITH_SPACE", error.alphanumeric)}
          maxLength={40}
          {...field(entered, "narrative")}
        />
      </FormSection>
    </>
  ),
  // The `!` marks rely on the required fields having been checked before. The result is listed
  // field by field, because `entered` still carries working values such as `products`.
  request({ order, source, destination, productId, tenure, ...entered }): Reviewed {
    const toAccount = entered.destinationType === "CASA";
    // The ID is spread in so that a new order has no `id` key at all. The same goes for the
    // destination: a product and tenure chosen before switching back to an account stay out of the
    // record, and so does an account after switching to deposits.
    return {
      ...(order && { id: order.id }),
      sourceAccount: source!.id.value,
      destinationType: entered.destinationType,
      ...(toAccount
        ? { destinationAccount: destination!.id.value }
        : {
            productId,
            tenureMonths: tenure.months ?? 0,
            tenureDays: tenure.days ?? 0,
          }),
      startDate: entered.startDate,
      endDate: entered.endDate,
      thresholdAmount: entered.thresholdAmount!,
      minAmount: entered.minAmount!,
      maxAmount: entered.maxAmount!,
      frequency: entered.frequency as SweepOut["frequency"],
      narrative: entered.narrative,
    };
  },
  async reviewData({ sourceAccount, destinationAccount = "", productId }, entered) {
    // Both lookups run at the same time. Products are needed just for an order into deposits, and
    // if reading them fails, an empty list takes their place, so that a missing name doesn't stop
    // the review.
    const [[source, destination], products] = await Promise.all([
      sweptAccounts(sourceAccount, destinationAccount),
      productId ? unlessFailed(() => fetchDepositProducts("CON"), []) : [],
    ]);
    // `entered` is optional here, so the review can also be built from the request alone, with the
    // product's ID as the last resort for its name.
    return {
      source: source!,
      destination,
      productName: products.find((one) => one.productId === productId)?.name ?? entered?.order?.productName ?? productId,
    };
  },
  before: ({ id }) => id && fetchSweepOrder("SWEEPOUT", id),
  // Both functions take the record together with what `reviewData` has found; the ID decides which
  // of them lays out the rows.
  rows: (order, parties) => (order.id ? knownSweepOutRows : sweepOutRows)(order, parties),
  // The ID goes beside the order and is undefined for a new one.
  send: ({ id, ...order }) => saveSweepOut(order, id),
});
