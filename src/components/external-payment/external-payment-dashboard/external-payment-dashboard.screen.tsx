/*
 * Takes a customer through a merchant's order in three steps, which one view model holds: entry,
 * review and end. Opening the page reads the order; if it has already ended, the page goes
 * straight to the end. Otherwise initiate registers the payment and opens the review, and pay
 * verifies it there. Paying, cancelling and an early ending all pass through conclude, which
 * stores the outcome that the last step shows. Users who can't pay see a notice instead, and leave
 * by giveUp.
 */
import { Alert } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format, formatCurrency } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import { askUser, withdrawQuestions } from "@/base-models/questions";
import type { Amount } from "@/base-models/values";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type Outcome, OutcomeBanner } from "@/framework/elements/api/display/outcome-banner";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { type Row, Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { BackHandler } from "@/framework/elements/api/forms/back-handler";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, fromAddress, screen, viewModel } from "@/framework/screen";
import { leaveFor } from "@/framework/session/sign-out";
import type { Account } from "@/records/accounts";
import {
  type Ended,
  endingOf,
  fetchMerchantRequest,
  initiatePayment,
  type MerchantRequest,
  merchantAddress,
  type OrderEnd,
  verifyPayment,
} from "@/records/merchants";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { Barred } from "../barred";
import { isBarred, objectionTo } from "../payment";
import { nls } from "./texts";

const { epi: texts } = nls;

/**
 * Makes the amount certain to be there, since the total, the rows and the account's currency read
 * it without a check.
 */
type Asked = MerchantRequest & { txnAmt: Amount };

/** Returns the amount that is debited: the merchant's amount and service charge. */
const totalOf = ({ txnAmt, txnScAmt }: Asked): Amount => ({
  ...txnAmt,
  amount: sumOf([txnAmt.amount, txnScAmt.amount], txnAmt.currency),
});

/**
 * With 250 and a charge of 11.8, the rows are 250, 11.80 and a total of 261.80. Without a charge
 * those two rows become false and are filtered out, and the total is simply labelled as the
 * amount.
 */
function rowsOf(asked: Asked): Row[] {
  const { merchRefNbr, txnAmt, txnScAmt } = asked;
  const charged = txnScAmt.amount > 0;
  return [
    { label: texts.reference, value: merchRefNbr },
    charged && { label: texts.amount, value: txnAmt },
    charged && { label: texts.charge, value: txnScAmt },
    { label: charged ? texts.total : texts.amount, value: totalOf(asked), main: true },
  ].filter((row) => !!row);
}

const paying = ({ params: { epiRefId = "" }, dashboard }: ComponentParams<{ epiRefId?: string }>) =>
  viewModel({
    asked: reading(() => fetchMerchantRequest<Asked>(epiRefId)),
    step: "entry" as "entry" | "review" | "end",
    account: null as Account | null,
    paymentId: "",
    /** The outcome, and the links by which the customer returns to the merchant. */
    ended: {} as Ended,

    // An order that somebody else has paid, for example, has an end already, so its entry form
    // must not be offered.
    async opened() {
      const value = await this.asked.readValue();
      if (value.end) this.conclude(value);
    },
    // Builds the body both for initiating and for cancelling, which adds the status "CAN". A
    // customer may cancel before choosing an account, so the account's ID falls back to an empty
    // string. The order must have been read before.
    order(status?: "CAN") {
      const { merchantCode, txnAmt, txnScAmt } = this.asked.value!;
      return {
        epiRefId,
        transferDetails: {
          merchantCode,
          transactionAmount: txnAmt,
          serviceCharges: { amount: txnScAmt.amount },
          debitAccountId: { value: this.account?.id.value ?? "" },
          partyId: dashboard.userData.userProfile?.partyId.value ?? "",
          remark: "",
          ...(status && { status }),
        },
      };
    },
    /** Opens the review once the bank has found that the account can pay. */
    async initiate(): Promise<void> {
      const answer = await initiatePayment(this.order());
      // The bank's answer can end the order at once; there is then no payment to review or verify.
      if (answer.end) return this.conclude(answer);
      this.paymentId = answer.paymentId;
      this.ended = { refLinks: answer.refLinks };
      this.step = "review";
    },
    edit(): void {
      // The account stays in the view model, so it's still chosen on return. Another review
      // initiates anew and replaces the payment ID.
      this.step = "entry";
    },
    async pay(): Promise<void> {
      const { merchantCode } = this.asked.value!;
      // A payment that still needs approval is shown as pending, although "SUCCESS" is passed
      // here.
      this.conclude(endingOf(await verifyPayment(this.paymentId, { merchantCode }, epiRefId), "SUCCESS"));
    },
    async cancel(): Promise<void> {
      if (await askUser(texts.cancel, texts.cancelPayment)) this.conclude(endingOf(await initiatePayment(this.order("CAN")), "CANCELLED"));
    },
    conclude({ refLinks, ...ended }: Ended): void {
      withdrawQuestions(); // it's too late to cancel
      // An ending without links of its own keeps those that initiate stored; without them, leave
      // would have no links to go by.
      this.ended = { ...ended, refLinks: refLinks ?? this.ended.refLinks };
      this.step = "end";
    },
    // The end step is exempt, so that a user who can't pay still learns how an order ended that
    // was over when the page opened. Inside the getter, isBarred is the imported function.
    get isBarred(): boolean {
      return isBarred(dashboard, this.asked) && this.step !== "end";
    },
    /** Cancels the order if it could be read, signs the user out, and returns to the merchant. */
    async giveUp(): Promise<void> {
      // If the order couldn't be read, there is nothing to cancel, and leaveFor gets no address.
      const ended = this.asked.value && (await unlessFailed(() => initiatePayment(this.order("CAN"))));
      return leaveFor(ended && merchantAddress(ended));
    },
    /** Signs the customer out, and returns to the merchant. */
    leave(): Promise<void> {
      return leaveFor(merchantAddress(this.ended));
    },
  });

interface Props {
  vm: ReturnType<typeof paying>;
  asked: Asked;
}

/**
 * Entry and review both show this button in place of the form's own cancelling, which they switch
 * off with null.
 */
const Cancel = ({ vm }: Pick<Props, "vm">) => (
  <CallButton variant="default" size="md" onClick={vm.cancel}>
    {texts.cancel}
  </CallButton>
);

const Entry = observer(({ vm, asked }: Props) => (
  <FormPage submit={texts.review} onSubmit={vm.initiate} onCancel={null} more={<Cancel vm={vm} />}>
    <FormSection help={format(texts.initiated, { merchant: asked.merchantCode })}>
      <Rows rows={rowsOf(asked)} />
      <AccountInput
        label={texts.account}
        taskCode="CZMTCR"
        required
        currency={asked.txnAmt.currency}
        rule={(account) => account && objectionTo(account, asked)}
        {...field(vm, "account")}
      />
    </FormSection>
  </FormPage>
));

const Confirmation = observer(({ vm, asked }: Props) => (
  <FormPage submit={texts.pay} onSubmit={vm.pay} onBack={vm.edit} onCancel={null} more={<Cancel vm={vm} />}>
    <BackHandler onBack={vm.edit} />
    <Alert>{format(texts.check, { merchant: asked.merchantCode })}</Alert>
    <PageSection>
      <Rows rows={[...rowsOf(asked), { label: texts.from, value: vm.account?.id }]} />
    </PageSection>
  </FormPage>
));

/**
 * The record type demands an outcome for every way in which an order can end.
 */
const outcomes: Record<OrderEnd, Outcome> = { SUCCESS: "done", CANCELLED: "failed", PENDING: "pending" };

const Conclusion = observer(({ vm, asked }: Props) => {
  // An ending that isn't stated counts as pending, so the page doesn't claim a success that nobody
  // reported.
  const { end = "PENDING", byAnother, transferStatus, status } = vm.ended;
  const { amount, currency } = totalOf(asked);
  return (
    <>
      {byAnother ? (
        <Alert role="status">{texts.byAnother[end === "PENDING" ? "waiting" : "paid"]}</Alert>
      ) : (
        <OutcomeBanner outcome={outcomes[end]} title={texts.outcomes[end]}>
          {format(texts.told[end], { amount: formatCurrency(amount, currency) })}{" "}
          {transferStatus?.bankRefNo && format(texts.external, { number: transferStatus.bankRefNo })}
        </OutcomeBanner>
      )}
      {end === "PENDING" && !byAnother && (
        <PageSection>
          <p>{format(texts.initiated, { merchant: asked.merchantCode })}</p>
          <Rows
            rows={[
              { label: texts.reference, value: asked.merchRefNbr },
              { label: confirmTexts.confirm.referenceNo, value: status?.referenceNumber },
            ]}
          />
        </PageSection>
      )}
      <CallButton size="md" mt="md" onClick={vm.leave}>
        {texts.done}
      </CallButton>
    </>
  );
});

const steps = { entry: Entry, review: Confirmation, end: Conclusion };

/** Pays a merchant's order. The merchant's page leads here, and the customer returns there in any case. */
export default fromAddress(
  { epiRefId: /\d{1,32}/ },
  screen(
    paying,
    (vm) =>
      vm.isBarred ? (
        <Barred onDone={vm.giveUp} />
      ) : (
        <Loaded reading={vm.asked}>
          {(asked) => {
            // Each step is a component of its own, so React discards the previous one on a change.
            // What must outlast a step, such as the account, therefore belongs in the view model.
            const Step = steps[vm.step];
            return <Step vm={vm} asked={asked} />;
          }}
        </Loaded>
      ),
    { heading: texts.header },
  ),
  true,
);
