/*
 * Asks for the incoterm, the days for presenting documents and the documents themselves, with the
 * fields bound directly to the letter that the parent application holds. The documents on offer
 * come from the chosen product, so a hint stands in their place until the letter has a product id.
 * The documents field is keyed by the product's id, so another product gets a fresh field instead
 * of one with leftover state.
 */
import { addDays, dayOf, getDate } from "@/base-models/dates";
import { bidi } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { childScreen } from "@/framework/screen";
import { nls } from "@/resources/nls/document-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { DocumentsField } from "../../trade-finance/documents-field";
import type { LetterApplication } from "../application";
import { nls as letter } from "../initiate-lc.texts";

const { labels } = nls;

/**
 * Limits both the number field and the date calculation in isTooLate, so the two stay in step.
 */
const mostDays = 999;

/** The documents that the beneficiary has to present, and the time for this. */
export default childScreen<LetterApplication>(({ lc, known: { today }, product, incoterms }) => {
  // Returns the error text if the presentation period would end after the letter expires,
  // otherwise false. Without an expiry date there is nothing to compare, so any number of days
  // passes.
  const isTooLate = (days: number | null) => {
    // Counts from the latest shipment date, or from today while that is empty. No entry counts as
    // 0 days, and an entry of 5000 is calculated as 999.
    const last = addDays(lc.shipmentDetails.latestShipmentDate || today.value || getDate("ISO_DATE"), Math.min(days ?? 0, mostDays));
    // The last day may fall on the expiry date itself: shipment on 1 March plus 21 days gives 22
    // March, which passes with expiry on 22 March but fails with 21 March.
    return !!lc.expiryDate && last > dayOf(lc.expiryDate) && errors.documentDetails.invalidDescription;
  };
  return (
    <>
      <FormSection>
        <SelectField
          label={labels.incoterm}
          options={optionsFrom(incoterms, (all) =>
            all.map(({ code, description }) => ({ value: code, label: bidi`${code} – ${description}` })),
          )}
          {...field(lc, "incoterm")}
        />
        <NumberField
          label={labels.documentsToBePresented}
          help={labels.daysAfterShipment}
          min={0}
          max={mostDays}
          rule={isTooLate}
          {...field(lc, "presentationDays")}
        />
      </FormSection>
      <PageSection heading={labels.documentsRequired}>
        {lc.productId ? (
          <Loaded reading={product} needed>
            {({ id, documents = [] }) => <DocumentsField key={id} offered={documents} record={lc} />}
          </Loaded>
        ) : (
          <p>{letter.labels.productFirst}</p>
        )}
      </PageSection>
    </>
  );
});
