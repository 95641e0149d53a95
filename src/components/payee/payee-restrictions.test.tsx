import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { beside, choose, enter, open, openNewestRequest, press } from "@/test/open";

test("the number of new beneficiaries a day is set for a segment that has none yet", async () => {
  await open("segment-payee-restriction-mapping", { as: "adminmaker" });
  await choose("User Type", "Corporate");
  await choose("User Segment", "Small and Medium");
  await press("View");
  await press("Set Up Now");
  await enter("Total number of Beneficiaries permitted per day", "5");
  await enter("Domestic Payment", "6");
  await press("Review");
  expect(await screen.findByText("No type can have more than all together.")).toBeVisible();
  await enter("Domestic Payment", "4");
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  await openNewestRequest("adminapprover");
  expect(await beside("Domestic Payment")).toContain("4");
  expect(screen.getByText("Small and Medium Enterprises")).toBeVisible();
});
