/*
 * Renders the part of the collection form that covers the two parties, the payment, the linked
 * letter of credit and the collecting bank. It holds no state of its own: nearly every input reads
 * and writes the `collection` record through `field`, which binds an input to one property by its
 * name. Answers that aren't part of the record, such as whether a letter is linked, are kept on
 * the `application` around it. The same `application.bank` serves the drawee's fields and the bank
 * code section, so both work on one chosen bank. Because the component is an `observer`, it is
 * drawn again when an observable value that it has read changes.
 */
import { observer } from "mobx-react-lite";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { ApplicantFields } from "../../trade-finance/applicant";
import { BeneficiaryFields } from "../../trade-finance/beneficiary-fields";
import { ProductField } from "../../trade-finance/product-choice";
import { swift } from "../../trade-finance/swift";
import type { CollectionApplication } from "../application";
import { nls } from "../initiate-collection.texts";
import { paymentTypes } from "../rows";
import { LetterLookUp } from "./letter-look-up";

const { labels } = nls;
/**
 * These are the messages for bills. The message for an unknown SWIFT code is taken from another
 * group of the same texts, `errors.instructionDetails`.
 */
const messages = errors.bills;

/** Fields for the drawer, the drawee, the collecting bank and the letter of credit. */
export const CollectionParties = observer(({ application }: { application: CollectionApplication }) => {
  // `known` holds values that are read separately from the record. The date of application is one
  // of them: its row is left out until `known.today` has a value.
  const { collection, known } = application;
  return (
    <>
      <ApplicantFields record={collection} known={known} heading={labels.drawerDetails} name={labels.drawerName} />
      <FormSection heading={labels.paymentDetails}>
        <ProductField record={collection} choice={application.choice} />
        <RadioField label={labels.paymentType} options={paymentTypes} {...field(collection, "paymentType")} />
        {known.today.value && <ReadOnly label={details.labels.dateOfApplication} value={known.today.value} />}
      </FormSection>
      <FormSection heading={labels.lcDetails}>
        <YesNo label={labels.lcLinkage} {...field(application, "linked")}>
          <TextField
            label={labels.lcNumber}
            required={messages.invalidLcNumber}
            maxLength={35}
            check={application.checkLetter}
            value={() => collection.lcRefNo ?? ""}
            onChange={(number) => {
              // Typing and looking up a letter both end in `lcRefNo`. The text field reads the
              // property through a function that turns a missing number into an empty text.
              collection.lcRefNo = number;
            }}
          />
          <LetterLookUp
            onChoose={(number) => {
              // The chosen number replaces whatever was typed before. The text field above shows
              // it without further code, as it reads the same property.
              collection.lcRefNo = number;
            }}
          />
        </YesNo>
      </FormSection>
      <FormSection heading={labels.draweeDetails}>
        <BeneficiaryFields
          label={labels.draweeDetails}
          use="COLLECTIONS"
          given={application.beneficiary}
          name={field(collection, "counterPartyName")}
          address={collection.counterPartyAddress}
          bank={application.bank}
          nameLabel={labels.draweeName}
          invalidName={messages.invalidDraweeName}
        />
      </FormSection>
      <FormSection heading={labels.collectingBankDetails}>
        <BankCode
          network="SWIFT"
          label={labels.swiftCode}
          unknown={errors.instructionDetails.invalidSwiftId}
          clears="refused"
          {...application.bank.code}
          bank={application.bank.bank}
        />
        <TextField
          label={labels.customerRefNo}
          validator={swift.of("X", messages.invalidCustRefNumber)}
          maxLength={16}
          {...field(collection, "customerRefNo")}
        />
        <TextField
          label={labels.bankRefNo}
          validator={swift.of("X", messages.invalidBankRefNumber)}
          maxLength={16}
          {...field(collection, "bankRefNo")}
        />
      </FormSection>
    </>
  );
});
