import { format } from "@/framework/base-models/formatters";
import { mapService } from "@/framework/constants/map-service";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ChecksField } from "@/framework/elements/api/fields/checks-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { MapInput } from "@/framework/elements/api/places/map-input";
import { PlaceSearch } from "@/framework/elements/api/places/place-search";
import { fromAddress, screen } from "@/framework/screen";
import { LocationEntry } from "./location-entry";
import styles from "./locator.module.css";
import { nls } from "./texts";
import { locator } from "./view-model";

const types = [
  { value: "BRANCH", label: nls.branch },
  { value: "ATM", label: nls.atm },
] as const;

/** The bank's branches and ATMs, the nearest first. */
export default fromAddress(
  {},
  screen(locator, (vm) => {
    const { addressDTOs: found, userCurrentLocation: centre } = vm;
    const [kind, many] = vm.searchTypeSelected === "ATM" ? [nls.atm, nls.several.atm] : [nls.branch, nls.several.branch];
    return (
      <>
        <FormSection>
          <RadioField label={nls.findATMBranch} options={types} {...field(vm, "searchTypeSelected", vm.typeChanged)} />
          <TextField label={nls.searchPlaceholder} {...field(vm, "words", vm.wordsChanged)} />
          {vm.servicesOffered.value && (
            <ChecksField
              label={nls.refineSearch}
              options={vm.servicesOffered.value.map(({ id, name }) => ({ value: id, label: name }))}
              {...field(vm, "selectedServiceId", vm.searchLocation)}
            />
          )}
          {!centre && mapService.search && <PlaceSearch onChoose={vm.searchAround} />}
          <CallButton onClick={vm.searchNearestLocation}>{nls.nearestLocation}</CallButton>
        </FormSection>
        <Loaded reading={vm.response}>
          {() => (
            <>
              <p role="status">
                {found.length
                  ? format(nls.count, { nearbycount: found.length, filter: found.length === 1 ? kind : many })
                  : vm.words || vm.selectedServiceId.length
                    ? nls.noATMBranchFound
                    : format(nls.noRecord, { selectedCritera: kind })}
              </p>
              <div className={styles.places}>
                {centre && (
                  <div className={styles.map}>
                    <MapInput
                      centre={field(vm as { userCurrentLocation: typeof centre }, "userCurrentLocation", vm.searchLocation)}
                      radius={field(vm, "radius", vm.searchLocation)}
                      places={found}
                    />
                  </div>
                )}
                <div className={styles.list}>
                  {found.map((location) => (
                    <LocationEntry key={location.id} location={location} mapPage={vm.mapPage} />
                  ))}
                </div>
              </div>
            </>
          )}
        </Loaded>
      </>
    );
  }),
  true,
);
