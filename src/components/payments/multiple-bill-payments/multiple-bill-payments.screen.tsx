/*
 * Lets the user enter up to five bill payments and prepares them for one common review. The screen
 * first reads the approved biller registrations, then keeps each bill as a block in
 * `form.payments`. Choosing a biller gives its block a registration and a new payment form, which
 * `RegisteredPayment` lets the user fill in. `review` turns all blocks into payment requests and
 * passes them to the review component, so nothing is paid here.
 */
import { Title } from "@mantine/core";
import { observable } from "mobx";
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { format, formatCurrency, joinTexts, withLabel } from "@/base-models/formatters";
import { askUser } from "@/base-models/questions";
import { aboutPayment } from "@/components/bill-payments/bill-review";
import { refusal } from "@/components/bill-payments/pay-guard";
import { newPaymentForm, type PaymentForm } from "@/components/bill-payments/payment-form";
import { nls as billers } from "@/components/bill-payments/register-biller.texts";
import { RegisteredPayment, requestFor } from "@/components/bill-payments/registered-payment";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type BillerRegistration, fetchRegisteredBillers } from "@/records/biller-registrations";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "../multiple-bill-payments.texts";
import { nls as warning } from "../multiple-payments/multiple-payments.texts";

/** One of the bills in the form. */
interface Block {
  /**
   * The id of the chosen registration, empty in a new block. It also serves as the React key of
   * the payment's fields.
   */
  id: string;
  /**
   * Null until a biller is chosen. The fields of the payment are shown only after that.
   */
  registration: BillerRegistration | null;
  paying: PaymentForm;
}

/**
 * Limits the rows and is also the number in the help text, which appears once it is reached: not
 * with four bills, but with five.
 */
const most = 5;

/**
 * The form starts without bills, and the screen then opens the first row by itself. With `deep:
 * false`, MobX observes the `payments` field but doesn't convert the array or its blocks.
 */
const multipleBillPayments = ({ dashboard }: ComponentParams) =>
  viewModel({
    billers: reading(async () => (await fetchRegisteredBillers()).filter(({ registrationStatus }) => registrationStatus === "APPROVED")),
    form: observable({ payments: [] as Block[] }, {}, { deep: false }),
    review() {
      // Builds the request for one bill. The payment has to be there first, because `aboutPayment`
      // describes it. The `!` relies on the biller being a required field.
      const ask = async ({ registration, paying }: Block) => {
        const entered = { registration: registration!, paying };
        const payment = await requestFor(entered);
        return { ...entered, payment, about: await aboutPayment(payment) };
      };
      // `Promise.all` keeps the order of the bills and fails as a whole if one of them fails, so
      // the review never opens with only a part of them.
      return readThen(
        () => Promise.all(this.form.payments.map(ask)),
        (requests) => dashboard.loadComponent("review-multiple-bill-payments", { requests }),
      );
    },
  });

/**
 * The line for a saved bill. Rows count from 0, so the first one is labelled "Bill 1".
 */
const summaryOf = ({ registration, paying }: Block, at: number) =>
  withLabel(format(nls.bill, { count: at + 1 }), joinTexts([registration!.billerNickName, formatCurrency(paying.amount, paying.currency)]));

/** Returns an error message if the same presented bill is listed twice, else false. */
function repeated(payments: readonly Block[]): string | false {
  // Registrations without a presented bill add nothing to the list, as `flatMap` drops the empty
  // array. The same biller can therefore be listed twice if there is no such bill.
  const bills = payments.flatMap(({ registration }) => registration?.ebill?.billId ?? []);
  // A set drops duplicates: the ids A, B and A leave 2 of 3, which gives the message. With no ids
  // at all, 0 is not less than 0 and the result is false.
  return new Set(bills).size < bills.length && nls.twice;
}

/** Pays several bills at once. Each of them is entered and saved separately. */
export default screen(
  multipleBillPayments,
  (vm) => (
    <Loaded reading={vm.billers} empty={billers.messages.noBillerRegistered}>
      {(known) => (
        <FormPage submit={generic.common.review} onSubmit={vm.review}>
          <FormSection>
            <RowsField<Block>
              label={nls.header}
              hideLabel
              add={nls.addAnother}
              required={nls.least}
              leave={() =>
                askUser(
                  warning.title.warning,
                  `${format(warning.msg.unsavedTransactionMsg1, { count: 1 })} ${warning.msg.unsavedTransactionMsg2}`,
                )
              }
              openIndex={vm.form.payments.length ? undefined : 0}
              max={most}
              help={vm.form.payments.length < most ? undefined : format(nls.limit, { count: most })}
              newRow={() => ({ id: "", registration: null, paying: newPaymentForm() })}
              summary={summaryOf}
              rule={repeated}
              {...field(vm.form, "payments")}
            >
              {(block, at) => (
                <>
                  <Title order={2} fz="md" mb="md">
                    {format(nls.bill, { count: at + 1 })}
                  </Title>
                  <SelectField
                    label={billers.labels.selectBiller}
                    required
                    options={known.map(({ id, billerNickName }) => ({ value: id, label: billerNickName }))}
                    check={(id) => refusal(known.find((one) => one.id === id)!)}
                    {...field(block, "id", (id) => {
                      // The options were made from `known`, so the chosen id is found there.
                      const registration = known.find((one) => one.id === id)!;
                      // Replaces the registration and the payment form together, so that no entry
                      // made for the previous biller is left. A presented bill of the new biller
                      // is handed to the new form.
                      Object.assign(block, { registration, paying: newPaymentForm(registration.ebill) });
                    })}
                  />
                  {block.registration && (
                    <RegisteredPayment key={block.id} unasked registration={block.registration} paying={block.paying} />
                  )}
                </>
              )}
            </RowsField>
          </FormSection>
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: nls.header, readsOnce: "billers" },
);
