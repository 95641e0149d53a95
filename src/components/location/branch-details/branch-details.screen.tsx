/*
 * Keeps a search form and its result in one view model. Submitting runs `search`, which reads
 * `found`; that callback takes type, words and centre from the model, fetches the locations and
 * narrows them down. If `centre` is set, the places are chosen by position, otherwise by the
 * words, so code that changes one of the two has to keep the other in step. Choosing another type
 * clears the result until the next search.
 */
import { Anchor } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { mentioning, nearest, type Position } from "@/base-models/positions";
import { locateDevice } from "@/components/atm-branch-locator/locator/locate";
import type { Found } from "@/components/atm-branch-locator/locator/view-model";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Results } from "@/framework/elements/api/calls/results";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import { fetchLocations, type LocationKind } from "@/records/locations";
import { Branch } from "./branch";
import { nls } from "./texts";

const { locator: labels } = nls;

/** How many branches or ATMs are shown at first. */
const few = 3;

const branchDetails = () => {
  // The callback of `found` can refer to `vm` because it runs on a read, when `vm` has been
  // assigned.
  const vm = viewModel({
    type: "BRANCH" as LocationKind,
    words: "",
    centre: null as Position | null,
    found: reading(async (): Promise<Found[]> => {
      // Taken before the request, so that edits made while it runs don't mix new words with places
      // fetched for the old search.
      const { type, words, centre } = vm;
      const places = await fetchLocations({ type, centre, radius: 50, services: [] });
      return centre ? nearest(places, centre) : mentioning(words, places);
    }),
    all: false,
    search() {
      // A new search starts with the short list again. Of five places, three are shown with a link
      // to the rest; with exactly three there is no link, as 3 > 3 is false.
      this.all = false;
      return this.found.read();
    },
    // Without a position, the words and the list stay as they are. Otherwise `centre` must be set
    // before the search, as `found` reads it from the model.
    async useCurrentLocation() {
      const position = await locateDevice();
      if (!position) return;
      this.centre = position;
      this.words = labels.currentLocation;
      await this.search();
    },
    // Typing drops the position. Otherwise the next search would still go by distance, although
    // the field names a place.
    wordsChanged() {
      this.centre = null;
    },
    showAll() {
      this.all = true;
    },
  });
  return vm;
};

/** Finds branches or ATMs by the name of a place, or near the visitor. Nothing is loaded before the first search. */
export default screen(branchDetails, (vm) => (
  <PageSection heading={labels.title} caption={labels.findBranch}>
    <FormPage
      losesNothing
      submit={labels.findBranch}
      onSubmit={vm.search}
      onCancel={null}
      more={
        <CallButton size="md" variant="default" onClick={vm.useCurrentLocation}>
          {labels.useCurrentLocation}
        </CallButton>
      }
    >
      <FormSection>
        <TextField label={labels.searchByLocation} {...field(vm, "words", vm.wordsChanged)} />
        <RadioField label={labels.searchFor} options={optionsOf(labels.types)} {...field(vm, "type", vm.found.clear)} />
      </FormSection>
    </FormPage>
    <Results reading={vm.found}>
      <Loaded reading={vm.found}>
        {(found) =>
          found.length ? (
            <>
              {(vm.all ? found : found.slice(0, few)).map((location) => (
                <Branch key={location.id} location={location} />
              ))}
              {!vm.all && found.length > few && (
                <Anchor component="button" type="button" mt="md" onClick={vm.showAll}>
                  {labels.showAll}
                </Anchor>
              )}
            </>
          ) : (
            <p role="status">{labels.noBranchFound}</p>
          )
        }
      </Loaded>
    </Results>
  </PageSection>
));
