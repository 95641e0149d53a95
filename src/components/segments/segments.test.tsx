/*
 * Checks which requests the segment forms send to the sandbox bank when a segment is created,
 * changed or saved with version 0. The first two tests work through the screens as a user would
 * and then compare the recorded bodies; the last one calls the save functions directly. The second
 * test changes the sandbox's records in place, so it has to do that before it opens the screen.
 */
import { segments } from "@sandbox/data/roles";
import { limitPackages } from "@sandbox/limits/data/limit-packages";
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import type { SegmentRecord } from "@/records/segments";
import { bank, signIn, tell } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";
import { saveMapping } from "../user-segments-product/products";
import { saveSegment } from "./segments";

test("a new segment is sent with its roles and limits, but without those chosen for another type of user", async () => {
  // Not every bank returns the parts of a batch in their order, or with their numbers.
  tell<{ batchDetailResponseDTOList: object[] }>("POST batch", ({ batchDetailResponseDTOList: parts }) => ({
    batchDetailResponseDTOList: parts.toReversed().map((part) => ({ ...part, sequenceId: undefined })),
  }));
  await open("search-segments", { as: "adminmaker" });
  await press("Create");
  await screen.findByRole("switch", { name: "Status" });
  await enter("Segment Code", "STUDENTS");
  await enter("Segment Name", "Students");
  // These choices for a corporate user, Maker and Corporate Standard, must be gone once Retail
  // User is chosen: the expected body holds neither of them.
  await choose("User Type", "Corporate User");
  await choose("Allowed Application Roles", "Maker");
  await choose("Internet Banking", "Corporate Standard");
  await choose("User Type", "Retail User");
  await choose("Allowed Application Roles", "Customer");
  // User Type was chosen twice, Corporate User and then Retail User, hence 2 batches. A higher
  // count would mean that something else reads the limits as well.
  expect(
    bank.calls.filter(({ address }) => address === "POST batch"),
    "each choice of a user type reads the limits of all units in one batch",
  ).toHaveLength(2);
  await choose("Mobile Application", "Retail Mobile");
  await press("Save");
  expect(await screen.findByText("Retail Mobile")).toBeVisible();
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // The whole body is compared, so a leftover role or limit fails the test. One unit is expected,
  // as `segmentOf` drops units without a chosen package.
  expect(bank.sent("POST segments")).toEqual([
    {
      code: "STUDENTS",
      name: "Students",
      enterpriseRole: "retailuser",
      status: "ENABLED",
      roles: [{ appRoleId: "Customer" }],
      limits: [
        {
          targetUnit: "QUMA_BU",
          entityLimitPackageMappingDTO: [{ limitPackage: { key: { id: "RETAIL_MOBILE", determinantValue: "QUMA_BU" } } }],
        },
      ],
    },
  ]);
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Retail Mobile")).toBeVisible();
});

test("changing a segment keeps its other roles and the limits of each unit, and the review marks what is new", async () => {
  const { limits } = segments.find(({ code }) => code === "SME")!;
  const key = { id: "LONDON", determinantValue: "QUMA_UK" }; // the bank's administrators have no access to this unit
  const ofSingapore = limitPackages.find((one) => one.key.id === "SINGAPORE")!;
  // The copy is made before the next step empties the list of the original, so the London package
  // keeps its own `assignableToList`.
  limitPackages.push({ ...ofSingapore, key });
  // SME still holds the Singapore package although it can't be assigned any more. The form must
  // show it with a mark instead of losing it.
  ofSingapore.assignableToList = [];
  // `limits` is the array of the sandbox's own SME record, so this push changes the stored segment
  // and also the value expected at the end.
  limits.push({ targetUnit: "QUMA_UK", entityLimitPackageMappingDTO: [{ limitPackage: { key } }] });
  await open("create-segments", { as: "adminapprover", params: { code: "SME" } });
  expect(await screen.findByText("Singapore Limits")).toBeVisible();
  expect(screen.getByRole("heading", { name: "QUMA_UK" })).toBeVisible();
  await press("Edit");
  expect(await screen.findByDisplayValue("Singapore Limits (no longer offered)")).toBeVisible();
  await enter("Segment Name", "Small Firms");
  await choose("Allowed Application Roles", "Viewer");
  await press("Save");
  // The review wraps added values in an `ins` element: Viewer is new, while Maker was stored
  // before.
  expect((await screen.findByText("Viewer")).closest("ins")).toBeVisible();
  expect(screen.getByText("Maker").closest("ins")).toBeNull();
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  // Comparing with `limits` shows that both units return unchanged, even QUMA_UK, which the user
  // can't edit.
  expect(bank.sent("PUT segments/SME")).toEqual([
    expect.objectContaining({
      name: "Small Firms",
      version: 1,
      roles: [{ appRoleId: "Maker" }, { appRoleId: "Checker" }, { appRoleId: "Viewer" }],
      limits,
    }),
  ]);
});

// `isNewSegment` compares the version with null. A plain truth test would take 0 for a missing
// version and send a POST.
test("a stored record is updated, not created again, even if its version is 0", async () => {
  signIn("adminapprover");
  const stored: SegmentRecord = { code: "STAFF", name: "Staff", enterpriseRole: "retailuser", status: "ENABLED", roles: [], version: 0 };
  const mapping = { userSegmentId: "STAFF", productType: "TD", version: 0 } as const;
  // the sandbox counts versions from 1, so it refuses these requests
  await Promise.allSettled([saveSegment(stored), saveMapping(mapping)]);
  // `arrayContaining` ignores the order of the calls, which matters because both saves run at the
  // same time.
  expect(bank.calls.map(({ address }) => address)).toEqual(
    expect.arrayContaining(["PUT segments/STAFF", "PUT cz/v1/userSegmentProductMap/STAFF"]),
  );
});
