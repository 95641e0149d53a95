/*
 * Builds the first stage of the application, in which `LetterDetails` stacks parts that all edit
 * the same `LetterApplication`. Its `lc` is the record, while `available`, `party` and `choice`
 * hold what is being chosen beside it. The parts are observers, so a value set in one shows up in
 * another. Some values depend on others: a new currency forgets prices, a new confirmation
 * instruction clears the confirming party, and a new bank for payment is carried over to the
 * drafts drawn on the old one.
 */
import { Button } from "@mantine/core";
import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { enumeration } from "@/base-models/calls/enumeration";
import { addDays, getDate } from "@/base-models/dates";
import { format } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import { exposureOf } from "@/records/trade-finance";
import { nls } from "@/resources/nls/lc-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { AddressFields } from "../../trade-finance/address-fields";
import { ApplicantFields } from "../../trade-finance/applicant";
import { BeneficiaryFields } from "../../trade-finance/beneficiary-fields";
import { DraftsField } from "../../trade-finance/drafts-field";
import { forgetPrices } from "../../trade-finance/filled";
import { ProductField } from "../../trade-finance/product-choice";
import { plain, swift } from "../../trade-finance/swift";
import type { LetterApplication } from "../application";
import { BankChoice } from "../bank-choice";
import { nls as letter } from "../initiate-lc.texts";
import { ToleranceFields } from "../tolerance-fields";

const { labels } = nls;
const { lcDetails: messages } = errors;

/**
 * `revolving` and `transferable` hold these strings and not booleans. Code that reads them has to
 * compare with "true", since the string "false" counts as true in a condition.
 */
const asText = { yes: "true", no: "false" } as const;

/**
 * The parts receive the whole application and not single values, so that each observer renders
 * again only for the members it reads itself.
 */
export interface PartProps {
  application: LetterApplication;
}

/** Fields for the applicant, the product and the beneficiary. */
const Parties = observer(({ application }: PartProps) => {
  const { lc, known } = application;
  // The date of application is left out as long as `known.today` has no value; the part renders
  // again when it gets one. The same `known` also goes to the applicant's fields.
  return (
    <>
      <ApplicantFields record={lc} known={known} />
      <FormSection heading={labels.productDetails}>
        <ProductField record={lc} choice={application.choice} />
        {known.today.value && <ReadOnly label={labels.dateOfApplication} value={known.today.value} />}
      </FormSection>
      <FormSection heading={labels.beneficiaryDetails}>
        <BeneficiaryFields
          label={labels.beneficiaryDetails}
          use="LETTEROFCREDIT"
          given={application.beneficiary}
          name={field(lc, "counterPartyName")}
          address={lc.counterPartyAddress}
          bank={{ code: field(lc, "swiftId"), bank: field(application, "advisingBank") }}
        />
      </FormSection>
    </>
  );
});

/**
 * The whole first stage. `byAddress` is true in markets where the bank with which the credit is available can also be entered by its
 * address.
 */
export const LetterDetails = ({ application, byAddress }: PartProps & { byAddress?: boolean }) => (
  <>
    <Parties application={application} />
    <AmountAndExpiry application={application} />
    <Availability application={application} byAddress={byAddress} />
    <Confirmation application={application} />
    <Terms application={application} />
  </>
);

/** Fields for the amount, its tolerance and the expiry. */
const AmountAndExpiry = observer(({ application }: PartProps) => {
  const { lc, known } = application;
  // Until `known.today` has a value, the date from `getDate` takes its place, so the expiry date
  // has a lower limit from the first render on. The limit moves by itself when the value arrives.
  const today = known.today.value ?? getDate("ISO_DATE");
  const { amount } = lc;
  // The `rule` refuses amounts from 1e12 upwards: 999,999,999,999 passes, 1,000,000,000,000
  // doesn't. An empty amount passes it, because `null >= 1e12` is false, and is left to
  // `required`. The exposure is shown only for an amount that is neither null nor undefined, which
  // is what permits the cast to `Amount`; zero does count as an amount. It is worked out anew when
  // the amount or `toleranceAbove` changes.
  return (
    <FormSection heading={labels.lcAmountDetails}>
      <AmountInput
        label={labels.lcAmount}
        required
        tooLow={messages.invalidAmountErrorMessage}
        tooManyDecimals={format(messages.lcAmountprecision, { currency: amount.currency })}
        currency={field(amount, "currency", (currency) => forgetPrices(lc, currency))}
        url="currency"
        rule={(value) => value! >= 1e12 && messages.lcAmountError}
        {...field(amount, "amount")}
      />
      {amount.amount != null && <ReadOnly label={labels.totalExposure} value={exposureOf(amount as Amount, lc.toleranceAbove)} />}
      <ToleranceFields lc={lc} label={labels.tolerance} />
      <DateField label={labels.dateofExpiry} required min={addDays(today)} {...field(lc, "expiryDate")} />
      <TextField
        label={labels.placeOfExpiry}
        required
        validator={swift.of("X", messages.invalidExpiryPlace)}
        maxLength={29}
        {...field(lc, "expiryPlace")}
      />
    </FormSection>
  );
});

/** Fields for how the beneficiary is paid, and at which bank. In some markets, the bank can also be entered by its address. */
const Availability = observer(({ application, byAddress }: PartProps & { byAddress?: boolean }) => {
  // The bank's code is part of the record, as `lc.availableWith`, but the bank found for it and
  // the lines of its address are kept in `available`. Whoever reads the outcome must look at
  // `available.by` to know which of the two applies, as `Drafts` does.
  const { lc, available } = application;
  const types = useReading(() => enumeration("creditAvailableByType"));
  // Created once because both layouts below need it: on its own, or as one side of the choice
  // between code and address.
  const code = (
    <BankCode
      network="SWIFT"
      label={labels.creditAvailableWith}
      required
      unknown={errors.instructionDetails.invalidSwiftId}
      clears="refused"
      {...field(lc, "availableWith")}
      bank={field(available, "bank")}
    />
  );
  // Only the first line of the address is required, and `Drafts` relies on that line to name the
  // bank. Each line takes up to 35 characters.
  const line = (member: "one" | "two" | "three", label: string) => (
    <TextField label={label} required={member === "one"} validator={swift.X} maxLength={35} {...field(available, member)} />
  );
  // Without `byAddress` there is no choice to make, and the code is the only way to enter the
  // bank.
  return (
    <FormSection heading={labels.paymentDetails}>
      <SelectField label={labels.creditAvailableBy} required options={types} {...field(lc, "transferableType")} />
      {byAddress ? (
        <BankChoice
          label={labels.creditAvailableWith}
          choice={available}
          code={code}
          address={
            <>
              {line("one", labels.bankAddress)}
              {line("two", common.labels.addressLineTwo)}
              {line("three", common.labels.addressLineThree)}
            </>
          }
        />
      ) : (
        code
      )}
    </FormSection>
  );
});

/** Fields for whether another bank should confirm the credit, and which one. */
export const Confirmation = observer(({ application: { lc, party, forgetParty } }: PartProps) => (
  <FormSection heading={labels.confirmationInstruction}>
    <RadioField
      label={labels.confirmationInstruction}
      options={optionsOf(letter.confirmationInstruction)}
      {...field(lc, "confirmationInstruction", () => {
        // The old party must not stay in the record when "WITHOUT" hides its field. Clearing it
        // hides the bank's fields too: null is treated like "ABK" in the condition further down,
        // so `(null ?? "ABK") !== "ABK"` is false, and they return only when a party other than
        // "ABK" is chosen.
        lc.requestedConfirmationParty = null;
        // Setting the member directly doesn't run the callback of its select field, so the bank
        // entered for the old party has to be dropped here as well. The function is called without
        // its object, here and as a handler below, so it must not depend on `this` being passed.
        forgetParty();
      })}
    />
    {lc.confirmationInstruction !== "WITHOUT" && (
      <SelectField
        label={labels.requestedConfirmationParty}
        required
        options={optionsOf(letter.requestedConfirmationParty)}
        {...field(lc, "requestedConfirmationParty", forgetParty)}
      />
    )}
    {lc.confirmationInstruction !== "WITHOUT" && (lc.requestedConfirmationParty ?? "ABK") !== "ABK" && (
      <BankChoice
        label={labels.bankDetails}
        choice={party}
        onChange={forgetParty}
        code={
          <>
            <BankCode
              network="SWIFT"
              required
              unknown={errors.instructionDetails.invalidSwiftId}
              clears="refused"
              verify={common.labels.verify}
              {...field(party, "code")}
              bank={field(party, "bank")}
            />
            {party.bank && (
              <Button variant="subtle" size="xs" style={{ justifySelf: "start" }} onClick={forgetParty}>
                {common.labels.reset}
              </Button>
            )}
          </>
        }
        address={
          <>
            <TextField
              label={labels.bankName}
              required
              validator={plain(messages.invalidBankDetails)}
              maxLength={35}
              {...field(party.named, "name")}
            />
            <AddressFields address={party.named.branchAddress} required />
          </>
        }
      />
    )}
  </FormSection>
));

/** The bills of exchange. They are drawn on the bank with which the credit is available, unless the user enters another one. */
export const Drafts = observer(({ application: { lc, available } }: PartProps) => {
  // A bank entered by address is identified by its first line, any other by its code. No entry at
  // all gives an empty string, so that the reaction and `DraftsField` have a string to work with
  // in each case.
  const draweeBank = () => (available.by === "BANKADDRESS" ? available.one : lc.availableWith) ?? "";
  // biome-ignore lint/correctness/useExhaustiveDependencies: both records stay the same
  useEffect(
    () =>
      reaction(draweeBank, (bank, before) => {
        // Only drafts that still name the former bank follow the change. If drafts name A, A and B
        // and the bank changes from A to C, they end up with C, C and B, so a bank the user
        // entered on purpose survives. A reaction doesn't run for the value it starts with, which
        // leaves saved drafts as they are on opening. Returning its disposer from the effect ends
        // it when the part is removed.
        for (const draft of lc.billingDrafts ?? []) if (draft.draweeBankId === before) draft.draweeBankId = bank;
      }),
    [],
  );
  // The reaction above belongs to `Drafts` and not to the fields in here, so drafts follow the
  // bank even while the answer to this question is no.
  return (
    <YesNo label={labels.drafts} {...field(lc, "draftsRequired")}>
      <DraftsField
        currency={lc.amount.currency}
        expiryDate={lc.expiryDate}
        draweeBank={draweeBank()}
        required
        {...field(lc, "billingDrafts")}
      />
    </YesNo>
  );
});

/** Fields for bills of exchange, and for whether the credit is revolving or transferable. */
const Terms = observer(({ application }: PartProps) => {
  const { lc } = application;
  // The fields below are bound to these details on each render, even if the credit isn't
  // revolving, because the children of `YesNo` are created before it decides whether to show them.
  // An application therefore has to come with `revolvingDetails`, whatever the answer.
  const revolving = lc.revolvingDetails!;
  // The interval is made up of two members: a `frequency` of 3 with the unit "MONTHS" means 3
  // months. The number must lie between 1 and 999. Unlike `revolving` itself, `cumulative` holds
  // real booleans, so it gets by without `asText`.
  return (
    <FormSection>
      <YesNo label={labels.revolving} {...asText} {...field(lc, "revolving")}>
        <RadioField
          label={labels.revolvingType}
          options={[
            { value: "TIME", label: labels.TIME },
            { value: "VALUE", label: labels.VALUE },
          ]}
          {...field(revolving, "revolvingType")}
        />
        <NumberField
          label={labels.repeatFrequency}
          required={messages.invalidFrequency}
          invalid={messages.invalidFrequency}
          min={1}
          max={999}
          {...field(revolving, "frequency")}
        />
        <RadioField
          label={labels.repeatFrequency}
          options={[
            { value: "DAYS", label: labels.DAYS },
            { value: "MONTHS", label: labels.MONTHS },
          ]}
          {...field(revolving, "frequencyUnit")}
        />
        <YesNo label={labels.autoReinstatement} {...field(revolving, "autoReinstatement")} />
        <RadioField
          label={labels.cumulative}
          options={[
            { value: true, label: labels.cumulative },
            { value: false, label: labels.nonCumulative },
          ]}
          {...field(revolving, "cumulative")}
        />
      </YesNo>
      <YesNo label={labels.transferable} {...asText} {...field(lc, "transferable")} />
      <Drafts application={application} />
    </FormSection>
  );
});
