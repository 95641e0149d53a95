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
  ["approver", "home", "checker", "checker"],
  ["approver", "maker", "checker", "checker"],
  ["approver", "loans", "loans", "checker"],
  ["auditor", "maker", "viewer", "viewer"],
  ["auditor", "checker", "checker", "checker"], // he has two homes, and stays at the one that he has chosen
])("%s, who signs in where a session has ended at %s, comes to %s", async (user, left, moduleName, role) => {
  signIn(user);
  history.replaceState(null, "", `/home.html?module=${left}`);
  expect(await mainModel.perform()).toMatchObject({ currentModule: { moduleName }, role });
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
