import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { baseService } from "@/framework/base-models/service-base";
import { bank } from "@/test/bank";
import { open, openNewestRequest, press } from "@/test/open";

test("a transaction password is locked by an address that says whose it is, and its approver reads that", async () => {
  const user = { username: "retail", firstName: "Asha", lastName: "Verma", partyId: { value: "000412", displayValue: "000412" } };
  await open("txn-password-access", { as: "adminmaker", params: { user } });
  await waitFor(() => expect(screen.getByRole("radio", { name: "Unlocked" })).toBeChecked());
  await press("Review");
  expect(await screen.findByText(/^This is how it is now/)).toBeVisible();
  await userEvent.click(await screen.findByRole("radio", { name: "Locked" }));
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  const [locked] = bank.calls.filter(({ address }) => address.startsWith("PUT cz/v1/credentials/lockUnlockTxnPin"));
  expect(locked).toMatchObject({
    address: expect.stringContaining("?userId=retail&status=Y&firstName=Asha&lastName=Verma"),
    body: undefined,
  });

  await openNewestRequest("adminapprover");
  expect((await screen.findByText("Transaction Password Status", { selector: "dt" })).nextSibling).toHaveTextContent("Unlocked Locked");
  await press("Approve");
  await screen.findByText(/Approved/);
  const status = await baseService.fetch({ url: "credentials/searchUser", query: { userId: "retail" }, version: "cz/v1" });
  expect(status).toMatchObject({ lockFlag: true });
});
