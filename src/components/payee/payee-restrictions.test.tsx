/*
 * Checks the daily limits for new payees through the rendered screens, against a simulated bank.
 * Both tests submit numbers as one administrator and then open the resulting request as another,
 * to see that the numbers have arrived there.
 */
import { restrictions } from "@sandbox/payments/data/payee-restrictions";
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, press } from "@/test/open";

test("the daily number of new beneficiaries can be set for a segment that has none yet", async () => {
  await open("segment-payee-restriction-mapping", { as: "adminmaker" });
  await choose("User Type", "Corporate");
  await choose("User Segment", "Small and Medium");
  await press("View");
  await press("Set Up Now");
  await enter("Total number of Beneficiaries permitted per day", "5");
  await enter("Domestic Payment", "6");
  // Six domestic payees don't fit into a total of five, so the form has to refuse. With four the
  // same step succeeds.
  await press("Review");
  expect(await screen.findByText("No type can exceed the total.")).toBeVisible();
  await enter("Domestic Payment", "4");
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  await openNewestRequest("adminapprover");
  expect(await beside("Domestic Payment")).toContain("4");
  expect(screen.getByText("Small and Medium Enterprises")).toBeVisible();
});

test("a change keeps the numbers for all types of beneficiaries, including those that the form doesn't offer", async () => {
  const mass = { enterpriseRole: "retailuser", segment: "MASS" };
  const all = [
    ["INTERNAL", "Internal Payment"],
    ["DOMESTIC", "Domestic Payment"],
    ["INTERNATIONAL", "International Payment"],
    ["UKDOMESTICFASTER", "UK domestic faster"],
    ["UKDOMESTICNONFASTER", "UK domestic non-faster"],
    ["SEPADOMESTICCARDTRANSFER", "SEPA card payment"],
    ["SEPADOMESTICCREDITTRANSFER", "SEPA credit transfer"],
    ["DOMESTICDEMANDDRAFT", "Domestic demand draft"],
    ["INTERNATIONALDEMANDDRAFT", "International demand draft"],
    ["INDIADOMESTICNEFT", "NEFT"],
    ["INDIADOMESTICRTGS", "RTGS"],
    ["INDIADOMESTICIMPS", "IMPS"],
  ] as const;
  // Gives each type a number of its own, from 1 for INTERNAL to 12 for INDIADOMESTICIMPS, so that
  // a swapped or lost count is noticed.
  const byType = all.map(([payeeType], at) => ({ payeeType, count: at + 1 }));
  // Changes the stored entry in place, which has to happen before the screen opens and reads it.
  Object.assign(restrictions[0]!, { total: 12, byType });
  await open("payee-restrictions-landing", { as: "adminmaker", params: mass });
  for (const [at, [, label]] of all.entries()) expect(await beside(label)).toContain(`${at + 1}`);
  await press("Edit");
  expect(await screen.findByRole("textbox", { name: "SEPA credit transfer" })).toHaveValue("7");
  // NEFT has a stored count but no text box, so its number can survive only if the form carries it
  // along.
  expect(screen.queryByRole("textbox", { name: "NEFT" })).toBeNull();
  await enter("Total number of Beneficiaries permitted per day", "9");
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // The total has changed from 12 to 9, while the counts go back complete. NEFT's 10 is above the
  // new total, yet it doesn't stop the review.
  expect(bank.sent("PUT payeeRestrictions/retailuser/MASS")).toEqual([{ total: 9, byType }]);
  await openNewestRequest("adminapprover");
  expect(await beside("IMPS")).toContain("12");
});
