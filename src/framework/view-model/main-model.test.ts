import { expect, test, vi } from "vitest";
import { signIn } from "@/test/bank";
import { mainModel } from "./main-model";

test.each([
  ["retail", "RETAIL"],
  ["maker", "CORP"],
  ["corpadmin", "CORPADMIN"],
  ["adminapprover", "ADMIN"],
])("%s comes in where the bank tells neither his segment nor what he may open", async (user, segment) => {
  signIn(user);
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", async (address: string, init?: RequestInit) => {
    const answer = await fetch(address, init);
    if (!address.endsWith("/me")) return answer;
    const { segment: _, authorizedUIComponents: __, ...told } = await answer.json();
    return Response.json(told);
  });
  expect(await mainModel.perform()).toMatchObject({ segment, authorizedUIComponents: null });
});
