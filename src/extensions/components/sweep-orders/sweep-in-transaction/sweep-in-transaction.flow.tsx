/*
 * Describes the form, the review and the sending of a sweep-in order. An `order` among the
 * parameters makes the form change that one instead of creating another. `request` reduces the
 * entries to account numbers, `reviewData` looks these up again for `rows`, and `send` stores the
 * result. From the review on, the ID in the request tells a change from a new order.
 */
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import { fetchSweepOrder, oneSweepIn, type SweepIn, type SweepOrder, saveSweepIn, sweptAccounts } from "../model";
import { knownSweepInRows, sweepInRows } from "../rows";
import { nls } from "../sweep-orders.texts";
import { nls as known } from "../sweep-view-transaction/texts";

const { label: texts, error } = nls;

interface Reviewed extends SweepIn {
  /** The ID of the order that is changed. Missing for a new one. */
  id?: string;
}

interface Params {
  order?: Extract<SweepOrder, { type: "SWEEPIN" }>;
}

/** Creates or changes an order that fills up one account from another. */
export default flow({
  heading: ({ order }: Params) => (order ? texts.sweepInAmend : texts.sweepIn),
  transactionName: ({ id }: Reviewed) => (id ? texts.sweepInAmend : known.types.SWEEPIN),
  reviewHeading: ({ id }: Reviewed) => (id ? undefined : texts.sweepInVerify),
  outcomeHeading: ({ id }: Reviewed) => (id ? undefined : texts.sweepInConfirm),
  buttons: { review: nls.button.initiate, confirm: nls.button.proceed, clear: nls.button.clear },
  // There's only something to read if an order is changed. It's then fetched by its ID, so the
  // form doesn't depend on the copy that the list passed.
  read: ({ order }: Params) => order && (async () => ({ order: await fetchSweepOrder("SWEEPIN", order.id) })),
  initialValues: ({ order }: Params) => ({ order, provider: null as Account | null, target: null as Account | null }),
  endpoint: ({ order }) => order && [oneSweepIn, { id: order.id }],
  fields: (entered) => (
    <>
      <FormSection heading={texts.targetDetails}>
        <AccountInput label={texts.accountNumber} required preselected={entered.order?.target.id} {...field(entered, "target")} />
      </FormSection>
      <FormSection heading={texts.providerDetails}>
        <AccountInput
          label={texts.accountNumber}
          required
          preselected={entered.order?.provider.id ?? "first"}
          rule={(account) => account?.id.value === entered.target?.id.value && error.same}
          {...field(entered, "provider")}
        />
      </FormSection>
    </>
  ),
  // Both fields are required, so neither account is null here. For a new order the `id` is left
  // out entirely, and the later steps take that as a creation.
  request: ({ order, provider, target }): Reviewed => ({
    ...(order && { id: order.id }),
    providerAccount: provider!.id.value,
    targetAccount: target!.id.value,
  }),
  // The accounts come back in the sequence of the keys. They are only undefined for an empty key,
  // which chosen accounts don't have.
  reviewData: async ({ providerAccount, targetAccount }) => {
    const [provider, target] = await sweptAccounts(providerAccount, targetAccount);
    return { provider: provider!, target: target! };
  },
  // Only a change has an earlier state to compare with.
  before: ({ id }) => id && fetchSweepOrder("SWEEPIN", id),
  // Both functions take the provider first, so either can be called with the same arguments.
  rows: ({ id }, { provider, target }) => (id ? knownSweepInRows : sweepInRows)(provider, target),
  // The ID is separated from the body, as it belongs in the address, e.g. `sweepOrders/in/800001`.
  // Without one, the order is added.
  send: ({ id, ...order }) => saveSweepIn(order, id),
});
