/*
 * Lays out the stage for charges, delivery and remarks to the bank. The screen receives the
 * application as its root model and binds its fields straight to it, so there is no state of its
 * own and no step that copies values back. The charges are left to `Charges`, which works on the
 * same application.
 */
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import { childScreen } from "@/framework/screen";
import { nls } from "@/resources/nls/instruction-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { swift } from "../../trade-finance/swift";
import type { LetterApplication } from "../application";
import { Charges } from "./charges";

const { labels } = nls;
const { instructionDetails: messages } = errors;

/** Asks who pays the charges, and how the beneficiary is informed of the credit. */
export default childScreen<LetterApplication>((application) => {
  const { lc } = application;
  // The code of the advising bank is stored in `lc.swiftId`, the bank that belongs to it in
  // `application.advisingBank`. The beneficiary fields of the first stage are bound to the same
  // pair, so both stages work on one advising bank and a change to how it is stored must be made
  // in both.
  return (
    <>
      <Charges application={application} taskCode="TF_N_CLC" />
      <FormSection heading={labels.modeOfDelivery}>
        <RadioField
          label={labels.modeOfDelivery}
          options={[
            { value: "SWIFT", label: labels.SWIFT },
            { value: "MAIL", label: labels.MAIL },
          ]}
          {...field(lc, "modeOfDelivery")}
        />
        <BankCode
          network="SWIFT"
          label={labels.advBankSwiftCode}
          unknown={messages.invalidSwiftId}
          clears="refused"
          {...field(lc, "swiftId")}
          bank={field(application, "advisingBank")}
        />
      </FormSection>
      <FormSection heading={labels.instructionsToBank}>
        <TextArea
          label={labels.remarks}
          help={common.newLineDisclaimer}
          validator={swift.of("Z", messages.invalidInstructions)}
          maxLength={1000}
          {...field(lc, "remarks")}
        />
      </FormSection>
    </>
  );
});
