/*
 * Checks the staff side of transaction passwords: requesting a lock, approving it, reviewing a
 * reset, and seeing the password state in the user list. Requests are made as one user and opened
 * as another, since they wait for approval. Where a screen offers no way to a situation, the
 * sandbox's data is changed directly.
 */
import { passwordKits } from "@sandbox/security/data/password-kits";
import { transactions } from "@sandbox/server/approval";
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import { bank, send } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, pick, press } from "@/test/open";

test("the request to lock a transaction password contains the user's details, and the approver sees the change", async () => {
  const user = { username: "retail", mobileNumber: "9000000001" }; // outdated, as in a list that was read earlier
  await open("txn-password-access", { as: "adminmaker", params: { user } });
  // The state is read after opening, so the test waits for it to be preselected. Submitting
  // earlier could meet an empty choice instead of the one already set.
  await waitFor(() => expect(screen.getByRole("radio", { name: "Unlocked" })).toBeChecked());
  await press("Submit");
  expect(await screen.findByText(/^Already set/)).toBeVisible();
  await pick("Locked");
  await press("Submit");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  const [locked] = bank.calls.filter(({ address }) => address.startsWith("PUT cz/v1/credentials/lockUnlockTxnPin"));
  // The name and number in the query differ from the outdated parameter, which proves that the
  // user was read again. The details travel in the address, hence no body.
  expect(locked).toMatchObject({
    address: expect.stringContaining("?userId=retail&status=Y&firstName=Asha&lastName=Verma&mobileNo=9800000412"),
    body: undefined,
  });

  await openNewestRequest("adminapprover");
  // The lock isn't carried out before the approval, so the present state still reads Unlocked and
  // stands before the requested one.
  expect(await beside("Transaction Password Status")).toContain("Unlocked Locked");
  await press("Approve");
  await screen.findByText(/Approved/);
  const status = await baseService.fetch({ url: "credentials/searchUser", query: { userId: "retail" }, version: "cz/v1" });
  expect(status).toMatchObject({ lockFlag: true });
});

test("an approver sees whose transaction password is to be reset", async () => {
  // Any request that needs approval will do here: its stored entry is then turned into a reset by
  // replacing the task and the snapshot.
  await send("adminmaker", "DELETE users", { userIdList: ["saver"] });
  // The app can't request this. Such a request contains the user's record.
  Object.assign(transactions[0]!, {
    taskDTO: { id: "UM_N_RTPIN", name: "Reset Transaction Password" },
    transactionSnapshot: { username: "retail" },
  });
  await openNewestRequest("adminapprover");
  expect(await beside("Full Name")).toContain("Asha Verma");
});

test("the list shows the reference number of a user's password, and whether the transaction password is locked", async () => {
  // Takes a printed password and assigns it to the user searched for below, so that the details
  // have a reference number to show.
  const kit = passwordKits.find(({ printed }) => printed)!;
  kit.userAllocated = "clerk";
  await open("users", { as: "adminapprover" });
  await choose("User Type", "Corporate User");
  await enter("User ID", "clerk");
  await press("Search");
  await press(/^Details/);
  expect(await beside("Reference No.")).toContain(kit.passwordRefNumber);
  expect(await beside("Password Status")).toContain("Unlocked");
});
