/*
 * Checks the credit facility screens on two levels. Hierarchies, percentages and searches are
 * tested as plain functions on small records built here; whole screens are opened by name and used
 * through their roles and texts. The screens show sample data that isn't built here, so numbers
 * such as `POOL01` must exist in it. Steps within a test build on each other, as a filter stays
 * until it's changed or reset.
 */
import { inr } from "@sandbox/data/amounts";
import { act, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { device } from "@/base-models/device";
import { type Facility, facilityKey, flattenFacilities } from "@/records/facilities";
import { back, choose, enter, menu, open, openTab, press, rowOf } from "@/test/open";
import { blank, isFound, type Row } from "./collateral-overview/search";
import { hierarchyOf, percentOf } from "./facilities";

/**
 * Each line has the serial number 3, so the key of `TL` is `TL_3`. Only the members needed here
 * are set, hence the cast.
 */
const facility = (lineCode: string, ...childFacilities: Facility[]) => ({ lineCode, lineSerialNumber: "3", childFacilities }) as Facility;

test("the hierarchy of a facility contains its whole main line, with only this facility marked", () => {
  const lines = [facility("OD"), facility("TL", facility("TL01", facility("TL011")), facility("TL02"))];
  // Each line comes before its children, and `TL011` before `TL02`, the sibling of its parent.
  expect(flattenFacilities(lines).map(facilityKey)).toEqual(["OD_3", "TL_3", "TL01_3", "TL011_3", "TL02_3"]);
  // The result isn't needed. If this call left a mark in `lines`, `TL02` would show up as selected
  // in the expectation below.
  hierarchyOf(lines, "TL02_3");
  const main = hierarchyOf(lines, "TL011_3")!;
  const nodes = [main, ...main.children, ...main.children[0]!.children];
  expect(nodes.map(({ account }) => [account.lineCode, account.selected])).toEqual([
    ["TL", false],
    ["TL01", false],
    ["TL02", false],
    ["TL011", true],
  ]);
  // 40 of 150 is 26.666…, which two decimals round to 26.67. Without decimals, 1 of 3 gives 33. A
  // total of 0 gives 0 instead of dividing by it.
  expect([percentOf(40, 150, 2), percentOf(1, 3), percentOf(5, 0)]).toEqual([26.67, 33, 0]);
});

test("the overview can be filtered, and opens a facility's hierarchy, collateral groups and covenants", async () => {
  const dashboard = await open("facility-overview", { as: "maker" });
  expect(await rowOf(/PACKFX_1.*\$ ?5,000.00.*20%/)).toBeVisible();
  await enter("Available Amount Range: Minimum", "100000"); // $ 4,000 are more than that in rupees
  expect(await rowOf(/PACKFX_1/)).toBeVisible();
  await choose("Facility Category", "GUARANTEE");
  expect(await rowOf(/GUARANTEE_1.*93%/)).toBeVisible();
  // The heading counts as a row, so one facility is left.
  expect(screen.getAllByRole("row")).toHaveLength(2);
  await choose("Facility Category", "WORKING CAPITAL");
  await choose("Expiring in", "60 days");
  expect(screen.queryByRole("row", { name: /BILLS_1/ })).toBeNull();

  await menu(/^Actions for PACKFX_1/, "View Hierarchy");
  // Although opened from `PACKFX_1`, the hierarchy starts at its main line, `WCAP`.
  expect(dashboard.panel).toMatchObject({
    heading: "PACKFX_1\u00A0Hierarchy",
    record: { facilityData: { account: { lineCode: "WCAP" } } },
  });
  act(() => dashboard.closePanel());

  await menu(/^Actions for WCAP_1/, "View Collateral Groups");
  expect(await rowOf(/POOL01.*66.67% Utilized/)).toBeVisible();
  await openTab("Covenants");
  expect(await rowOf(/COV002 Current ratio/)).toBeVisible();
});

test("a search finds collaterals by their own values, and groups by those of their collaterals", async () => {
  // Unless given, the available amount equals the value.
  const collateral = (collateralCode: string, value: number, available = value) =>
    ({ collateralCode, collateralValue: inr(value), availableAmount: inr(available) }) as NonNullable<Row["collateral"]>;
  // `Z9` has no row of its own below, so it can be found only through its group.
  const sharedCollateral = [collateral("XAB12", 50), collateral("Z9", 300)].map((collateralDetails) => ({ collateralDetails }));
  const group = { poolId: "P1", groupAmount: inr(350), sharedCollateral } as Row["group"];
  const rows = [
    { id: "ab1", value: inr(100.5), collateral: collateral("ab1", 100.5, 20) },
    { id: "XAB12", value: inr(50), collateral: collateral("XAB12", 50), group },
    { id: "P1", value: inr(350), group },
  ] as Row[];
  const found = (criteria: Partial<ReturnType<typeof blank>>) =>
    rows.filter((row) => isFound(row, { ...blank(), ...criteria })).map(({ id }) => id);
  expect(found({})).toEqual(["ab1", "XAB12", "P1"]);
  // Case doesn't matter, and the text may be inside the number. `P1` is found through its member
  // `XAB12`.
  expect(found({ searchType: "ByCollateral", collateralID: "AB" })).toEqual(["ab1", "XAB12", "P1"]);
  // The bound is cut to 100, so 100.5 passes. 50 is too low, and the group counts with its own
  // 350.
  expect(found({ searchType: "ByCollateral", from: 100.9 })).toEqual(["ab1", "P1"]);
  // Both bounds are inclusive. `ab1` matches by its available 20, not by its value of 100.5.
  expect(found({ searchType: "ByCollateral", availableFrom: 20, availableTo: 20 })).toEqual(["ab1"]);
  // One member is enough: `Z9` has 300, though `XAB12` has only 50.
  expect(found({ searchType: "ByCollateralGroup", availableFrom: 200 })).toEqual(["P1"]);
  expect(found({ searchType: "ByNonCollateralGroup" })).toEqual(["ab1"]);
});

test("the list shows collaterals before their groups, can be filtered, and opens all details of a collateral", async () => {
  await open("collateral-overview", { as: "maker" });
  await rowOf(/Mill and machinery/);
  const [, ...rows] = screen.getAllByRole("row");
  // Takes the first number in each row, which is its own; the number of a linked group comes later
  // in the text.
  expect(rows.map((row) => row.textContent?.match(/COL\w{3}\d{4}|POOL\d\d/)?.[0])).toEqual([
    "COLVEH0007",
    "COLSEC0011",
    "COLPRO0002",
    "COLPLM0004",
    "POOL01",
  ]);
  await press("Apply Filter");
  await choose("Search", "By Non Collateral Group");
  await enter("Collateral ID", "veh");
  await press("Apply");
  // The heading and `COLVEH0007`, the only number that contains `veh`.
  await waitFor(() => expect(screen.getAllByRole("row")).toHaveLength(2));
  expect(screen.getByText("The download includes the full list, not just the results.")).toBeVisible();
  await press("Apply Filter");
  await press("Reset");
  expect(screen.queryByText(/^The download includes/)).toBeNull();
  await userEvent.click(within(await rowOf(/Mill and machinery/)).getByRole("button", { name: /POOL01/ }));
  // 9,000,000 and 3,000,000 of 12,000,000.
  expect(await rowOf(/COLPRO0002.*75%/)).toBeVisible();
  expect(await rowOf(/COLPLM0004.*25%/)).toBeVisible();

  const dashboard = await open("collateral-details", { as: "maker", params: { collateralId: "COLVEH0007" } });
  expect(await screen.findByText("TN37AB1234")).toBeVisible();
  expect(screen.getByText("Registration Number")).toBeVisible();
  expect(await screen.findByText("Vehicle")).toBeVisible(); // not the code
  // The name `auditSequence` would be split into words with capitals, hence the search regardless
  // of case.
  expect(screen.queryByText(/audit sequence/i)).toBeNull();
  // The back button below the details leads to the list, wherever the user came from.
  await back();
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name: "collateral-overview" }));
});

test("on a small screen, the filter opens in a window of its own, so that its buttons can be reached", async () => {
  vi.spyOn(device, "small", "get").mockReturnValue(true);
  await open("collateral-overview", { as: "maker" });
  await press("Apply Filter");
  const filter = within(await screen.findByRole("dialog", { name: "Apply Filter" }));
  // No type of search is chosen, so the filter stays as it was, but the window has to close all
  // the same.
  await userEvent.click(filter.getByRole("button", { name: "Apply" }));
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
});
