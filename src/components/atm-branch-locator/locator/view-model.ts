import { showMessages } from "@/framework/base-models/messages";
import { reading } from "@/framework/elements/api/calls/reading";
import { nearest, type Position } from "@/framework/elements/api/places/positions";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchLocations, fetchServices, type Location, type SearchType } from "./model";
import { nls } from "./texts";

/** Where the device is. */
const locate = (): Promise<Position> =>
  new Promise((found, failed) => {
    if (!navigator.geolocation) return failed();
    navigator.geolocation.getCurrentPosition(({ coords: { latitude, longitude } }) => found({ latitude, longitude }), failed, {
      timeout: 10_000,
    });
  });

export type Found = Location & { distanceFromUser?: string };

export const locator = ({ dashboard }: ComponentParams) =>
  viewModel({
    searchTypeSelected: "BRANCH" as SearchType,
    /** The middle of the search; without one, all places are listed. */
    userCurrentLocation: null as Position | null,
    /** In kilometres. */
    radius: 10,
    selectedServiceId: [] as string[],
    /** Narrows the list down. */
    words: "",
    servicesOffered: reading(fetchServices),
    response: reading(fetchLocations),

    opened() {
      dashboard.headerName = nls.locator;
      if (!this.response.value) this.typeChanged();
    },
    typeChanged() {
      this.selectedServiceId = [];
      this.servicesOffered.clear();
      this.servicesOffered.read(this.searchTypeSelected);
      this.response.clear();
      this.searchLocation();
    },
    async searchLocation() {
      const { searchTypeSelected: type, userCurrentLocation: centre, radius, selectedServiceId: services } = this;
      await this.response.read({ type, centre, radius, services });
      this.radius = this.response.value?.[0]?.radius ?? this.radius;
    },
    async searchNearestLocation() {
      try {
        this.userCurrentLocation = await locate();
      } catch {
        return showMessages(null, [nls.locationNotFound]);
      }
      this.words = "";
      await this.searchLocation();
    },
    /** The nearest first, as far as they hold every word that was typed. */
    get addressDTOs(): Found[] {
      const { userCurrentLocation: centre, response } = this;
      const words = this.words.toLowerCase().split(/\s+/).filter(Boolean);
      const matching = (response.value ?? []).filter(({ name, postalAddress: { line1, line2, city } }) => {
        const text = `${name} ${line1} ${line2} ${city}`.toLowerCase();
        return words.every((word) => text.includes(word));
      });
      return centre ? nearest(matching, centre) : matching;
    },
  });
