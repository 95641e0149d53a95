/*
 * Edits an amendment to an existing facility: its amount, its tenure and further facilities below
 * it. The first visit builds the application from `data`, later ones continue with the stored
 * details. `opened` reads the facility and then the one above it, whose amount and last day limit
 * the change. The application stores no amount while the facility keeps its own: `shown` holds the
 * number in the field, `enterAmount` turns it into what is stored, and `wanted` turns that back
 * into the resulting amount.
 */
import { observable } from "mobx";
import { type Reading, reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { addMonths, parseDate } from "@/base-models/dates";
import { restoreEmpty } from "@/base-models/left-out";
import type { Amount, Tenure } from "@/base-models/values";
import { products } from "@/components/process-management/segment-container/products";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsOf, yesOrNo } from "@/framework/elements/api/display/options";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { TenureField } from "@/framework/elements/api/fields/tenure-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { type Application, segment } from "@/framework/elements/api/forms/segment";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { FacilityApplication, FacilityDetails } from "@/records/credit-applications";
import {
  type Facility,
  type FacilityType,
  facilityKey,
  fetchFacilities,
  fetchFacility,
  fetchFacilityTypes,
  flattenFacilities,
} from "@/records/facilities";
import { fetchTradeCustomers } from "@/records/trade-parties";
import { typeWords } from "../facilities";
import { nls } from "../facility-application.texts";
import { nls as facilityTexts } from "../facility-details/texts";
import { nls as overview } from "../facility-overview/texts";
import { completeRequests, FacilityRequests, isLarger, OwnWords, requestRows, within } from "../request-fields";

/** The initial values for everything that the user may leave empty. */
const nothingMore = () => ({
  facilityDetailsList: [],
  amendment: { tenure: { years: null, months: null }, purpose: "", instructions: "" },
});

/**
 * Returns the initial values for an amendment. It has no amount at first, so that the facility keeps its own, even if that changes in the
 * meantime.
 */
const begin = (facility: Facility): FacilityDetails => ({
  facilityDescription: facility.lineDescription,
  ...nothingMore(),
  amendment: {
    ...nothingMore().amendment,
    facilityId: facilityKey(facility),
    facilityAmount: { amount: null, currency: facility.effectiveAmount.currency },
  },
});

/**
 * Describes the facility as it is now. The expiry date, for example, doesn't include the extension
 * being entered.
 */
const knownRows = (facility: Facility, types: Reading<readonly FacilityType[]>) => [
  { label: nls.facilityId, value: facilityKey(facility) },
  { label: nls.facilityType, value: facility.facilityType, options: typeWords(types) },
  { label: nls.fundingType, value: facility.fundingType, options: optionsOf(facilityTexts.fundingTypes) },
  { label: nls.revolvingLine, value: yesOrNo(facility.revolvingLine) },
  { label: nls.sanctionedAmount, value: facility.effectiveAmount },
  { label: nls.utilizedAmount, value: facility.utilizedAmount },
  { label: nls.availableAmount, value: facility.availableAmount },
  { label: nls.collateralAmount, value: facility.collateralAmount },
  { label: nls.expiryDate, value: facility.expiryDate },
];

/**
 * Adds the tenure in months: 1 year and 3 months make 12 * 1 + 3 = 15, and missing parts count as
 * 0. Without a tenure, it's the current last day. A facility without an expiry date never ends, so
 * nothing can run longer than it, while it runs longer than one that has a date.
 */
const lastDay = ({ expiryDate }: Pick<Facility, "expiryDate">, { years, months }: Tenure = {}): number =>
  expiryDate ? parseDate(addMonths(expiryDate, 12 * (years ?? 0) + (months ?? 0))).getTime() : Number.POSITIVE_INFINITY;

/** Finds the facility directly above the amended one. Undefined if there is none. */
async function fetchAbove(amended: Facility): Promise<Facility | undefined> {
  // Compares keys, since the amended facility and the list come from different requests and don't
  // share objects.
  const isAmended = (facility: Facility) => facilityKey(facility) === facilityKey(amended);
  // Flattening makes parents at every depth searchable. Only a facility with the amended one among
  // its own `childFacilities` matches, and one at the top is nobody's child, so the result is
  // undefined.
  return flattenFacilities(await fetchFacilities(amended.partyId.value!)).find(({ childFacilities }) => childFacilities?.some(isAmended));
}

/** Fields for changes to a facility, and for others below it. */
export default segment(
  ({ rootModel }: ComponentParams<object, Application<FacilityApplication, Partial<Facility>>>) => {
    const { payload, data } = rootModel.productData;
    // `data` is only relied on as a complete facility in this branch. If details are stored, they
    // are kept, along with what the user has entered.
    if (!payload.facilityDetailsModel) {
      // `begin` returns a plain object. Making it observable lets the form and the rules react to
      // changes in it.
      payload.facilityDetailsModel = observable(begin(data as Facility));
      payload.partyDemographics = { partyId: (data as Facility).partyId.value };
    }
    // Uses `nothingMore` instead of `begin`, as the facility's ID and amount aren't things that
    // may be left empty. They come from `begin` or from the stored details.
    const details = restoreEmpty<FacilityDetails>(payload.facilityDetailsModel, nothingMore());
    completeRequests(details.facilityDetailsList);
    // Has to follow `restoreEmpty`, whose defaults include an amendment.
    const amendment = details.amendment!;
    // The field can't be bound to the amendment's amount, which is null for an unchanged facility
    // and would leave the field empty. This one stays null until the facility has been read.
    const shown = observable({ amount: null as number | null });
    return viewModel({
      details,
      amendment,
      shown,
      types: reading(fetchFacilityTypes),
      companies: reading(fetchTradeCustomers),
      facility: reading(
        () => fetchFacility(amendment.facilityId) as Promise<Facility>,
        ({ effectiveAmount }) => {
          // With a current amount of 50,000, the field starts at 50,000 if nothing is stored, and
          // at 60,000 if that was entered before.
          shown.amount = amendment.facilityAmount.amount ?? effectiveAmount.amount;
        },
      ),
      above: reading((facility: Facility) => unlessFailed(() => fetchAbove(facility))),
      // The types and companies are read without being waited for. The facility above can only be
      // looked up once the facility itself is known, so these two run in sequence, and the
      // returned promise covers both. Without a facility, the second read is skipped.
      opened() {
        this.types.read();
        this.companies.read();
        return this.facility.read().then(() => this.facility.value && this.above.read(this.facility.value));
      },
      /** Returns the amount after the change. */
      wanted: ({ effectiveAmount: { amount, currency } }: Facility): Amount => ({
        amount: amendment.facilityAmount.amount ?? amount,
        currency,
      }),
      // Must not run before the facility has been read. With a current amount of 50,000, entering
      // 60,000 stores 60,000, and going back to 50,000 stores null again, so that the facility
      // counts as unchanged. An emptied field also stores null, and `wanted` then returns the
      // current amount.
      enterAmount(amount: number | null) {
        const { effectiveAmount } = this.facility.value!;
        amendment.facilityAmount.amount = amount === effectiveAmount.amount ? null : amount;
      },
      /** Returns the last day after the change, as a timestamp. */
      ends: (facility: Facility) => lastDay(facility, details.amendment!.tenure),
      // Decides what the form requires: a purpose if the amount or tenure changes, otherwise at
      // least a facility below. Purpose, instructions and added facilities don't count as changes
      // to the facility itself.
      isAmended(facility: Facility) {
        return this.wanted(facility).amount !== facility.effectiveAmount.amount || !!tenureText(amendment.tenure);
      },
    });
  },
  {
    // The form waits for the facility, which `enterAmount` depends on. The limits from above apply
    // only once that facility is known. Those for facilities below use the values after the
    // change: raising 50,000 to 80,000 makes room for one of 70,000 in the same currency. A
    // utilized amount of 0 sets no minimum.
    fields: (vm) => (
      <Loaded needed reading={vm.facility}>
        {(facility) => (
          <>
            <PendingApproval endpoint={[{ ...products.facilityAmend.review, query: { facilityId: vm.amendment.facilityId } }]} />
            <RowSections rows={knownRows(facility, vm.types)} />
            <FormSection heading={nls.amendedDetails}>
              <AmountInput
                label={nls.amendFacilityAmount}
                required
                currency={facility.effectiveAmount.currency}
                min={facility.utilizedAmount.amount || null}
                rule={() => !!vm.above.value && isLarger(vm.wanted(facility), vm.above.value.effectiveAmount) && nls.belowWarningMessage}
                {...field(vm.shown, "amount", vm.enterAmount)}
              />
              <TenureField
                label={nls.extensionLabel}
                parts={["years", "months"]}
                rule={() => !!vm.above.value && vm.ends(facility) > lastDay(vm.above.value) && nls.belowWarningMessage}
                {...field(vm.amendment, "tenure")}
              />
              <OwnWords request={vm.amendment} required={vm.isAmended(facility)} />
              <FacilityRequests
                below={facility.effectiveAmount.currency}
                types={vm.types}
                rule={within(vm.wanted(facility), vm.ends(facility))}
                required={!vm.isAmended(facility) && nls.amendWarningMessage}
                {...field(vm.details, "facilityDetailsList")}
              />
            </FormSection>
          </>
        )}
      </Loaded>
    ),
    // Works before all readings have arrived: the party's ID stands in for a name that isn't
    // found, and the amount is missing until the facility is there. The former amount is only
    // added if it differs. `wanted` is taken out of the view model and called on its own, which
    // works because it's an arrow function that doesn't use `this`.
    rows: ({ amendment, details, facility, types, companies, wanted }) => [
      {
        label: overview.partyName,
        value: companies.value?.find(({ value }) => value === facility.value?.partyId.value)?.name ?? facility.value?.partyId,
      },
      { label: nls.facilityId, value: amendment.facilityId },
      {
        label: nls.facilityAmount,
        value: facility.value && wanted(facility.value),
        before:
          facility.value && facility.value.effectiveAmount.amount !== wanted(facility.value).amount
            ? { value: facility.value.effectiveAmount }
            : undefined,
      },
      { label: nls.expiryDate, value: facility.value?.expiryDate },
      { label: nls.extensionLabel, value: tenureText(amendment.tenure) },
      { label: nls.purposeOfFund, value: amendment.purpose },
      { label: nls.instructions, value: amendment.instructions },
      ...requestRows(details.facilityDetailsList, types),
    ],
  },
);
