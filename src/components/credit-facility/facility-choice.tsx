/*
 * Builds a screen for choosing a company and one of its facilities, before a change to that
 * facility is applied for. Opening it reads the companies and the facilities of the user's own
 * company, and choosing another company reads the facilities again. Facilities at all levels are
 * offered in one flat list, by their keys. Proceeding hands the chosen facility to the application
 * in the segment container.
 */
import { readThen } from "@/base-models/calls/read-then";
import { reading } from "@/base-models/calls/reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { facilityKey, fetchFacilities, fetchFacility, flattenFacilities } from "@/records/facilities";
import { fetchTradeCustomers } from "@/records/trade-parties";
import { nls as generic } from "@/resources/nls/generic";
import { amending } from "./apply";
import { nls } from "./collateral-overview.texts";
import { CompanyField } from "./company-field";

/** Creates a screen on which the user chooses a facility, and then applies for a change to it. */
export const facilityChoice = (heading: string) =>
  screen(
    ({ dashboard }: ComponentParams) =>
      viewModel({
        /** The user's own company, unless another one is chosen. */
        partyId: dashboard.userData.userProfile!.partyId.value,
        facilityId: "",
        customers: reading(fetchTradeCustomers),
        facilities: reading(fetchFacilities),
        // The list of companies doesn't depend on the choice, so it is requested here only. The
        // facilities do, and choose reads them again.
        opened() {
          this.customers.readOnce();
          return this.facilities.read(this.partyId);
        },
        // Runs when another company is chosen. The facility is reset first, because its key
        // belongs to the previous company and could otherwise still be submitted.
        choose() {
          this.facilityId = "";
          this.facilities.clear(); // otherwise, the previous company's facilities would be offered until the bank responds
          return this.facilities.read(this.partyId);
        },
        // Fetches the chosen facility by its key and starts the application with the result. If
        // none is returned, the user stays on this screen.
        proceed() {
          return readThen(
            () => fetchFacility(this.facilityId),
            (facility) => facility && dashboard.loadComponent("segment-container", amending(facility)),
          );
        },
      }),
    (vm) => (
      <FormPage losesNothing submit={generic.common.proceed} onSubmit={vm.proceed}>
        <FormSection heading={nls.facilityRequirements}>
          <CompanyField label={nls.customerId} customers={vm.customers} {...field(vm, "partyId", vm.choose)} />
          <SelectField
            label={nls.chooseFacility}
            required
            options={optionsFrom(vm.facilities, (all) =>
              flattenFacilities(all)
                .map(facilityKey)
                .map((id) => ({ value: id, label: id })),
            )}
            empty={nls.structure.noFacilities}
            {...field(vm, "facilityId")}
          />
        </FormSection>
      </FormPage>
    ),
    { heading },
  );
