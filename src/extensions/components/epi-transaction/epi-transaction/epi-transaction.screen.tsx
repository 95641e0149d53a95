/*
 * Draws the pages on which a customer pays a merchant's request, and decides which of them is on
 * screen. A barred customer is turned away first, then a missing or unknown request, and after
 * that the view model's step selects the component from a table. The components read the payment
 * and call the view model's methods, which send the orders and move the step on or back. The
 * figures themselves come from the merchant's layout, so a new merchant rarely needs a change
 * here.
 */
import { Alert, Anchor, Button, Group, Image, Stack } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format, withLabel } from "@/base-models/formatters";
import { isSafeUrl } from "@/base-models/is-safe-url";
import { Barred } from "@/components/external-payment/barred";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import { useDashboard } from "@/framework/component";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { Disclaimer } from "@/framework/elements/api/display/disclaimer";
import { Help } from "@/framework/elements/api/display/help";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { PrintButton } from "@/framework/elements/api/display/print-button";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TermsField } from "@/framework/elements/api/fields/terms-field";
import { BackHandler } from "@/framework/elements/api/forms/back-handler";
import { FormButtons } from "@/framework/elements/api/forms/form-buttons";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fromAddress, screen } from "@/framework/screen";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "../epi-transaction.texts";
import { isKnown, layoutOf, type Payment, reviewOf, waitingRows } from "../layouts";
import { type Paying, paying } from "./view-model";

const { common, coupon: coupons, emandate } = nls;
/**
 * The account choice and the limits have to refer to the same task, under which approval.ts
 * registers the review too.
 */
const task = "CZMTCR";
/**
 * Decides about the buttons, the terms and the acceptance field, while the rows and texts of a
 * mandate come from its layout.
 */
const isMandate = ({ merchantCode }: Payment) => merchantCode === "EMANDATE";

interface Props {
  vm: Paying;
  /**
   * The view model's computed payment. It changes when an account is chosen, as the charge can
   * depend on the account.
   */
  payment: Payment;
}

/**
 * The text itself is the key, so a list must not contain the same note twice.
 */
const Notes = ({ notes }: { notes?: readonly string[] }) => notes?.map((note) => <p key={note}>{note}</p>);

const Coupons = observer(({ vm }: Pick<Props, "vm">) => {
  const { offer } = vm;
  // The view model fetches an offer only for some types of payment. For the others it stays
  // undefined and nothing is shown.
  if (!offer?.couponEnabledForMerchant) return null;
  // If the customer has disabled coupons, the list stays empty even if the offer has some. Only
  // the checkbox below remains, and it then offers to enable them.
  const list = offer.couponEnabledForUser ? (offer.listCoupons ?? []) : [];
  return (
    <FormSection>
      {list.length > 0 && (
        <>
          <RadioField
            label={coupons.choose}
            required={false}
            options={list.map(({ publicId, title, description }) => ({ value: publicId, label: withLabel(title, description) }))}
            value={() => vm.couponSelected?.publicId}
            onChange={(id) => {
              // The field knows only the ID, but the view model keeps the whole coupon. An ID that
              // isn't in the list clears the choice, so that no coupon is verified later.
              vm.couponSelected = list.find(({ publicId }) => publicId === id) ?? null;
            }}
          />
          <Group>
            {list.map(({ publicId, title, storeLogoRectangleUrl: logo, outlinkUrl }) => (
              <Anchor key={publicId} href={isSafeUrl(outlinkUrl) ? outlinkUrl : undefined} target="_blank" rel="noreferrer">
                {isSafeUrl(logo) && <Image src={logo} alt="" h={32} w="auto" />}
                {title}
              </Anchor>
            ))}
          </Group>
          <CheckboxField label={coupons.skip} {...field(vm, "skipCoupon")} />
        </>
      )}
      <CheckboxField label={offer.couponEnabledForUser ? coupons.disable : coupons.enable} {...field(vm, "changeOffer")} />
    </FormSection>
  );
});

/** Shows the general terms of payments to merchants. A mandate has its own, which the customer has to accept. */
function Terms() {
  const [reading, setReading] = useState(false);
  return (
    <>
      <Anchor component="button" type="button" onClick={() => setReading(true)}>
        {common.terms}
      </Anchor>
      {reading && (
        <Modal title={common.terms} size="lg" onClose={() => setReading(false)}>
          <Notes notes={Object.values(nls.terms)} />
        </Modal>
      )}
    </>
  );
}

/** Warns of passwords that expire soon or have expired. They can't be changed here, as there is no menu while a merchant is paid. */
function PasswordWarnings() {
  const { userProfile } = useDashboard().userData;
  // Without a profile or a number of days, 0 is assumed, which gives no warning.
  const { pwdExpiryWarningDays: login = 0, txnPwdExpiryWarningDays: transaction = 0 } = userProfile ?? {};
  // The sign selects the text: 3 days left for the transaction password gives the warning, -1 the
  // notice that it has expired, and 0 nothing.
  const warnings = [
    login > 0 && nls.passwords.login,
    transaction > 0 && nls.passwords.transaction,
    transaction < 0 && nls.passwords.expired,
  ];
  // The profile can't be missing where it is asserted: without one, both numbers are 0, all
  // entries are false, and no text is formatted.
  return warnings.map((text) => text && <Alert key={text}>{format(text, userProfile!)}</Alert>);
}

/** Shows why the payment can't be made, and hides the submit button. The customer can only return to the merchant. */
const Objection = observer(
  ({ vm: { objection } }: Pick<Props, "vm">) =>
    objection && (
      <Alert color="red">
        {objection}
        <HideSubmit />
      </Alert>
    ),
);

/**
 * Two checks work side by side here. The rule of the account field concerns the chosen account,
 * such as its currency, while the objection concerns the payment as a whole and removes the submit
 * button. Cancelling has its own button, as it asks the customer first and then informs the bank.
 */
const Entry = observer(({ vm, payment }: Props) => (
  <FormPage
    submit={isMandate(payment) ? nls.confirm : nls.next}
    onSubmit={vm.verify}
    onCancel={null}
    more={
      <CallButton variant="default" size="md" onClick={vm.userPaymentCancel}>
        {isMandate(payment) ? emandate.reject : nls.cancel}
      </CallButton>
    }
  >
    <PasswordWarnings />
    <Objection vm={vm} />
    {layoutOf(payment).lead && <p>{layoutOf(payment).lead}</p>}
    <RowSections weighed rows={layoutOf(payment).asked(payment)} />
    <Notes notes={layoutOf(payment).notes} />
    <FormSection>
      <AccountInput taskCode={task} required rule={(account) => account && vm.objectionTo(account)} {...field(vm, "account")} />
      {isMandate(payment) && (
        <TermsField
          label={emandate.accept}
          to={vm.account?.id.value}
          link={emandate.terms}
          required={emandate.notAccepted}
          {...field(vm, "accepted")}
        >
          {Object.values(emandate.declarations).map((text) => (
            <p key={text}>{text}</p>
          ))}
        </TermsField>
      )}
    </FormSection>
    <Group>
      <ViewLimits label={common.viewLimit} taskCode={task} />
      {!isMandate(payment) && <Terms />}
    </Group>
    <RowSections rows={layoutOf(payment).below?.(payment) ?? []} />
    <Coupons vm={vm} />
    <Disclaimer topic="epi-transaction" />
  </FormPage>
));

/**
 * A wallet payment starts at this step, as it has no account to choose, so neither the edit button
 * nor the back handler may lead to the first page. If the bank refuses the payment, the step stays
 * the same and the outcome shows the reason above the buttons.
 */
const Confirmation = observer(({ vm, payment }: Props) => (
  <FormPage
    submit={nls.confirm}
    onSubmit={vm.confirmPayment}
    onCancel={null}
    more={
      <>
        {!payment.wallet && (
          <Button variant="default" size="md" onClick={vm.edit}>
            {nls.edit}
          </Button>
        )}
        <CallButton variant="default" size="md" onClick={vm.userPaymentCancel}>
          {nls.cancel}
        </CallButton>
      </>
    }
  >
    {!payment.wallet && <BackHandler onBack={vm.edit} />}
    <RowSections weighed rows={reviewOf(payment)} />
    {vm.outcome && <Alert color="red">{vm.outcome}</Alert>}
    <Objection vm={vm} />
  </FormPage>
));

const End = observer(({ vm, payment }: Props) => {
  const { done, doneNotes, staysAtBank } = layoutOf(payment);
  // The status arrives when the view model ends the payment and merges the transfer status into
  // it. Without one, the receipt, its notes and the print button are left out, and the customer
  // returns to the merchant even if the layout says to stay.
  const isPaid = !!payment.confirmStatus;
  return (
    <Stack>
      <Alert>{vm.outcome}</Alert>
      {isPaid && <Notes notes={doneNotes} />}
      {isPaid && done && <RowSections rows={done(payment)} />}
      {payment.waits && <RowSections rows={waitingRows(payment)} />}
      <FormButtons
        submit={null}
        onCancel={null}
        more={
          <>
            {isPaid && done && <PrintButton size="md">{nls.print}</PrintButton>}
            {vm.again ? (
              <Button size="md" onClick={vm.goHome}>
                {confirmTexts.confirm.actions.goToDashboard}
              </Button>
            ) : (
              <CallButton size="md" onClick={staysAtBank && isPaid ? vm.logout : vm.redirect}>
                {!done || !isPaid ? nls.done : staysAtBank ? nls.logout : nls.redirect}
              </CallButton>
            )}
          </>
        }
      />
    </Stack>
  );
});

/** Shown if there is no merchant to pay. */
const Nameless = () => (
  <PageSection>
    <p>{nls.noReference}</p>
  </PageSection>
);

/**
 * The keys have to match the values of the view model's step. The steps needn't run in this order:
 * a wallet payment begins with stp2, a request that has already ended goes straight to the end,
 * and editing leads from stp2 back to stp1.
 */
const steps = { stp1: Entry, stp2: Confirmation, end: End };

/** Completes a payment that a merchant has handed to the bank, and returns the customer to the merchant. */
export default fromAddress(
  { epiRefId: /\d{1,32}/ },
  screen(paying, (vm) => (
    <Help topic="epi-transaction">
      {vm.isBarred ? (
        <Barred onDone={vm.giveUp} />
      ) : vm.epiRefId ? (
        <Loaded reading={{ value: vm.request.value, failed: vm.request.failed, retry: vm.opened }}>
          {() => {
            const Step = steps[vm.step];
            // The payment is undefined until the request has been read, so the assertions rely on
            // being inside Loaded.
            return isKnown(vm.payment!) ? <Step vm={vm} payment={vm.payment!} /> : <Nameless />;
          }}
        </Loaded>
      ) : (
        <Nameless />
      )}
    </Help>
  )),
  true,
);
