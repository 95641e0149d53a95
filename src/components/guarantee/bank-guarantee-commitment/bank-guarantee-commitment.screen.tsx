/*
 * Binds the inputs of this step straight to the guarantee of the shared application, so what is
 * typed here is already in the record when the user moves to another step. The dates depend on one
 * another: the effective date starts from today, the expiry date from the effective date, and the
 * closure date from the expiry date. The last two are shown while the validity type is LIMITED.
 * Texts that go into bank messages are checked against a SWIFT character set, X or Z, and have a
 * maximum length.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { childScreen } from "@/framework/screen";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { swift } from "../../trade-finance/swift";
import type { GuaranteeApplication } from "../application";
import { nls } from "../bank-guarantee-commitment.texts";

const { labels } = nls;
/**
 * Shortens the path to the guarantee messages. The precision message of the amount is read from
 * the lcDetails group instead, so the whole errors bundle stays in use below.
 */
const { guarantees: messages } = errors;

/** Fields for the amount and the validity of the guarantee. */
export default childScreen<GuaranteeApplication>(({ guarantee, known }) => {
  // These values set the limits of other fields. With an effective date of 1 Jan 2998, the expiry
  // date can't be earlier than that day; while the effective date is empty, today is the limit. An
  // empty expiry date leaves the closure date without a lower limit.
  const { contractAmount, effectiveDate, expiryDate } = guarantee;
  return (
    <FormSection>
      <AmountInput
        label={labels.guaranteeAmount}
        required
        tooLow={labels.invalidAmount}
        currency={field(contractAmount, "currency")}
        url="currency"
        tooManyDecimals={errors.lcDetails.lcAmountprecisionerror}
        rule={(amount) => amount! >= 1e12 && labels.amountError}
        {...field(contractAmount, "amount")}
      />
      <TextField label={labels.applicantRefNo} validator={swift.X} maxLength={35} {...field(guarantee, "applicantContractRefNo")} />
      <TextField
        label={labels.beneRefNo}
        validator={swift.of("X", messages.invalidBeneRefNo)}
        maxLength={35}
        {...field(guarantee, "beneContractRefNo")}
      />
      <DateField label={labels.effectiveDate} required min={known.today.value} {...field(guarantee, "effectiveDate")} />
      <RadioField label={labels.validityType} options={optionsOf(nls.validityType)} {...field(guarantee, "validityType")} />
      {guarantee.validityType === "LIMITED" && (
        <>
          <DateField label={labels.expiryDate} required min={effectiveDate || known.today.value} {...field(guarantee, "expiryDate")} />
          <DateField label={labels.closureDate} min={expiryDate || undefined} {...field(guarantee, "closureDate")} />
        </>
      )}
      <TextField
        label={labels.expiryPlace}
        validator={swift.of("X", messages.invalidExpiryPlace)}
        maxLength={29}
        {...field(guarantee, "expiryPlace")}
      />
      <TextArea
        label={labels.expiryCondition}
        validator={swift.of("Z", messages.invalidExpiryCondition)}
        maxLength={500}
        rows={2}
        {...field(guarantee, "expiryCondition")}
      />
    </FormSection>
  );
});
