import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { restoreEmpty } from "@/base-models/left-out";
import { localCurrency } from "@/base-models/money";
import type { EnteredAmount } from "@/base-models/values";
import { AnyAmount } from "@/components/mutual-funds/open-investment-account-train/any-amount";
import { optionsFrom } from "@/framework/elements/api/display/options";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { Rows } from "@/framework/elements/api/display/rows";
import { isAmount, valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import type { FieldProps } from "@/framework/elements/api/fields/field-state";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { tenureEnd, tenureText } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { FacilityRequest } from "@/records/credit-applications";
import type { FacilityType } from "@/records/facilities";
import { typeOptions, typeWords } from "./facilities";
import { nls } from "./facility-application.texts";

/** Returns an entered amount as it is shown. False if it's incomplete. */
export const entered = (amount: EnteredAmount) => amount.amount != null && isAmount(amount) && { ...amount, amount: amount.amount };

type Types = Reading<readonly FacilityType[]>;

const create = (currency = localCurrency()): FacilityRequest => ({
  facilityType: "",
  facilityAmount: { amount: null, currency },
  tenure: { years: null, months: null },
  purpose: "",
  instructions: "",
  facilityDetailsList: [],
});

/** Restores the empty values that the bank has omitted from stored requests. */
export function completeRequests(requests: readonly FacilityRequest[]): void {
  for (const request of requests) completeRequests(restoreEmpty(request, create()).facilityDetailsList);
}

const rowsOf = ({ facilityType, facilityAmount, tenure, purpose, instructions }: FacilityRequest, types: Types) => [
  { label: nls.facilityType, value: facilityType, options: typeWords(types) },
  { label: nls.facilityAmount, value: entered(facilityAmount) },
  { label: nls.tenure, value: tenureText(tenure) },
  { label: nls.purposeOfFund, value: purpose },
  { label: nls.instructions, value: instructions },
];

/** Returns rows for the facilities that are applied for, each followed by those below it. */
export const requestRows = (requests: readonly FacilityRequest[] = [], types: Types, above = ""): SectionedRows =>
  requests.flatMap((request) => {
    const heading = `${above}${valueAsText(request.facilityType, { options: typeWords(types) })}`;
    return [{ heading }, ...rowsOf(request, types), ...requestRows(request.facilityDetailsList, types, `${heading} › `)];
  });

/** True if an amount is larger than the one above it. Amounts in different currencies are left to the bank. */
export const isLarger = (one: EnteredAmount, above: EnteredAmount) =>
  one.currency === above.currency && above.amount != null && one.amount! > above.amount;

/** Returns a rule for the facilities below another one: none may be larger or run longer than that. */
export const within = (above: EnteredAmount, until: number) => (below: readonly FacilityRequest[]) =>
  below.some(({ facilityAmount, tenure }) => isLarger(facilityAmount, above) || tenureEnd(tenure) > until) && nls.belowWarningMessage;

/** Refuses texts with the maximum number of characters. The field doesn't accept more than these. */
const below = (most: number, message: string) => (text: string) => text.length >= most && message;

/** Fields for the purpose of a facility, and for the company's instructions. */
export const OwnWords = observer(
  ({ request, required }: { request: Pick<FacilityRequest, "purpose" | "instructions">; required: boolean }) => (
    <>
      <TextField
        label={nls.purposeOfFund}
        required={required}
        placeholder={nls.purposePlaceholder}
        maxLength={80}
        rule={below(80, nls.invalidDescription)}
        {...field(request, "purpose")}
      />
      <TextArea
        label={nls.instructions}
        placeholder={nls.instructionsPlaceholder}
        maxLength={400}
        rule={below(400, nls.invalidInstructions)}
        {...field(request, "instructions")}
      />
    </>
  ),
);

interface Props extends Omit<FieldProps<FacilityRequest[]>, "label"> {
  types: Types;
  /** The currency of the facility above. Undefined for facilities at the top. */
  below?: string;
}

/** Edits the facilities that a company applies for. Each can have others below it. */
export const FacilityRequests = observer(({ types, below, ...props }: Props) => (
  <RowsField<FacilityRequest>
    {...props}
    label={below ? nls.addSubFacility : nls.addFacilityDescription}
    hideLabel={!!below}
    add={below ? nls.addSubFacility : nls.addFacility}
    words={{ edit: nls.editFacility, remove: nls.removeFacility, added: nls.add, changed: nls.update }}
    newRow={() => create(below)}
    unique={({ facilityType }) => facilityType}
    summary={(request) => (
      <>
        <Rows rows={rowsOf(request, types)} />
        {request.facilityDetailsList?.map((one) => (
          <Rows key={one.facilityType} rows={rowsOf(one, types).slice(0, 3)} />
        ))}
      </>
    )}
  >
    {(request) => (
      <>
        <ApplyNewFacilityPanel request={request} types={types} />
        {!below && (
          <FacilityRequests
            below={request.facilityAmount.currency}
            types={types}
            rule={within(request.facilityAmount, tenureEnd(request.tenure))}
            {...field(request, "facilityDetailsList")}
          />
        )}
      </>
    )}
  </RowsField>
));

/** Fields for a facility that is applied for. */
const ApplyNewFacilityPanel = observer(({ request, types }: { request: FacilityRequest; types: Props["types"] }) => (
  <FormSection>
    <SelectField label={nls.fundsRequiredLabel} required options={optionsFrom(types, typeOptions)} {...field(request, "facilityType")} />
    <AnyAmount label={nls.amendFacilityAmount} required value={request.facilityAmount} />
    <TenureField label={nls.facilityDurationLabel} required parts={["years", "months"]} {...field(request, "tenure")} />
    <OwnWords request={request} required />
  </FormSection>
));
