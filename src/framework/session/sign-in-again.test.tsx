/*
 * Follows a payment from the page's own query into `redirect_url`, and checks that both ways to
 * the login page pass it on unchanged.
 */
import { expect, test, vi } from "vitest";
import { open } from "@/test/open";
import { signInAgain } from "./sign-in-again";
import { signOut } from "./sign-out";

test("a merchant's payment stays in the address during the first login, after a reload and after signing out", async () => {
  const waiting = () => new URLSearchParams(location.search).get("redirect_url");
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  const payment = "module=epi-transaction&epiRefId=77";
  history.replaceState(null, "", `/home.html?${payment}`);
  for (const time of ["at first", "after a reload"]) {
    await open("", { as: "newcomer" });
    expect(waiting(), time).toBe(payment);
  }
  // As `assign` is mocked, the page stays where it is, and signing out can start from the same
  // address.
  signInAgain();
  await signOut();
  expect(left.mock.calls.map(([to]) => new URLSearchParams(`${to}`.split("?")[1]).get("redirect_url"))).toEqual([payment, payment]);
});
