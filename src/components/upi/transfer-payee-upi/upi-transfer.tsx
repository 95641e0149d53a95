/*
 * Builds the UPI transfer form in two variants that share their state, review and confirmation.
 * One offers saved beneficiaries and reads the limits for the chosen one; the other accepts an
 * address or a bank account with its code. Submitting calls prepareTransfer, the review shows what
 * fetchTransfer returns for the prepared transfer, and confirming calls confirmTransfer. Both
 * variants keep all fields in one object, and the request picks those that apply.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { type Reading, reading } from "@/base-models/calls/reading";
import { bidi } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { ViewLimits } from "@/components/financial-limits/view-limits";
import { Refusal } from "@/components/payments/payments-money-transfer/refusal";
import { useDashboard } from "@/framework/component";
import { LoadingMark } from "@/framework/elements/api/calls/loading-mark";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import type { Bank } from "@/records/banks";
import { type AvailableLimits, fetchAvailableLimits } from "@/records/payments";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { confirmTransfer, fetchTransfer, fetchUpiPayees, fetchVpas, prepareTransfer, type UpiPayee, type Vpa } from "../upi";
import { AnyVpa, OwnVpa } from "../vpa-fields";
import { nls } from "./texts";

const { transferPayeeUpi: labels } = nls;
/**
 * The form uses this code both to show the limits and to read those of a beneficiary, so the two
 * stay about the same kind of payment.
 */
const taskCode = "PC_F_UPI";

/**
 * The state for both variants. Fields that a variant doesn't show keep their initial values and
 * are left out of its request.
 */
interface Entered {
  vpas: Reading<Vpa[]>;
  payees: Reading<UpiPayee[]>;
  debitVpaId: string;
  /**
   * Empty until a beneficiary is chosen, unless the caller opened the form with one.
   */
  payeeId: string;
  /** The limits for payments to the chosen beneficiary. */
  limits: Reading<AvailableLimits, [taskCode: string, payeeId?: string]>;
  /**
   * Decides which fields the ad hoc variant shows and which of them are sent. The saved variant
   * ignores it.
   */
  to: "vpa" | "account";
  vpaId: string;
  accountNumber: string;
  ifscCode: string;
  /**
   * Filled by the bank code field together with ifscCode. The request takes both the code and the
   * name from here, not from the typed text.
   */
  bank: Bank | null;
  amount: number | null;
  remarks: string;
}

/**
 * A payeeId parameter preselects a beneficiary; without one the field starts empty. The readings
 * are only set up here and are started when the form opens.
 */
const initialValues = ({ payeeId = "" }: { payeeId?: string }): Entered => ({
  vpas: reading(fetchVpas),
  payees: reading(fetchUpiPayees),
  debitVpaId: "",
  payeeId,
  limits: reading(fetchAvailableLimits),
  to: "vpa",
  vpaId: "",
  accountNumber: "",
  ifscCode: "",
  bank: null,
  amount: null,
  remarks: "",
});

/**
 * Choosing a beneficiary reads the limits that apply to it, and Refusal gets the same reading, so
 * its message follows the choice.
 */
const Kept = observer(({ entered }: { entered: Entered }) => {
  const dashboard = useDashboard();
  return (
    <div>
      <SelectField
        label={labels.payeeVpa}
        required
        onlyAvailable
        options={optionsFrom(entered.payees, (all) => all.map(({ id, name, vpaId }) => ({ value: id, label: bidi`${name} (${vpaId})` })))}
        empty={labels.addPayee}
        {...field(entered, "payeeId", (payeeId) => entered.limits.read(taskCode, payeeId))}
      />
      {entered.payees.busy && <LoadingMark /> /* choosing the only beneficiary automatically may add a message below */}
      <Refusal limits={entered.limits} />
      <Button variant="default" size="compact-md" mt="xs" onClick={() => dashboard.loadNamed("upi-payee")}>
        {labels.newPayee}
      </Button>
    </div>
  );
});

const kinds = [
  { value: "vpa", label: labels.vpa },
  { value: "account", label: labels.account },
];

/**
 * Switching between address and account swaps the visible fields but doesn't clear the hidden
 * ones. This does no harm, as the request looks at "to" and leaves the others out.
 */
const Anybody = observer(({ entered }: { entered: Entered }) => (
  <>
    <RadioField label={nls.adhocTransferVpa.transferTo} options={kinds} {...field(entered, "to")} />
    {entered.to === "vpa" ? (
      <AnyVpa label={labels.payeeVpa} {...field(entered, "vpaId")} />
    ) : (
      <>
        <TwiceField
          label={labels.payeeAccountNo}
          repeat={labels.confirmAccountNo}
          required
          maxLength={20}
          inputMode="numeric"
          {...field(entered, "accountNumber")}
        />
        <BankCode network="IFSC" label={labels.ifscCode} required {...field(entered, "ifscCode")} bank={field(entered, "bank")} />
      </>
    )}
  </>
));

/**
 * Creates the form for a transfer from one of the customer's addresses: to a saved beneficiary or, if `isAdhoc` is true, to any address or
 * account.
 */
export const upiTransfer = ({ heading, isAdhoc }: { heading: string; isAdhoc: boolean }) =>
  flow({
    transactionName: heading,
    banner: labels.reviewHeaderMsg,
    initialValues,
    opened: async ({ vpas, payees, ...entered }) => {
      // The ad hoc variant has no list of beneficiaries, so it doesn't load one. Here, as with the
      // limits, nothing waits for the result.
      if (!isAdhoc) payees.read();
      // A preselected beneficiary needs its limits right away, without a choice in the field that
      // would otherwise read them.
      if (entered.payeeId) entered.limits.read(taskCode, entered.payeeId);
      // The customer's own addresses are needed by both variants, and this is the one reading that
      // opening the form waits for.
      await vpas.read();
      return entered;
    },
    fields: (entered) => (
      <>
        <ViewLimits taskCode={taskCode} payeeId={entered.payeeId} />
        <FormSection>
          {isAdhoc ? <Anybody entered={entered} /> : <Kept entered={entered} />}
          <OwnVpa label={labels.transferFrom} vpas={entered.vpas} {...field(entered, "debitVpaId")} />
          <AmountInput required currency={localCurrency()} {...field(entered, "amount")} />
          <TextField label={labels.note} maxLength={50} validator="COMMENTS" {...field(entered, "remarks")} />
        </FormSection>
      </>
    ),
    // Exactly one kind of recipient is sent. A saved transfer has just the payeeId; an ad hoc one
    // has the vpaId if "to" is "vpa", else the account number with the bank's code and name. The
    // assertions on amount and bank hold because their fields are required, so new ways to submit
    // must keep that condition.
    request: ({ debitVpaId, payeeId, to, vpaId, accountNumber, bank, amount, remarks }) =>
      prepareTransfer({
        debitVpaId,
        amount: { amount: amount!, currency: localCurrency() },
        remarks,
        ...(!isAdhoc ? { payeeId } : to === "vpa" ? { vpaId } : { accountNumber, ifscCode: bank!.code, bankName: bank!.name }),
      }),
    reviewData: fetchTransfer,
    // The rows come from the prepared transfer, not from the entries. The default for otherDetails
    // matters: without it, destructuring an absent value would throw. The account name is
    // suppressed if it equals the nickname, and the account number appears only along with bank
    // details, so a transfer to an address doesn't show one.
    rows: (_, { payeeNickName, payeeAccountName, creditAccountId, bankDetails, otherDetails = {}, debitAccountId, amount, remarks }) => {
      const { debitVpaId, creditVpaId } = otherDetails;
      return [
        { label: labels.transferTo, value: payeeNickName, main: true },
        { label: labels.accountName, value: payeeAccountName !== payeeNickName && payeeAccountName },
        { label: labels.payeeVpa, value: creditVpaId },
        { label: labels.payeeAccountNo, value: bankDetails && creditAccountId },
        { label: labels.ifscCode, value: bankDetails?.code },
        { label: nls.adhocTransferVpa.bankName, value: bankDetails?.name },
        { label: labels.transferFrom, value: [debitVpaId, debitAccountId] },
        { label: labels.amount, value: amount, main: true },
        { label: labels.note, value: remarks },
      ];
    },
    send: confirmTransfer,
    // The link for another transfer opens the same variant again, so a new variant would need its
    // own target here.
    confirmation: () => ({
      eReceiptRequired: "internal",
      actions: [
        {
          label: confirmTexts.confirm.actions.makeAnotherTransfer,
          opens: isAdhoc ? "adhoc-transfer-vpa" : "transfer-payee-upi",
        },
      ],
    }),
  });
