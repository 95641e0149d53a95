/*
 * Runs `mainModel.perform()` against the test bank and checks how it fills gaps in what the bank
 * says of a user. `signIn` picks the user, `tellOfUser` removes fields from the answer, and the
 * page's address supplies the module that was asked for.
 */
import { expect, test, vi } from "vitest";
import { signIn } from "@/test/bank";
import { mainModel } from "./main-model";

/** Changes what the bank returns about its user. */
function tellOfUser(left: (me: { segment?: string; authorizedUIComponents?: string[]; dashboardResponse?: object }) => object): void {
  // Kept before stubbing, as the stub would otherwise call itself without end.
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", async (address: string, init?: RequestInit) => {
    const answer = await fetch(address, init);
    // Only the user's own record is changed; `me/brand` doesn't end in `/me` and passes through.
    return address.endsWith("/me") ? Response.json(left(await answer.json())) : answer;
  });
}

// The segment then follows from the role: `corporateadminmaker` doesn't start with `admin`, so it
// gives CORPADMIN.
test.each([
  ["retail", "RETAIL"],
  ["maker", "CORP"],
  ["corpadmin", "CORPADMIN"],
  ["adminapprover", "ADMIN"],
])("%s can sign in if the bank returns neither the segment nor the permitted screens", async (user, segment) => {
  signIn(user);
  tellOfUser(({ segment: _, authorizedUIComponents: __, ...told }) => told);
  expect(await mainModel.perform()).toMatchObject({ segment, authorizedUIComponents: null });
});

// For the approver, `maker` is a home page but not his own, so role and module both become
// `checker`. `loans` is no home page, so it stays the module while the role is still `checker`.
test.each([
  ["approver", "home", "checker", "checker"],
  ["approver", "maker", "checker", "checker"],
  ["approver", "loans", "loans", "checker"],
  ["auditor", "maker", "viewer", "viewer"],
  ["auditor", "checker", "checker", "checker"], // this user has two home pages, and stays at the chosen one
])("%s signs in after a session that ended at %s, and gets to %s", async (user, left, moduleName, role) => {
  signIn(user);
  history.replaceState(null, "", `/home.html?module=${left}`);
  expect(await mainModel.perform()).toMatchObject({ currentModule: { moduleName }, role });
  // `perform` reads the address, so a module left there would reach the next test.
  history.replaceState(null, "", "/home.html");
});

// Without dashboards the role comes from the segment alone, so the approver, whose segment is
// CORP, lands at `maker` and not at `checker`.
test.each([
  ["retail", "home"],
  ["approver", "maker"],
  ["corpadmin", "corporateadminmaker"],
  ["adminapprover", "adminmaker"],
])("%s gets the home page of the segment if the bank names none", async (user, role) => {
  signIn(user);
  tellOfUser(({ dashboardResponse: _, ...told }) => told);
  expect(await mainModel.perform()).toMatchObject({ role, currentModule: { moduleName: role } });
});
