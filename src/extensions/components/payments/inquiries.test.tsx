/*
 * Goes through the IMPS inquiry, the remittance search and the deletion of mandates as a user
 * would, with `bank` from the test helpers recording the calls. Steps within a test build on each
 * other, so their order matters.
 */
import { cleanup, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { beside, enter, open, press, rowOf } from "@/test/open";

test("the outcome of an IMPS transfer is found by its RRN", async () => {
  await open("imps-status-inquiry");
  await enter("RRN number", "412100000011");
  await press("Check");
  expect(await screen.findByRole("heading", { name: "IMPS transaction is Timeout" })).toBeVisible();
  // The second search runs on the same open screen, so its result has to replace the first:
  // Timeout becomes Failed.
  await enter("RRN number", "412100000020");
  await press("Check");
  expect(await screen.findByRole("heading", { name: "IMPS transaction is Failed" })).toBeVisible();
});

test("remittances can be searched by amount, if the range is valid", async () => {
  await open("inward-remittance");
  await enter("From Amount", "300");
  // A range from 300 to 200 is the wrong way round, which is reported with two texts, one for each
  // field.
  await enter("To Amount", "200");
  await press("Search");
  expect(await screen.findByText("To amount cannot be less than from amount")).toBeVisible();
  expect(screen.getByText("From amount cannot be greater than to amount")).toBeVisible();
  await enter("From Amount", "200");
  await enter("To Amount", "230");
  await press("Search");
  expect((await screen.findAllByText("Tom Hill"))[0]).toBeVisible();
});

test("after a question and a review, a mandate's deletion is pending until the sponsor bank agrees", async () => {
  await open("nach-mandate");
  await press(/Lakeside Insurance/);
  await press("Delete Mandate");
  await press("Yes");
  expect(await screen.findByText(/You have chosen to delete Mandate/)).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText(/after getting confirmation from Sponsor Bank/)).toBeVisible();
  expect(await beside("Status")).toBe("Under Progress");
  await press("Track Status");
  expect(await screen.findByText("Pending Deletion")).toBeVisible();
  // The question, the review and the visit to the status page must add up to a single deletion:
  // only the confirmed review sends one.
  expect(bank.calls.filter(({ address }) => address.startsWith("DELETE"))).toHaveLength(1);
  bank.moveOn(1);
  // The old page is removed and the list opened afresh, so that "Deleted" can only come from newly
  // fetched mandates.
  cleanup();
  await open("nach-mandate");
  expect(await rowOf(/Lakeside Insurance.*Deleted/)).toBeVisible();
});

test("a company's mandate shows that its deletion awaits approval", async () => {
  // The same steps as above, but a maker's deletion becomes a request, which the details then
  // report.
  await open("nach-mandate", { as: "maker" });
  await press(/Mill Power Company/);
  await press("Delete Mandate");
  await press("Yes");
  await press("Proceed");
  await press("Track Status");
  expect(await screen.findByText(/A request for this already awaits approval/)).toBeVisible();
});
