/*
 * Collects the tax and background details of the customer and the list of countries where the
 * customer is resident for tax. All fields write straight into `fatcaDetails` in the application
 * record. Within a residency the fields depend on each other: a country may occur only once in the
 * list, and the document type decides how the number is checked, through `wrongNumber`.
 */
import { format } from "@/base-models/formatters";
import { tellUser } from "@/base-models/questions";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { isInvestorName } from "../investor-name";
import { nls as shared } from "../orders/order.texts";
import { AnyAmount } from "./any-amount";
import { wrongNumber } from "./document-number";
import { residencyRows } from "./rows";
import { personal, fatca as texts } from "./texts";
import type { OpeningViewModel } from "./view-model";

/**
 * The PEP status is read-only here, since `fillIn` takes it from the bank's data. The spouse's
 * name is a separate value from the one in `personalDetails`, although both sections use the same
 * error text. At least one tax residency is required, so the first row opens by itself while the
 * list is empty.
 */
export function FatcaDetails({ vm }: { vm: OpeningViewModel }) {
  const { fatcaDetails } = vm.openInvestmentAccountData;
  // Kept as the object around the array, not the array itself, because `field` binds the list by
  // its property name and the country check below has to read the current list each time.
  const residency = fatcaDetails.taxResidencyInfoDTO;
  return (
    <>
      <FormSection>
        <SelectField
          placeholder={shared.select}
          label={texts.addressType}
          required
          options={optionsOf(texts.addressTypes)}
          {...field(fatcaDetails, "addressType")}
        />
        <SelectField
          placeholder={shared.select}
          label={texts.nationality}
          required
          options={optionsOf(texts.nationalities)}
          {...field(fatcaDetails, "nationality")}
        />
        <SelectField
          placeholder={shared.select}
          label={texts.countryOfBirth}
          required
          options={vm.countries}
          {...field(fatcaDetails, "countryOfBirth")}
        />
        <TextField label={texts.cityOfBirth} required maxLength={50} {...field(fatcaDetails, "cityOfBirth")} />
        <TextField label={texts.pepStatus} readOnly help={texts.pepFixed} {...field(fatcaDetails, "pepStatus")} />
        <AnyAmount label={texts.income} required min={0} value={fatcaDetails.grossAnnualIncome} />
        <TextField label={texts.occupation} required maxLength={50} {...field(fatcaDetails, "occupation")} />
        <TextField label={texts.source} required maxLength={50} {...field(fatcaDetails, "sourceOfWealth")} />
        <TextField
          label={texts.spouseName}
          required
          maxLength={100}
          rule={(name) => !isInvestorName(name) && personal.spouseNameError}
          {...field(fatcaDetails, "spouseName")}
        />
      </FormSection>
      <PageSection heading={texts.residencies}>
        <RowsField
          label={texts.residencies}
          hideLabel
          min={1}
          openIndex={residency.nonDomesticTaxResidencyInfo.length ? -1 : 0}
          rowHeading={(at) => format(texts.residency, { index: at + 1 })}
          newRow={() => ({ taxResidenceCountry: "", taxIdentifierType: "", taxIdentifier: "" })}
          add={texts.add}
          words={{ remove: texts.remove }}
          hints={{ remove: texts.removeTitle }}
          unique={({ taxResidenceCountry }) => taxResidenceCountry}
          duplicate={texts.exists}
          summary={(one) => <Rows rows={residencyRows(one, vm)} />}
          {...field(residency, "nonDomesticTaxResidencyInfo")}
        >
          {(one, at) => (
            <>
              <SelectField
                placeholder={shared.select}
                label={texts.taxCountry}
                required
                options={vm.countries}
                {...field(one, "taxResidenceCountry", (country) => {
                  // The row's own position is left out, as it holds the chosen country itself and
                  // would count as a duplicate. If row 0 has country A and A is then chosen in row
                  // 1, row 0 matches and the choice is undone. Without a match nothing more
                  // happens.
                  if (!residency.nonDomesticTaxResidencyInfo.some((other, place) => place !== at && other.taxResidenceCountry === country))
                    return;
                  // Emptying the required field forces another choice, so the duplicate can't stay
                  // in the row.
                  one.taxResidenceCountry = "";
                  // Explains why the choice has vanished, with the same text that the list shows
                  // for duplicates.
                  tellUser(texts.residencies, texts.exists);
                })}
              />
              <SelectField
                placeholder={shared.select}
                label={texts.document}
                required
                options={vm.documents}
                {...field(one, "taxIdentifierType", (type, before) => {
                  // On the first choice `before` is empty, so a number that was typed earlier is
                  // kept. Changing from PAN to AADHAAR clears it, while choosing PAN again leaves
                  // it alone.
                  if (before && type !== before) one.taxIdentifier = ""; // the number belonged to the previous document
                })}
              />
              <TextField
                label={texts.number}
                required
                maxLength={30}
                rule={(number) => wrongNumber(one.taxIdentifierType, number)}
                {...field(one, "taxIdentifier")}
              />
            </>
          )}
        </RowsField>
      </PageSection>
    </>
  );
}
