/*
 * Draws the search for branches and ATMs from a view model that holds the criteria, the position
 * and the results. Changes to the type, words, services, centre or radius are passed to the view
 * model, and what it finds feeds the count, the map and the list together. While polesData holds a
 * place, the directions to it take the place of the whole search, until the visitor asks for the
 * results again.
 */
import { Button, Skeleton } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { mapService } from "@/base-models/constants/map-service";
import { format, joinTexts } from "@/base-models/formatters";
import { positionOf } from "@/base-models/positions";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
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
import { type Found, locator } from "./view-model";

/**
 * The values are the ones that searchTypeSelected takes and is compared with below, so they have
 * to stay as they are even if the labels change.
 */
const types = [
  { value: "BRANCH", label: nls.branch },
  { value: "ATM", label: nls.atm },
] as const;

/** The text for the number of places as long as the visitor hasn't searched for a place. */
const everywhere = "{nearbycount} {filter}";

/** The directions to a place, from the centre of the search or the visitor's position. */
const WayToPlace = observer(({ vm, to }: { vm: ReturnType<typeof locator>; to: Found }) => {
  // The map starts from vm.wayFrom. As long as that isn't known, it is centred on the destination,
  // so the place can be seen even without a starting point. The centre's onChange does nothing, so
  // the start can't be moved here.
  const { name, distanceFromUser, postalAddress } = to;
  const { line1, line2, line3, city } = postalAddress;
  return (
    <PageSection heading={name} aside={distanceFromUser} caption={joinTexts([line1, line2, line3, city])}>
      <div className={styles.way}>
        <MapInput
          centre={{ value: vm.wayFrom ?? positionOf(to), onChange: () => {} }}
          radius={field(vm, "radius")}
          places={[to]}
          wayTo={to}
        />
      </div>
      <Button variant="default" mt="md" onClick={vm.showList}>
        {nls.showSearchResult}
      </Button>
    </PageSection>
  );
});

/** The bank's branches and ATMs, the nearest first. */
export default fromAddress(
  {},
  screen(
    locator,
    (vm) => {
      // Without a centre there is no map, and the place search is offered if a map service is set
      // up for it. The centre also decides the wording of the count: with neither a centre nor
      // words, five branches are counted with the shorter text, as nothing has been narrowed to a
      // place.
      const { addressDTOs: found, userCurrentLocation: centre, polesData: wanted } = vm;
      // The list isn't drawn meanwhile, so its entries are removed. Details that were open are
      // closed when the visitor returns, because each entry keeps that in its own state.
      if (wanted) return <WayToPlace vm={vm} to={wanted} />;
      // The first text is for a single place and the second for several, so one result is counted
      // with kind and four with many. If nothing is found without words or services, the message
      // names kind. Any type other than ATM is treated as a branch.
      const [kind, many] = vm.searchTypeSelected === "ATM" ? [nls.atm, nls.several.atm] : [nls.branch, nls.several.branch];
      return (
        <>
          <FormSection>
            <RadioField label={nls.findATMBranch} options={types} {...field(vm, "searchTypeSelected", vm.typeChanged)} />
            <TextField label={nls.searchPlaceholder} {...field(vm, "words", vm.wordsChanged)} />
            {vm.servicesOffered.value && (
              <CheckboxGroup
                label={nls.refineSearch}
                options={vm.servicesOffered.value.map(({ id, name }) => ({ value: id, label: name }))}
                {...field(vm, "selectedServiceId", vm.searchLocation)}
              />
            )}
            {!centre && mapService.search && <PlaceSearch onChoose={vm.searchAround} />}
            <CallButton onClick={vm.searchNearestLocation}>{nls.nearestLocation}</CallButton>
          </FormSection>
          <Loaded reading={vm.response} placeholder={<Skeleton h="1.5rem" />}>
            {() => (
              <p role="status">
                {found.length
                  ? format(centre || vm.words ? nls.count : everywhere, {
                      nearbycount: found.length,
                      filter: found.length === 1 ? kind : many,
                    })
                  : vm.words || vm.selectedServiceId.length
                    ? nls.noATMBranchFound
                    : format(nls.noRecord, { selectedCritera: kind })}
              </p>
            )}
          </Loaded>
          <div className={styles.places}>
            {/* The map stays while its circle is searched, so that the user can continue to resize it. */}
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
                <LocationEntry key={location.id} location={location} mapPage={vm.mapPage} onWay={vm.showWay} />
              ))}
            </div>
          </div>
        </>
      );
    },
    { heading: nls.locator },
  ),
  true,
);
