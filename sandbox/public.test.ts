/*
 * Sends requests to a bank made by createBank and compares the answers with the data it starts
 * with. The first test searches for places without signing in. The second walks one customer
 * through consents: it collects the refusals, then gives C-1001 successfully and reads the result
 * back. That order matters, because the successful grant uses the consent up.
 */
import { afterEach, expect, test } from "vitest";
import { createBank } from "./bank";
import { oauthClients } from "./security/data/oauth";
import { findOrRefuse } from "./server/records";

/**
 * Both tests share this bank, so it is reset after each one; the second test gives a consent.
 */
const bank = createBank();
afterEach(() => bank.reset());

test("branches and ATMs are found near a position, and only those with all requested services", async () => {
  const near = "latitude=18.529&longitude=73.8745";
  // The argument is glued directly to `GET locator`, so it has to begin with a slash or a question
  // mark.
  const idsOf = async (query: string) => {
    const { addressDTO } = (await bank.caller()(`GET locator${query}`)).body;
    return addressDTO.map(({ id }: { id: string }) => id);
  };
  expect(await idsOf(`/atms?${near}&radius=2&type=ATM`)).toEqual(["A101", "A102"]);
  // The radius grows from 2 to 5 here, yet A102 drops out, so it is the requested services that
  // exclude it and not the distance.
  expect(await idsOf(`?${near}&radius=5&supportedServices=CASH&supportedServices=PIN&type=ATM`)).toEqual(["A101"]);
  expect(await idsOf("/branches")).toHaveLength(5);
});

test("a consent can only be given once, by the customer who was asked and for their own accounts, and the request's state is returned", async () => {
  const retail = bank.caller("retail");
  const grant = async (consentId: string, accounts: string[], state = `st%2F${consentId}%3D%3D`) =>
    (await retail(`POST ext/oauth2/authz?act=1&state=${state}`, { consentId, accounts })).body;
  const [own, other] = ["100100004121", "A4122"];
  // In each row, the first item is the expected code and the rest are the arguments of `grant`.
  // Only the first row passes a state, which replaces the one that belongs to the consent.
  for (const [code, ...request] of [
    ["PERN_OBK_0004", "C-1001", [own], "another"],
    ["PERN_OBK_0005", "C-1001", []],
    ["PERN_OBK_0005", "C-1002", [own, other]],
    ["PERN_OBK_0003", "C-1003", [own]],
    ["PERN_OBK_0002", "C-1004", [own]],
    ["PERN_OBK_0001", "C-1005", [own]],
  ] as [string, string, string[], string?][])
    expect((await grant(...request)).message.code).toBe(code);
  const household = findOrRefuse(oauthClients, "HOUSEHOLD");
  for (const [code, change] of [
    ["PERN_OBK_0007", { scopes: ["ACCOUNTS.history"] }],
    ["PERN_OBK_0008", { url: ["https://other.example/return"] }],
  ] as const) {
    // The client is changed in place, so its old values are put back before the next case. A
    // shallow copy is enough, as the changes replace whole properties.
    const before = { ...household };
    Object.assign(household, change);
    expect((await grant("C-1001", [own])).message.code).toBe(code);
    Object.assign(household, before);
  }
  expect((await grant("C-1001", ["100100009001"])).message.type).toBe("ERROR");
  // This grant succeeds after several refused ones for the same consent, so a refusal must not use
  // it up. The state comes back encoded as it was sent.
  expect((await grant("C-1001", [own])).redirectURI).toBe("/sandbox/portal/household-book?code=grant-C-1001&state=st%2FC-1001%3D%3D");
  expect((await grant("C-1001", [own])).message.code).toBe("PERN_OBK_0002");
  const { consents } = (await retail("GET me/thirdPartyConsents")).body;
  expect(consents).toContainEqual(expect.objectContaining({ accessPointId: "HOUSEHOLD", granted: true, accounts: [own] }));
});
