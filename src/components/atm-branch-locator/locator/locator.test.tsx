/*
 * Uses the locator as a visitor would and checks which places are listed and in what order. The
 * device's position, the map services and the screen size are replaced, while the other calls go
 * on to the test bank. Each test opens the page first and replaces fetch or the position
 * afterwards, so the replacement of fetch can pass on the calls that aren't meant for it.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { mapService } from "@/base-models/constants/map-service";
import { device } from "@/base-models/device";
import { bank } from "@/test/bank";
import { enter, pick, press, tick } from "@/test/open";
import { visit } from "@/test/visit";

/**
 * The names of the places are the headings of level 2, in the order of the page. getAllByRole
 * throws if there are none, so an empty list has to be checked in another way.
 */
const names = () => screen.getAllByRole("heading", { level: 2 }).map(({ textContent }) => textContent);

/** Sets the position that the browser returns for the visitor. */
const standAt = (latitude: number, longitude: number) =>
  vi.stubGlobal("navigator", {
    ...navigator,
    platform: "",
    onLine: true,
    userAgent: navigator.userAgent,
    geolocation: { getCurrentPosition: (found: PositionCallback) => found({ coords: { latitude, longitude } } as GeolocationPosition) },
  });

test("a visitor finds a branch by its city, and the nearest ATMs with the chosen services", async () => {
  await visit("atm-branch-locator", "locator");
  await enter("Search ATM / Branch Locator", "kochi");
  await waitFor(() => expect(names()).toEqual(["Kochi Main Branch"]));
  await press("View Details");
  expect(await screen.findByRole("link", { name: "04840001001" })).toHaveAttribute("href", "tel:04840001001");
  expect(screen.getByText("09:30 - 16:30")).toBeVisible();
  await press("Get Direction");
  expect(await screen.findByRole("region", { name: "Map" })).toBeVisible();
  expect(await screen.findByText(/Unable to fetch the current location/)).toBeVisible(); // the start of the directions isn't known
  expect(screen.queryByRole("button", { name: "View Details" })).toBeNull();
  await press("Show List");
  // Makes the entry offer a link to an outside map instead of the button. The press on “View
  // Details” then renders the entry again, which brings the link onto the page.
  vi.spyOn(device, "small", "get").mockReturnValue(true);
  await press("View Details");
  const way = new URL((await screen.findByRole<HTMLAnchorElement>("link", { name: "Get Direction" })).href);
  // The query holds the coordinates followed by the name and address in brackets, as directionsTo
  // puts them together.
  expect(way.searchParams.get("q")).toMatch(/^[\d.]+,[\d.]+\(Kochi Main Branch,3 Harbour Street,/);

  // Until here the position was unknown. From now on the visitor stands in a fixed place, so the
  // order by distance can be predicted.
  standAt(18.513, 73.879);
  await pick("ATM");
  await press("Show nearest ATM / Branches");
  await waitFor(() => expect(names()).toEqual(["Camp ATM", "Station Road ATM", "Deccan ATM", "Airport Arrivals ATM"]));
  await tick("Change of PIN");
  await tick("Cash Withdrawal");
  await waitFor(() => expect(names()).toEqual(["Station Road ATM", "Airport Arrivals ATM"]));
  // Shows what was sent last: the position, the initial radius of 10 and both services, each as a
  // parameter of its own.
  expect(bank.calls.at(-1)?.address).toBe(
    "GET locator?latitude=18.513&longitude=73.879&radius=10&supportedServices=CASH&supportedServices=PIN&type=ATM",
  );
  await press("Show nearest ATM / Branches");
  // A new search for the nearest places drops the chosen services, so the two ATMs become four
  // again.
  await waitFor(() => expect(names()).toHaveLength(4));
  expect(screen.getByRole("checkbox", { name: "Change of PIN" })).not.toBeChecked();

  // A change of type searches again around the same position.
  await pick("Branch");
  await waitFor(() => expect(names()).toEqual(["Pune Main Branch"]));
  const reach = await screen.findByRole("slider", { name: "Drag to resize the circle!" });
  reach.focus();
  await userEvent.keyboard("{ArrowUp}");
  // One press of the arrow key widens the radius from 10 to 11.
  await waitFor(() => expect(bank.calls.at(-1)?.address).toContain("radius=11"));
  await waitFor(() => expect(names()).toEqual(["Pune Main Branch"]));
  expect(reach).toHaveFocus(); // so that the user can widen the search further
  await enter("Search ATM / Branch Locator", "mumbai");
  // This branch wasn't among the results around the position, so a search by words isn't limited
  // to the circle.
  await waitFor(() => expect(names()).toEqual(["Mumbai Main Branch"]));
  await enter("Search ATM / Branch Locator", "fine"); // a missing address line must not be searched as "undefined"
  // “fine” is part of “undefined”, so it would match a place whose missing address line had been
  // turned into text.
  await waitFor(() => expect(screen.queryByRole("heading", { level: 2 })).toBeNull());
});

test("branches are found around any place that the map service knows", async () => {
  await visit("atm-branch-locator", "locator");
  const fetchBefore = globalThis.fetch;
  // The service gives the longitude before the latitude, the reverse of standAt.
  const features = [{ geometry: { coordinates: [73.89, 18.54] }, properties: { label: "Koregaon Park" } }];
  // Answers calls to the place search and passes on the others. A Request has to be read through
  // its url, since turning it into a string doesn't give the address.
  vi.stubGlobal("fetch", async (...call: Parameters<typeof fetch>) =>
    String(call[0] instanceof Request ? call[0].url : call[0]).startsWith("https://places.")
      ? Response.json({ features })
      : fetchBefore(...call),
  );
  mapService.search = "https://places.example.com/?q={text}";
  // The page was drawn before the service was set up. Changing the type and back draws it again,
  // now with the place search.
  await pick("ATM");
  await pick("Branch");
  await userEvent.type(await screen.findByRole("combobox", { name: "Search for a place" }), "koreg");
  await userEvent.click(await screen.findByRole("option", { name: "Koregaon Park" }));
  await waitFor(() => expect(names()).toEqual(["Pune Main Branch"]));
});

test("places are sorted by road distance if a map service knows it", async () => {
  const fetchBefore = globalThis.fetch;
  let requested = "";
  // Road distances in metres, one for each of the four ATMs in the order in which they are
  // requested.
  let metres: (number | null)[] = [9000, 1200, 3400, 500];
  await visit("atm-branch-locator", "locator");
  const bankAnswers = globalThis.fetch;
  vi.stubGlobal("fetch", async (...call: Parameters<typeof fetch>) => {
    const address = String(call[0] instanceof Request ? call[0].url : call[0]);
    if (!address.startsWith("https://routes.")) return bankAnswers(...call);
    requested = address;
    // The first distance is the one from the start to itself, hence the 0 in front of the places.
    return Response.json({ distances: [[0, ...metres]] });
  });
  mapService.distances = "https://routes.example.com/driving/{places}";
  standAt(18.513, 73.879);
  await pick("ATM");
  await press("Show nearest ATM / Branches");
  // Appears once the road distances have been applied: 500 metres are shown as 0.5 km.
  await screen.findByText("0.5 km");
  const byRoad = names();
  expect(screen.getAllByText(/ km$/).map(({ textContent }) => textContent)).toEqual(["0.5 km", "1.2 km", "3.4 km", "9 km"]);
  // The start comes first, longitude before latitude, followed by the four places.
  expect(requested).toMatch(/driving\/73\.879,18\.513(;[\d.]+,[\d.]+){4}$/);
  metres = [9000, null, 3400, 500]; // one can't be reached by road, so road distances aren't used
  await press("Show nearest ATM / Branches");
  await waitFor(() => expect(names()).toEqual(["Camp ATM", "Station Road ATM", "Deccan ATM", "Airport Arrivals ATM"]));
  // Proves that the two orders differ, so the test can tell sorting by road from sorting without
  // it.
  expect(byRoad).not.toEqual(names());
  // Puts back the fetch from before the page was opened, so the answers of this test don't reach
  // later ones.
  vi.stubGlobal("fetch", fetchBefore);
});

test("if the position can't be determined, the visitor sees a message and still all places", async () => {
  await visit("atm-branch-locator", "locator");
  await waitFor(() => expect(names()).toHaveLength(5));
  // This navigator has no geolocation at all, so locating fails at once, without waiting for the
  // time limit.
  vi.stubGlobal("navigator", { userAgent: "", platform: "", onLine: true });
  await press("Show nearest ATM / Branches");
  expect(await screen.findByText(/Unable to fetch the current location/)).toBeVisible();
  // The failed attempt must not empty or narrow the list that was already there.
  expect(names()).toHaveLength(5);
});
