/*
 * Checks that a customer can request a locker and cancel the request, and that a viewer can do
 * neither.
 */
import { cleanup, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { send } from "@/test/bank";
import { agree, choose, open, press } from "@/test/open";

test("a customer requests a locker and cancels the request", async () => {
  await open("locker-request");
  await choose("State *", "Kerala");
  await choose("City *", "Kochi");
  await choose("Branch Name", "Kochi Main Branch");
  await press("Request for Locker");
  // The e-mail address comes from the stored request, so this also shows that the request was read
  // again after it was sent.
  expect(await screen.findByText(/Your Locker Request Number is L\d{8}/)).toHaveTextContent("branch.1002@example.com");
  await press("Cancel Request");
  await agree("Cancel Request");
  expect(await screen.findByText("Your request has been cancelled")).toBeVisible();
  expect(await screen.findByRole("button", { name: "Request for Locker" })).toBeVisible();
});

test("a viewer sees the company's request, and can't change it", async () => {
  await open("locker-request", { as: "viewer" });
  expect(await screen.findByText("You have no locker requests.")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Request for Locker" })).toBeNull();
  // The viewer can't create a request, so another user of the company sends one directly to the
  // bank.
  expect((await send("maker", "POST cz/v1/lockerRequest", { branchCode: "1002" })).status).toBeLessThan(300);
  // Removes the first rendering; otherwise the queries below could find its elements too.
  cleanup();
  await open("locker-request", { as: "viewer" });
  expect(await screen.findByText("Kochi Main Branch")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Cancel Request" })).toBeNull();
});
