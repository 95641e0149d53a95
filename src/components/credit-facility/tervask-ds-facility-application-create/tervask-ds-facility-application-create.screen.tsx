/*
 * Edits an application for new facilities: a description and a list of requests, each of which can
 * have others below it. The view model completes the stored details first, as the form and the
 * rows both expect full objects and lists. Editing is left to `FacilityRequests` and the read-only
 * rows to `requestRows`, which share the reading of the facility types.
 */
import { reading } from "@/base-models/calls/reading";
import { restoreEmpty } from "@/base-models/left-out";
import type { Rule } from "@/base-models/validations";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Application, segment } from "@/framework/elements/api/forms/segment";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { FacilityApplication } from "@/records/credit-applications";
import { fetchFacilityTypes } from "@/records/facilities";
import { nls } from "../facility-application.texts";
import { completeRequests, FacilityRequests, requestRows } from "../request-fields";

/** The description can't contain `~`, as lists of applications contain description and last day in one text, `description~day`. */
const withoutTilde: Rule[] = [{ type: "regExp", options: { pattern: "[^~]*" } }];

/** Edits the facilities that a company applies for. */
export default segment(
  ({ rootModel }: ComponentParams<object, Application<FacilityApplication>>) => {
    const { payload } = rootModel.productData;
    payload.facilityDetailsModel = restoreEmpty(payload.facilityDetailsModel, { facilityDescription: "", facilityDetailsList: [] });
    // Needs the list that the line before ensures. It also completes the requests nested below
    // each one.
    completeRequests(payload.facilityDetailsModel.facilityDetailsList);
    // Takes the details from the payload again, so that the fields edit the very object that the
    // application holds.
    return viewModel({
      details: payload.facilityDetailsModel,
      types: reading(fetchFacilityTypes),
    });
  },
  {
    reads: "types",
    // `below` is left out, which marks these facilities as the top level: new ones start in the
    // local currency, and each offers a list of facilities below it.
    fields: ({ details, types }) => (
      <FormSection help={nls.facilityDescription}>
        <TextField
          label={nls.facilityRequirementDetails}
          required
          maxLength={80}
          validator={withoutTilde}
          {...field(details, "facilityDescription")}
        />
        <FacilityRequests types={types} required={nls.createWarningMessage} {...field(details, "facilityDetailsList")} />
      </FormSection>
    ),
    // A facility A with a facility B below it gives 13 rows: the description, then a heading and
    // five rows for each, with the headings "A" and "A › B".
    rows: ({ details, types }) => [
      { label: nls.facilityRequirementDetails, value: details.facilityDescription },
      ...requestRows(details.facilityDetailsList, types),
    ],
  },
);
