/*
 * Shows the facilities of a company as a tree that can be filtered, with actions for each
 * facility. Opening the screen or choosing a company reads the facilities. The filters don't cause
 * a request: they are applied to the loaded facilities on each rendering. Actions lead to the
 * details, to an application for a change, or to a side panel with the whole main line.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { addDays, getDate, isWithin } from "@/base-models/dates";
import { localCurrency } from "@/base-models/money";
import type { DashboardContext } from "@/framework/dashboard-context";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { toScreen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type Facility, facilityKey, fetchFacilities, flattenFacilities } from "@/records/facilities";
import { fetchTradeCustomers } from "@/records/trade-parties";
import { amending } from "../apply";
import { nls as overview } from "../collateral-overview.texts";
import { CompanyField } from "../company-field";
import { hierarchyOf, treeOf } from "../facilities";
import { nls as application } from "../facility-application.texts";
import { FacilityTree } from "../facility-tree";
import { isBetween, RangeFields } from "../range-fields";
import { nls } from "./texts";

const { actions } = nls;

/**
 * Stands for no restriction by category. That field is required, so it needs a value of its own
 * for this, whereas the other filters use an empty string or null.
 */
const all = "ALL";

/**
 * A function, so that each view model starts with its own fresh object. These initial values let
 * every category, currency and expiry date pass.
 */
const filters = () => ({
  category: all,
  currency: "",
  expiringIn: "" as keyof typeof nls.expiring | "",
  days: null as number | null,
  from: null as number | null,
  to: null as number | null,
});

/**
 * The date must lie between today and the given number of days from now. A facility without an
 * expiry date doesn't count as expiring.
 */
function expiresIn({ expiryDate }: Facility, days: number): boolean {
  return !!expiryDate && isWithin(expiryDate, getDate("ISO_DATE"), addDays(getDate("ISO_DATE"), days));
}

/**
 * Takes the filters first and returns the test that treeOf applies to each facility. All
 * conditions must hold together.
 */
const matches =
  ({ category, currency, expiringIn, days, from, to }: ReturnType<typeof filters>) =>
  (facility: Facility): boolean => {
    /** If no currency is chosen, amounts are compared in the bank's own. */
    const { amount } = currency ? facility.availableAmount : facility.availableAmountInBaseCurr;
    // The keys of nls.expiring, apart from custom and never, have to be numbers of days: "30"
    // becomes 30. With no choice, the result is NaN, and with custom but no days entered, it is
    // null. Both are falsy, so the condition on the expiry date below lets everything pass.
    const within = expiringIn === "custom" ? days : Number(expiringIn || Number.NaN);
    return (
      (category === all || facility.facilityCategory === category) &&
      (!currency || facility.currency === currency) &&
      (expiringIn === "never" ? !facility.expiryDate : !within || expiresIn(facility, within)) &&
      isBetween(amount, from, to)
    );
  };

/**
 * Offers each currency once, including those that occur only in facilities below a main line.
 */
const currencyOptions = (facilities: readonly Facility[]) =>
  [...new Set(flattenFacilities(facilities).map(({ currency }) => currency))].map((code) => ({ value: code, label: code }));

/** Returns the actions for a facility in the overview. */
const actionsOf = (facilities: readonly Facility[], facility: Facility, dashboard: DashboardContext) => {
  const facilityId = facilityKey(facility);
  const apply = () => dashboard.loadComponent("segment-container", amending(facility));
  return [
    {
      label: actions.viewHierarchy,
      // Gets the unfiltered facilities, so the panel also shows the parts of the main line that
      // the filters hide in the table. The facility from which it was opened is marked there.
      onClick: () =>
        dashboard.openRightPanel(
          "facility-hierarchy-panel",
          { facilityData: hierarchyOf(facilities, facilityId) },
          `${facilityId}\u00A0${nls.hierarchy}`,
        ),
    },
    { label: actions.viewDetails, onClick: toScreen(dashboard, "facility-details", { facilityId }) },
    { label: actions.addSubFacility, opens: "choose-sub-facility-option", onClick: apply },
    { label: actions.amendFacility, opens: "choose-facility-option", onClick: apply },
    {
      label: actions.viewCollateralGroups,
      onClick: toScreen(dashboard, "facility-details", { facilityId, compName: "collateral-groups" }),
    },
    {
      label: actions.viewCovenants,
      onClick: toScreen(dashboard, "facility-details", { facilityId, compName: "facility-covenants" }),
    },
  ];
};

/** Shows a company's credit facilities and their utilisation. */
export default screen(
  ({ dashboard }: ComponentParams) =>
    viewModel({
      /** The user's own company, unless another one is chosen. */
      partyId: dashboard.userData.userProfile!.partyId.value,
      customers: reading(fetchTradeCustomers),
      facilities: reading(fetchFacilities),
      filters: observable(filters()),
      // The companies stay the same while the screen is open. Only the facilities are read again
      // after a choice.
      opened() {
        this.customers.readOnce();
        return this.read();
      },
      read() {
        return this.facilities.read(this.partyId);
      },
      // The remaining filters are kept when the company changes, as they don't depend on its
      // facilities.
      choose() {
        this.facilities.clear(); // otherwise, the previous company's facilities would be shown until the bank responds
        this.filters.currency = ""; // this company may have no facility in that currency
        return this.read();
      },
    }),
  (vm, dashboard) => (
    <>
      <FormSection>
        <CompanyField label={nls.partyName} customers={vm.customers} {...field(vm, "partyId", vm.choose)} />
        <SelectField
          label={nls.facilityCategory}
          required
          options={[{ value: all, label: application.all }, ...optionsOf(application.categories)]}
          {...field(vm.filters, "category")}
        />
        <SelectField label={nls.currency} options={optionsFrom(vm.facilities, currencyOptions)} {...field(vm.filters, "currency")} />
        <SelectField label={nls.expiringIn} options={optionsOf(nls.expiring)} {...field(vm.filters, "expiringIn")} />
        {vm.filters.expiringIn === "custom" && <NumberField label={nls.customDays} min={1} {...field(vm.filters, "days")} />}
        <RangeFields
          label={overview.Available_Amount_Range}
          currency={vm.filters.currency || localCurrency()}
          from={field(vm.filters, "from")}
          to={field(vm.filters, "to")}
        />
      </FormSection>
      <Loaded reading={vm.facilities}>
        {(facilities) => {
          // A facility that doesn't match is kept if one below it does, so that a match deep in
          // the tree can still be reached.
          const tree = treeOf(facilities, matches(vm.filters));
          // Covers both a company without facilities and filters that leave none over.
          if (!tree.length) return <p>{overview.structure.noFacilities}</p>;
          return <FacilityTree tree={tree} first="table" actions={({ account }) => actionsOf(facilities, account, dashboard)} />;
        }}
      </Loaded>
    </>
  ),
  { heading: nls.heading },
);
