/*
 * Follows one external page from its button through the question to `window.open`, which is
 * replaced so that the test can see its arguments. The steps share one screen and depend on their
 * order: cancelling, a failed read, then a successful one.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { bank } from "@/test/bank";
import { open, press } from "@/test/open";

test("an external page opens once the customer has agreed, at the address that the bank has configured", async () => {
  const opened = vi.spyOn(window, "open").mockReturnValue(null);
  const reads = (property: string) => bank.calls.filter(({ address }) => address.includes(property)).length;
  await open("direct-tax");
  await press("Online Tax Payment");
  expect(screen.getByRole("dialog", { name: "Proceed" })).toHaveTextContent("You will be redirected to another website.");
  await press("Cancel");
  // Cancelling costs no request, as the address is read only after Proceed.
  expect(reads("ONLINE_TAX_URL")).toBe(0);

  // After an error, the customer can try again.
  bank.fail("GET configurations/base/dayoneconfig/properties/DIRECT_TAX_URL");
  await press("Pay Direct Tax/Regenerate Tax Challan");
  await press("Proceed");
  expect(await screen.findByText("The bank can't respond right now.")).toBeVisible();
  expect(opened).not.toHaveBeenCalled();
  // The dialog is still there after the failure, so the page needn't be chosen again.
  await press("Proceed");
  await waitFor(() => expect(opened).toHaveBeenCalledWith("/sandbox/portal/DIRECT_TAX_URL?from=bank", "_blank", "noopener"));
  expect(screen.queryByRole("dialog")).toBeNull();
});
