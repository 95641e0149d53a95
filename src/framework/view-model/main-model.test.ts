import { expect, test, vi } from "vitest";
import { signIn } from "@/test/bank";
import { mainModel } from "./main-model";

/** Lets the bank tell of its user only what is left of it. */
function tellOfUser(left: (me: { segment?: string; authorizedUIComponents?: string[]; dashboardResponse?: object }) => object): void {
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", async (address: string, init?: RequestInit) => {
    const answer = await fetch(address, init);
    return address.endsWith("/me") ? Response.json(left(await answer.json())) : answer;
  });
}

test.each([
  ["retail", "RETAIL"],
  ["maker", "CORP"],
  ["corpadmin", "CORPADMIN"],
  ["adminapprover", "ADMIN"],
])("%s comes in where the bank tells neither his segment nor what he may open", async (user, segment) => {
  signIn(user);
  tellOfUser(({ segment: _, authorizedUIComponents: __, ...told }) => told);
  expect(await mainModel.perform()).toMatchObject({ segment, authorizedUIComponents: null });
});

test.each([
  ["home", "checker"],
  ["maker", "checker"],
  ["loans", "loans"],
])("an approver who signs in where somebody else's session has ended at %s comes to %s", async (left, module) => {
  signIn("approver");
  history.replaceState(null, "", `/home.html?module=${left}`);
  expect(await mainModel.perform()).toMatchObject({ currentModule: { moduleName: module } });
  history.replaceState(null, "", "/home.html");
});

test.each([
  ["retail", "home"],
  ["approver", "maker"],
  ["corpadmin", "corporateadminmaker"],
  ["adminapprover", "adminmaker"],
])("%s has a home of his kind where the bank names none", async (user, role) => {
  signIn(user);
  tellOfUser(({ dashboardResponse: _, ...told }) => told);
  expect(await mainModel.perform()).toMatchObject({ role, currentModule: { moduleName: role } });
});
