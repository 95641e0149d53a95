import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { choose, open, press } from "@/test/open";

test("a locker is asked for once, and the request can be taken back", async () => {
  await open("locker-request");
  await choose("State *", "Kerala");
  await choose("City *", "Kochi");
  await choose("Branch Name", "Kochi Main Branch");
  await press("Request for Locker");
  expect(await screen.findByText(/Your Locker Request Number is L\d{8}/)).toHaveTextContent("branch.1002@example.com");
  await press("Cancel Request");
  await press("Yes");
  expect(await screen.findByText("Your request has been cancelled")).toBeVisible();
  expect(await screen.findByRole("button", { name: "Request for Locker" })).toBeVisible();
});
