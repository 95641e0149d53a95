/*
 * Tests the sorting of places by distance, and then the whole map input with a stubbed map
 * service. The second test goes through one session in order: it widens the circle by keyboard,
 * opens a marker and looks up a place, checking the shared `search` record after the changes.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { expect, test, vi } from "vitest";
import { mapService } from "@/base-models/constants/map-service";
import { type ListedPlace, nearest } from "@/base-models/positions";
import { signIn } from "@/test/bank";
import { show } from "@/test/show";
import { field } from "../fields/field";
import { MapInput } from "./map-input";

const place = (name: string, latitude: string, longitude: string, type = "BRANCH"): ListedPlace => ({
  type,
  name,
  geoCoordinate: { latitude, longitude },
  postalAddress: { line1: "12 Station Road", city: "Pune" },
});
const pune = { latitude: 18.5204, longitude: 73.8567 };

// North and Machine lie 0.01 degrees of latitude from the centre, which is about 1.1 km. Both must
// be kept, in the order in which they were given.
test("places are sorted by distance, even if two are equally far away", () => {
  const mumbai = place("Mumbai", "19.0760", "72.8777");
  const places = [
    mumbai,
    place("North", "18.5304", "73.8567"),
    place("Machine", "18.5304", "73.8567", "ATM"),
    place("Here", "18.5204", "73.8567"),
  ];
  const found = nearest(places, pune);
  expect(found.map(({ name, distanceFromUser }) => [name, distanceFromUser])).toEqual([
    ["Here", "0 km"],
    ["North", "1.1 km"],
    ["Machine", "1.1 km"],
    ["Mumbai", "120.2 km"],
  ]);
});

test("on the map, the user can widen the search, move it to another place, and see a result's address", async () => {
  signIn();
  // The first feature has no geometry and so must not be offered. The second gives its longitude
  // first, as the service does.
  const features = [{ properties: { name: "Nowhere" } }, { geometry: { coordinates: [73.8, 18.5] }, properties: { label: "Kothrud" } }];
  const service = vi.fn(async () => Response.json({ features }));
  vi.stubGlobal("fetch", service);
  // The search box is only rendered if this address is set, so it must be there before `show`.
  mapService.search = "https://places.example.com/?q={text}";
  const search = observable({ centre: pune, radius: 2.5 });
  show(<MapInput centre={field(search, "centre")} radius={field(search, "radius")} places={[place("Camp", "18.51", "73.86")]} />);

  // The map is loaded lazily, so the slider has to be waited for.
  const reach = await screen.findByRole("slider", { name: "Drag to resize the circle!" });
  expect(reach).toHaveAttribute("aria-valuetext", "2.50Km");
  reach.focus();
  await userEvent.keyboard("{ArrowUp}");
  // One key press adds a step of 0.25 to 2.5.
  expect(search.radius).toBe(2.75);

  await userEvent.click(screen.getByRole("button", { name: "Camp" }));
  expect(await screen.findByText("12 Station Road,")).toBeVisible();

  await userEvent.type(screen.getByRole("combobox", { name: "Search for a place" }), "koth & rud");
  await userEvent.click(await screen.findByRole("option", { name: "Kothrud" }));
  // The typed spaces and the ampersand must arrive encoded, or the ampersand would begin a new
  // query parameter.
  expect(service).toHaveBeenCalledWith("https://places.example.com/?q=koth%20%26%20rud", expect.anything());
  expect(screen.queryByText("Nowhere")).toBeNull();
  // The pair [73.8, 18.5] has been turned round into latitude 18.5 and longitude 73.8.
  expect(search.centre).toEqual({ latitude: 18.5, longitude: 73.8 });
});
