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

/** An amount that was entered, as it is shown. */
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

/** Gives requests that the bank has kept the fields back that were left empty. */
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

/** Facilities that are asked for, each followed by those below it, for those who read the application. */
export const requestRows = (requests: readonly FacilityRequest[] = [], types: Types, above = ""): SectionedRows =>
  requests.flatMap((request) => {
    const heading = `${above}${valueAsText(request.facilityType, { options: typeWords(types) })}`;
    return [{ heading }, ...rowsOf(request, types), ...requestRows(request.facilityDetailsList, types, `${heading} › `)];
  });

/** Amounts in several currencies are compared by the bank. */
export const isLarger = (one: EnteredAmount, above: EnteredAmount) =>
  one.currency === above.currency && above.amount != null && one.amount! > above.amount;

/** What stands below a facility is part of it. */
export const within = (above: EnteredAmount, until: number) => (below: readonly FacilityRequest[]) =>
  below.some(({ facilityAmount, tenure }) => isLarger(facilityAmount, above) || tenureEnd(tenure) > until) && nls.belowWarningMessage;

/** More can't be typed than is refused. */
const below = (most: number, message: string) => (text: string) => text.length >= most && message;

/** What a company says in its own words of a facility. */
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
  /** The currency of the facility below which they are to stand. */
  below?: string;
}

/** Facilities that a company asks for. Each of them may have others below it. */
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

/** What the bank must know of a facility that is asked for. */
const ApplyNewFacilityPanel = observer(({ request, types }: { request: FacilityRequest; types: Props["types"] }) => (
  <FormSection>
    <SelectField label={nls.fundsRequiredLabel} required options={optionsFrom(types, typeOptions)} {...field(request, "facilityType")} />
    <AnyAmount label={nls.amendFacilityAmount} required value={request.facilityAmount} />
    <TenureField label={nls.facilityDurationLabel} required parts={["years", "months"]} {...field(request, "tenure")} />
    <OwnWords request={request} required />
  </FormSection>
));
