/*
 * Runs the merchant, QR code and tax level screens against the sandbox data, mostly as a whole
 * round trip: a maker submits a change, an approver opens the newest request and approves it, and
 * the test then looks at the sandbox arrays. Those arrays are changed in place, so the steps
 * within a test build on each other.
 */
import { merchants } from "@sandbox/data/merchants";
import { taxLevels } from "@sandbox/data/tax-levels";
import { cleanup, screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { agree, beside, enter, open, openNewestRequest, pick, press } from "@/test/open";

test("a new merchant needs a valid account and URL, and is created after approval", async () => {
  await open("merchant-new-dashboard", { as: "adminmaker" });
  await enter("Merchant ID", "TOY_SHOP-3");
  await enter("Merchant Description", "Lakeside Toys");
  // Both values must be refused together: 12ab has letters and fewer than six digits, and the URL
  // is neither an http(s) address nor a path. The description and code are valid, so they need no
  // second entry.
  await enter("Account ID/Number", "12ab");
  await enter("Static URL", "javascript:alert(1)");
  await press("Save");
  expect(await screen.findByText("Please enter valid Account ID/number")).toBeVisible();
  expect(screen.getByText("Please enter valid Static URL")).toBeVisible();
  await enter("Account ID/Number", "100300009001");
  await enter("Static URL", "https://toys.example/paid");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Maintenance submitted for approval.");
  await openNewestRequest("adminapprover");
  await screen.findByText("Lakeside Toys");
  expect(await beside("Account ID/Number")).toContain("100300009001");
  await press("Approve");
  // Approval takes effect asynchronously, so the check is repeated until it holds. The new
  // merchant is expected at the end of the array.
  await waitFor(() => expect(merchants.at(-1)).toMatchObject({ merchantCode: "TOY_SHOP-3", staticUrl: "https://toys.example/paid" }));
});

test("a merchant without an account and URL can be changed without adding them", async () => {
  const lacking = { accountId: undefined, staticUrl: undefined };
  // Object.assign changes the sandbox record itself and returns it, so the screen loads a merchant
  // that really lacks both values.
  const merchant = Object.assign(merchants[0]!, lacking);
  await open("merchant-new-dashboard", { as: "adminmaker", params: { merchantCode: merchant.merchantCode } });
  await press("Edit");
  await enter("Merchant Description", "Corner Bakery & Sons");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Maintenance submitted for approval.");
  await openNewestRequest("adminapprover");
  expect((await screen.findAllByText("Corner Bakery & Sons"))[0]).toBeVisible();
  await press("Approve");
  // Spreading `lacking` checks that both values are still undefined after saving, and haven't
  // turned into empty texts.
  await waitFor(() => expect(merchants[0]).toMatchObject({ merchantDescription: "Corner Bakery & Sons", ...lacking }));
});

test("a merchant's QR code is shown, or a message if it can't be loaded", async () => {
  await open("view-qr-code", { as: "adminapprover", params: { id: "MER0001" } });
  // Checks that the picture is embedded in the page as PNG data and isn't an address to load.
  expect(await screen.findByAltText("QR Code Image of the Merchant")).toHaveAttribute(
    "src",
    expect.stringMatching(/^data:image\/png;base64,iVBOR/),
  );
  // Removes the first screen, so that the search below can't find anything left over from it.
  cleanup();
  await open("view-qr-code", { as: "adminapprover", params: { id: "MER9999" } });
  expect(await screen.findByText("Unable To Load Image")).toBeVisible();
});

test("staff can set and delete how many levels of approval a company's tax payments need", async () => {
  await open("tax-payment-config", { as: "adminmaker" });
  await press("Search");
  // Searching without a customer ID must ask for one before the real search is made.
  expect(await screen.findByText("Please enter Customer ID")).toBeVisible();
  await enter("Customer ID", "000900");
  await press("Search");
  await press("000900");
  await press("Edit");
  await pick("Multi Level");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Maintenance submitted for approval.");
  await openNewestRequest("adminapprover");
  await press("Approve");
  // An array given to toMatchObject must also have the same length, so this proves that there is
  // exactly one level.
  await waitFor(() => expect(taxLevels).toMatchObject([{ customerId: "000900", tax_flag: "M" }]));

  // Continues with the level approved above. The spread hands the screen a copy, so the sandbox
  // record itself isn't shared with it.
  await open("tax-payment-level", { as: "adminmaker", params: { level: { ...taxLevels[0]! } } });
  await press("Delete");
  await agree("Delete");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  // The approver must still see which level is about to be deleted.
  expect(await screen.findByText("Multi Level")).toBeVisible();
  await press("Approve");
  await waitFor(() => expect(taxLevels).toEqual([]));
});
