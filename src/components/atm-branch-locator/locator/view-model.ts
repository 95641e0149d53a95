import { runInAction } from "mobx";
import { bankProperty } from "@/base-models/bank-property";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { isSafeUrl } from "@/base-models/is-safe-url";
import { mentioning, nearest, type Position } from "@/base-models/positions";
import { withRoads } from "@/framework/elements/api/places/driving";
import { viewModel } from "@/framework/screen";
import { type FoundLocation, fetchLocationServices, fetchLocations, type LocationKind, type LocationSearch } from "@/records/locations";
import { locateDevice } from "./locate";

export type Found = FoundLocation & { byRoad?: number; distanceFromUser?: string };

export const locator = () =>
  viewModel({
    searchTypeSelected: "BRANCH" as LocationKind,
    /** The centre of the search. If it's null, all places are listed. */
    userCurrentLocation: null as Position | null,
    /** The radius of the search, in km. */
    radius: 10,
    selectedServiceId: [] as string[],
    /** The words that a place must contain to be listed. */
    words: "",
    servicesOffered: reading(fetchLocationServices),
    response: reading(async (search: LocationSearch): Promise<readonly Found[]> => {
      const found = await fetchLocations(search);
      const { centre } = search;
      return centre ? unlessFailed(() => withRoads(found, centre), found) : found;
    }),
    /** The address of the external page for directions. Empty if there is none. */
    mapPage: "",
    /** The place to which the map shows directions. The list is hidden then. */
    polesData: null as Found | null,
    /** The start of the directions, once it is known. */
    wayFrom: null as Position | null,

    opened() {
      if (!this.response.value) this.typeChanged();
      if (!this.mapPage) this.findMapPage();
    },
    async findMapPage() {
      // Places are shown without it, too.
      const address = await unlessFailed(() => bankProperty("dayoneconfig", "MAP_PAGE_URL", { showMessage: false }));
      if (address && isSafeUrl(address)) this.mapPage = address;
    },
    typeChanged() {
      this.selectedServiceId = [];
      this.servicesOffered.clear();
      this.servicesOffered.read(this.searchTypeSelected);
      this.response.clear();
      this.searchLocation();
    },
    async showWay(place: Found) {
      this.polesData = place;
      this.wayFrom = this.userCurrentLocation;
      if (this.wayFrom) return;
      const position = await locateDevice();
      if (position) runInAction(() => (this.wayFrom = position));
    },
    showList() {
      this.polesData = null;
    },
    async searchLocation() {
      const { searchTypeSelected: type, userCurrentLocation: centre, radius, selectedServiceId: ticked } = this;
      const services = (this.servicesOffered.value ?? []).map(({ id }) => id).filter((id) => ticked.includes(id));
      await this.response.read({ type, centre, radius, services });
      this.radius = this.response.value?.[0]?.radius ?? this.radius;
    },
    /** Searches around the device's position, unless the visitor has changed the search before the position is known. */
    searchNearestLocation() {
      return readForEntry(
        () => [this.searchTypeSelected, this.words],
        () => locateDevice(),
        (position) => {
          if (!position) return;
          this.selectedServiceId = []; // shows the nearest places, whatever services they offer
          return this.searchAround(position);
        },
      );
    },
    async searchAround(position: Position) {
      this.userCurrentLocation = position;
      this.words = "";
      await this.searchLocation();
    },
    /** If nothing is found around the visitor, searches everywhere. */
    async wordsChanged() {
      if (!this.userCurrentLocation || !this.response.value || this.addressDTOs.length) return;
      this.userCurrentLocation = null;
      await this.searchLocation();
    },
    /** The places that contain every typed word. If the search has a centre, the nearest come first. */
    get addressDTOs(): Found[] {
      const { userCurrentLocation: centre, response } = this;
      const matching = mentioning(this.words, response.value ?? []);
      return centre ? nearest(matching, centre) : matching;
    },
  });
