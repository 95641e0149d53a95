/*
 * Shows one facility in three tabs: its terms, its collateral groups and its covenants. Other
 * screens can pass the facility and the first tab as parameters. Without a facility, the list of
 * facilities is read first and a field for choosing one appears. Either way, read fetches the
 * details by the facility's key, and the component of the current tab receives the result.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { type Facility, fetchFacilities, fetchFacility } from "@/records/facilities";
import { BackTo } from "../back-to";
import { nls as overview } from "../collateral-overview.texts";
import { facilityOptions } from "../facilities";
import { CollateralGroups } from "./collateral-groups";
import { FacilityTerms } from "./details";
import { FacilityCovenants } from "./facility-covenants";
import { nls } from "./texts";

/**
 * The keys serve as the tabs' ids, as the values of compName and as the keys of their labels in
 * nls.tabs. A new tab needs an entry in both places.
 */
const tabs = { details: FacilityTerms, "collateral-groups": CollateralGroups, "facility-covenants": FacilityCovenants };

type Tab = keyof typeof tabs;

interface Params {
  facilityId?: string;
  /** The tab that is shown first. */
  compName?: Tab;
}

/**
 * The tabs appear in the order in which they are declared above.
 */
const options = (Object.keys(tabs) as Tab[]).map((id) => ({ id, label: nls.tabs[id] }));

/** Shows a facility. If the screen is opened without one, the user chooses it here. */
export default screen(
  ({ params: { facilityId = "", compName = "details" } }: ComponentParams<Params>) =>
    viewModel({
      facilityId,
      tab: compName,
      isGiven: !!facilityId,
      facilities: reading(fetchFacilities),
      facility: reading(fetchFacility as (facility: string) => Promise<Facility>),
      // The list of facilities is only needed for the choice, so it isn't requested if a facility
      // is given.
      opened() {
        if (this.facilityId) return this.read();
        return this.facilities.read();
      },
      // Also runs whenever the choice changes. If the choice is emptied, nothing is requested.
      read() {
        this.facility.clear(); // otherwise, the previous facility's details would be shown under the new name
        return this.facilityId ? this.facility.read(this.facilityId) : undefined;
      },
    }),
  (vm) => {
    // Content is keyed by the facility, so another choice mounts it anew and what it has read for
    // the previous one is dropped.
    const Content = tabs[vm.tab];
    return (
      <>
        {!vm.isGiven && (
          <FormSection>
            <SelectField
              label={overview.chooseFacility}
              required
              options={optionsFrom(vm.facilities, facilityOptions)}
              empty={overview.structure.noFacilities}
              {...field(vm, "facilityId", vm.read)}
            />
          </FormSection>
        )}
        {vm.facilityId && (
          <NavBar label={nls.navBarDescription} options={options} {...field(vm, "tab")}>
            <Loaded reading={vm.facility}>{(facility) => <Content key={vm.facilityId} facility={facility} />}</Loaded>
          </NavBar>
        )}
        <BackTo to="facility-overview" />
      </>
    );
  },
  { heading: nls.heading.CreditFacilityDetails },
);
