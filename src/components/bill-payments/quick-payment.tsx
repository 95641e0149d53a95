/*
 * Builds the form for paying a biller without adding it first, once for bills and once for
 * recharges, with `Rules` holding the differences. One `paying` object is shared by the biller
 * choice, the plans and the payment fields: choosing a biller adjusts its kind of source and
 * starts or clears the plans, and arriving plans adjust its amount. The customer's registrations
 * are read when the form opens. If one of them matches the entries, a way to the regular payment
 * replaces the payment fields. Otherwise `request` merges the choice and `paying` into the payment
 * that is reviewed and sent.
 */
import { Alert, Stack } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { canOpen } from "@/framework/elements/api/links/offered";
import type { BillerPaymentDetails } from "@/records/bill-payments";
import { type BillerRegistration, fetchRegisteredBillers } from "@/records/biller-registrations";
import { type Biller, fetchRechargePlans } from "@/records/billers";
import { aboutPayment, billOutcome, isPlanned, paidLater, paidToday, paymentRows } from "./bill-review";
import { BillerFields, billerChoice } from "./biller-choice";
import { IdentifierFields, isOwn } from "./identifiers";
import { nls as list } from "./manage-bill-payments.texts";
import { payBiller } from "./pay-guard";
import { billPayment } from "./payment";
import { firstKind, kindsOf, newPaymentForm, PaymentFields, paymentOf, updateAmountDue } from "./payment-form";
import { nls } from "./quick-payments.texts";
import { keepBiller } from "./remove-biller";

/** The differences between quick bill payments and quick recharges. */
interface Rules {
  transactionName: string;
  banner: string;
  /** The payment option that the biller has to allow. */
  option: "quickBillPayment" | "quickRecharge";
  /** Pattern for a place before its country, e.g. `{location},`. */
  beforeCountry?: string;
  /**
   * Supplies the `billerType` of the request, which is either taken from the biller or fixed.
   */
  billerType: (biller: Biller) => BillerPaymentDetails["billerType"];
  /**
   * If this is missing, `PaymentFields` uses its own label for a bill amount.
   */
  amountLabel?: string;
}

/**
 * Shown if the customer has already added the biller. It leads to the regular payment, which first checks for obstacles, such as auto pay.
 */
function AddedBiller({ registration }: { registration: BillerRegistration }) {
  const dashboard = useDashboard();
  // The button continues with the saved registration, while `HideSubmit` keeps this form from
  // being sent for the same biller.
  return (
    <Alert color="yellow" role="status">
      <Stack align="start" gap="sm">
        {format(nls.messages.addedBiller, { name: registration.billerNickName })}
        <CallButton onClick={() => payBiller(registration, dashboard)}>{list.labels.pay}</CallButton>
        <HideSubmit />
      </Stack>
    </Alert>
  );
}

/** Creates the form for a payment to a biller that the customer hasn't added. */
export const quickPayment = ({ transactionName, banner, option, beforeCountry, billerType, amountLabel }: Rules) =>
  flow({
    transactionName,
    banner,
    initialValues() {
      // Created first, because the callbacks of both `plans` and `choice` change this same object.
      const paying = newPaymentForm();
      // Brings a chosen plan up to date when the plans arrive. If its price went from 199 to 219,
      // an amount of 199 becomes 219. If the plan is no longer offered, its amount and `planId`
      // are emptied. A typed amount such as 50 is kept, as typing sets `due` to null.
      const plans = reading(fetchRechargePlans, (offered) => updateAmountDue(paying, undefined, offered));
      const choice = billerChoice({
        beforeCountry,
        tilesOnPhones: true,
        noBillers: nls.messages.noBillersMapped,
        // A biller also needs at least one kind of source that this user can pay from. For a
        // company, this leaves out a biller that only takes credit cards.
        offers: (biller) => biller.status === "ACTIVE" && biller.paymentOptions[option] && kindsOf(biller).length > 0,
        chosen(biller) {
          // Has to happen before the new plans are read, so that they aren't searched for the
          // previous biller's plan. A typed amount has no `planId` and survives the change of
          // biller.
          if (paying.planId) Object.assign(paying, { planId: "", amount: null, due: null }); // the amount was the plan's price
          const kinds = biller ? kindsOf(biller) : [];
          // Keeps the chosen kind, and with it the source, if the new biller accepts it. Otherwise
          // the source is dropped, too: after a change from `CREDITCARD` to a biller that only
          // takes `CASA`, the kind is `CASA` and an account must be chosen. Without a biller, the
          // kind is empty.
          const kind = kinds.find((one) => one === paying.kind) ?? firstKind(kinds);
          if (kind !== paying.kind) Object.assign(paying, { kind, source: null });
          if (biller && option === "quickRecharge") plans.read(biller.id);
          else plans.clear();
        },
      });
      // For users who can't open the regular payment, the list is empty, so they aren't referred
      // to a screen that they can't use.
      return { choice, paying, plans, registrations: reading(async () => (canOpen("pay-bill") ? fetchRegisteredBillers() : [])) };
    },
    opened: ({ registrations }) => registrations.read(),
    request({ choice, paying }): BillerPaymentDetails {
      const { biller, identifiers, areaId, categoryId } = choice.entered;
      // The order matters: `paymentOf` starts from a payment full of nulls, and the entries below
      // it replace these. The currency comes from the biller, because `paying.currency` is only
      // set for registered billers.
      return {
        ...paymentOf(paying, biller!.currency),
        ...choice.names(),
        billerId: biller!.id,
        billerName: biller!.name,
        billPaymentRelDetails: identifiers.map(({ id, value }) => ({ labelId: id, value })),
        billerType: billerType(biller!),
        locationId: areaId,
        categoryId,
      };
    },
    reviewData: aboutPayment,
    rows: paymentRows,
    send: billPayment,
    ...billOutcome,
    followUps: [...billOutcome.followUps, keepBiller],
    confirmation: (answer, payment, about) => (isPlanned(payment) ? paidLater : paidToday(payment, about, answer)),
    fields({ choice, paying, plans, registrations }) {
      const { biller, identifiers } = choice.entered;
      return (
        <>
          <BillerFields {...choice} />
          {biller && (
            <>
              {identifiers.length > 0 && (
                <FormSection heading={biller.name}>
                  <IdentifierFields identifiers={identifiers} />
                </FormSection>
              )}
              <Loaded reading={registrations} needed>
                {(all) => {
                  // Looked up with the identifiers as entered so far. A registration that isn't
                  // approved doesn't count, so the quick payment stays possible.
                  const registered = all.find((one) => one.registrationStatus === "APPROVED" && isOwn(one, biller, identifiers));
                  return registered ? (
                    <AddedBiller registration={registered} />
                  ) : (
                    <PaymentFields
                      paying={paying}
                      biller={biller}
                      currency={biller.currency}
                      amountLabel={amountLabel}
                      plans={plans.value}
                    />
                  );
                }}
              </Loaded>
            </>
          )}
        </>
      );
    },
  });
