/*
 * Collects who is involved in the guarantee and which product it is based on. Most inputs write to
 * the guarantee record, but the product choice, the beneficiary choice and the bank lookup are
 * separate objects of the application that are handed to the shared trade finance fields. Because
 * these objects belong to the application and not to this step, their state doesn't depend on this
 * screen being shown.
 */
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import { childScreen } from "@/framework/screen";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { ApplicantFields } from "../../trade-finance/applicant";
import { BeneficiaryFields } from "../../trade-finance/beneficiary-fields";
import { ProductField } from "../../trade-finance/product-choice";
import type { GuaranteeApplication } from "../application";
import { nls } from "../bank-guarantee-parties.texts";

/**
 * The general headings come from the letter of credit texts; those specific to guarantees are read
 * from nls.labels.
 */
const { labels } = details;

/** Fields for the applicant, the product, the beneficiary and the advising bank. */
export default childScreen<GuaranteeApplication>((application) => {
  // The application is also kept whole, since its bank object goes to two places: the beneficiary
  // fields and the advising bank's code field. The date of application is today's date, shown for
  // information and left out until it is known.
  const { guarantee, known, types } = application;
  return (
    <>
      <ApplicantFields record={guarantee} known={known} />
      <FormSection heading={labels.productDetails}>
        <ProductField record={guarantee} choice={application.choice} />
        <SelectField label={nls.labels.guaranteeType} required options={types} {...field(guarantee, "guaranteeType")} />
        {known.today.value && <ReadOnly label={labels.dateOfApplication} value={known.today.value} />}
      </FormSection>
      <FormSection heading={labels.beneficiaryDetails}>
        <BeneficiaryFields
          label={labels.beneficiaryDetails}
          use="GUARANTEE"
          given={application.beneficiary}
          name={field(guarantee, "beneName")}
          address={guarantee.beneAddress}
          bank={application.bank}
        />
      </FormSection>
      <FormSection heading={nls.labels.advisingBankDetails}>
        <BankCode
          network="SWIFT"
          label={nls.labels.swiftCode}
          unknown={errors.instructionDetails.invalidSwiftId}
          clears="refused"
          {...application.bank.code}
          bank={application.bank.bank}
        />
      </FormSection>
    </>
  );
});
