/*
 * Runs one payment through sending back, replacing and approving while the simulated bank lacks
 * the extras that the app can use. `forgetAdditions` wraps the function that `bank.browser`
 * returns for a user, so it is called before the first page opens.
 */
import { screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { bank } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press, sentBack } from "@/test/open";

/** Simulates a bank without the app's own additions: it ignores their headers and doesn't know their addresses. */
function forgetAdditions(): void {
  const { browser } = bank;
  vi.spyOn(bank, "browser").mockImplementation((userName) => {
    const send = browser(userName);
    return async (input, init) => {
      // These calls are answered here and never reach `send`, so the simulated bank can't store or
      // return any entries.
      if (/\/transactions\/(waiting|\w+\/entries)/.test(`${input}`))
        return Response.json({ message: { code: "404", detail: "There is no such resource.", type: "ERROR" } }, { status: 404 });
      // A copy, so that the caller's own headers stay as they are.
      const headers = new Headers(init?.headers);
      headers.delete("X-Reviewed-Transaction");
      headers.set("X-Wanted-Twice", "Y");
      return send(input, { ...init, headers });
    };
  });
}

test("a payment can be sent back, replaced and approved at a bank without the app's own additions", async () => {
  forgetAdditions();
  await open("payments-money-transfer", { as: "maker" });
  await choose("Transfer To", "Malwa Cotton Mills");
  await enter("Amount", "7777");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  await sentBack("maker", "approver");
  await enter("Amount", "7000");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  expect((await screen.findAllByText(/7,000\.00/))[0]).toBeVisible();
  await press("Approve");
  expect(await screen.findByText("Completed")).toBeVisible();
  // The refused calls mustn't leave a message for the user either.
  expect(messages).toEqual([]);
});
