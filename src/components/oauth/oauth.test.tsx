/*
 * Tests the OAuth screens by using them as a bank employee would, against a sandbox bank whose
 * records the tests also read and change directly. The role decides how a change ends: for
 * adminapprover it is completed at once, while for adminmaker it waits until openNewestRequest
 * shows it to an approver. The arrays of clients, resource servers and transactions are shared,
 * and several tests add to them or alter them, so expectations about their length or first entry
 * hold only if each test starts with the original records. The last two tests check the address
 * and duration functions without a screen.
 */
import { oauthClients, resourceServers } from "@sandbox/security/data/oauth";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, press, tick, type } from "@/test/open";
import { isSafeAddress } from "./addresses";
import { durationParts, durationText, secondsOf } from "./duration";

/** Adds a redirect address. The field may refuse it. */
async function addAddress(address: string) {
  // The new row is the last list item. Its box is cleared first, so the address ends up exactly as
  // given. The function doesn't wait for the row to close, because a refused address keeps it
  // open.
  await press("Add Redirect URL");
  const row = within((await screen.findAllByRole("listitem")).at(-1)!);
  await userEvent.clear(row.getByRole("textbox"));
  await userEvent.type(row.getByRole("textbox"), address);
  await userEvent.click(row.getByRole("button", { name: "Done" }));
}

test("a client's redirect addresses are checked one by one, and its grant types together", async () => {
  await open("client-create", { as: "adminapprover" });
  await enter("Client Id", "rent-app");
  await enter("Client Name", "Rent Book");
  await enter("Client Description", "Pays the rent");
  // Fills in the secret, whose form is checked at the end.
  await press("Generate");
  await choose("Client Type", "Public Client");
  await tick("Refresh Token");
  await choose("Identity Domain", "OPEN_BANKING");
  await choose("Resource Server", "PAYMENTS");
  await tick("initiate");
  await press("Done");
  await press("Add Scope");
  // The same server is chosen a second time on purpose. The row stays open after the refusal, so
  // the test can go on with another server in it.
  await choose("Resource Server", "PAYMENTS");
  await tick("initiate");
  await press("Done");
  await screen.findByText(/^You cannot add the same Resource Server again/);
  await choose("Resource Server", "ACCOUNTS");
  await tick("read");
  await press("Done");
  await choose("Default Scope", "ACCOUNTS.read");
  await addAddress("https://rent.example/a");
  await addAddress("http://rent.example/b");
  await screen.findByText("Please enter a valid URL.");
  await userEvent.type(screen.getAllByRole("textbox", { name: "Redirect URL" }).at(-1)!, "{Home}{Delete>4/}https");
  await press("Done");
  await addAddress("https://rent.example/c");
  // The first attempt to save must fail, as a refresh token alone isn't a sufficient grant. The
  // test then adds the missing grant and saves again.
  await press("Save");
  await screen.findByText("For a Refresh Token grant either Password or Authorization Code grant is mandatory.");
  await tick("Authorization Code");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  const [client] = oauthClients.filter(({ id }) => id === "rent-app");
  // The order matters in these lists: the addresses and scopes are in the order in which they were
  // added, and the grants in the order in which they were ticked.
  expect(client).toMatchObject({
    url: ["https://rent.example/a", "https://rent.example/b", "https://rent.example/c"],
    scopes: ["PAYMENTS.initiate", "ACCOUNTS.read"],
    clientGrants: ["REFRESH_TOKEN", "AUTHORIZATION_CODE"],
  });
  // The secret is generated, so only its form can be compared: exactly 43 letters, digits,
  // underscores or hyphens.
  expect(client!.secret).toMatch(/^[\w-]{43}$/);
});

test("a resource server can't leave its domain while a client uses one of its scopes", async () => {
  await open("resource-server-create", { as: "adminapprover", params: { selectedResourceServer: resourceServers[1]! } });
  await press("Edit");
  await choose("Identity Domain", "PARTNERS");
  await press("Save");
  await press("Confirm");
  await screen.findByText('The client "Garden & Home" uses PAYMENTS.initiate.');
  // The message alone wouldn't prove that the stored record was left as it was.
  expect(resourceServers[1]!.idDomain).toBe("OPEN_BANKING");
});

test("the approver sees the old and the new domain of a resource server", async () => {
  // This test brings its own server, as moving one whose scope is used by a client would be
  // refused.
  const flats = {
    id: "3",
    name: "FLATS",
    description: "Flats to let",
    idDomain: "OPEN_BANKING",
    scopes: [{ name: "list", description: "Lists" }],
  };
  resourceServers.push(flats);
  await open("resource-server-create", { as: "adminmaker", params: { selectedResourceServer: flats } });
  await press("Edit");
  await choose("Identity Domain", "PARTNERS");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  // The old value comes first, then the new one.
  expect(await beside("Identity Domain")).toContain("OPEN_BANKING PARTNERS");
});

// The first case enters a new secret, and the approver reads a note next to the dots. The second
// types a character and removes it again, so the secret counts as unchanged; its anchored pattern
// allows dots and nothing else.
test.each([
  { keys: "known-to-the-maker", read: /••••••••.*New: the client must use this/, secret: "known-to-the-maker" },
  { keys: "x{Backspace}", read: /^•+$/, secret: "sandbox-secret-of-budget-book" },
])("the approver sees if a client's secret changes, but never the secret: $keys", async ({ keys, read, secret }) => {
  await open("client-create", { as: "adminmaker", params: { clientId: "budget-app" } });
  await press("Edit");
  // The name changes in both cases, so there is something to approve even if the secret stays the
  // same.
  await enter("Client Name", "Budget Diary");
  await type("Client Secret", keys);
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  expect(await beside("Client Secret")).toMatch(read);
  // Looks at the stored request itself, as a secret hidden on the screen could still be contained
  // in the data behind it.
  expect(JSON.stringify(transactions[0])).not.toContain("known-to-the-maker");
  await press("Approve");
  await screen.findByText("Completed");
  // The approved change must carry the right secret although the approver never saw it.
  expect(oauthClients[0]).toMatchObject({ name: "Budget Diary", secret });
});

test("a second change of a client is refused while another one awaits approval, as each would undo the other", async () => {
  // The steps are split into editing and sending because the second round checks a warning between
  // the two.
  const edit = async () => {
    await open("client-create", { as: "adminmaker", params: { clientId: "budget-app" } });
    await press("Edit");
    await enter("Client Name", "Budget Diary");
  };
  const send = async () => {
    await press("Save");
    await press("Confirm");
  };
  await edit();
  await send();
  await screen.findByText("Pending for Approval");
  // Removes the first screen; otherwise the queries would find the fields of both.
  cleanup();
  await edit();
  // The warning appears on editing, before anything is sent. It doesn't block the form, so the
  // refusal on sending is checked as well.
  expect(await screen.findByText(/already awaits approval: \d+, made by Manoj Kulkarni/)).toBeVisible();
  await send();
  expect(await screen.findByText("Another request for this already awaits approval.")).toBeVisible();
});

test("a change asks for the client's secret if the bank doesn't return one", async () => {
  // Answers with copies that lack the secret. The stored clients keep theirs, so only the screen
  // is without it.
  tell<{ jsonNode: { clientDTO: object[] } }>("GET oauthpolicyadmin/listClient", ({ jsonNode: { clientDTO } }) => ({
    jsonNode: { clientDTO: clientDTO.map((client) => ({ ...client, secret: undefined })) },
  }));
  await open("client-create", { as: "adminapprover", params: { clientId: "budget-app" } });
  await press("Edit");
  await enter("Client Name", "Budget Diary");
  await press("Save");
  // Saving stops here until the secret is entered, even though just the name was changed.
  await screen.findByText("Please enter client secret.");
  await enter("Client Secret", "sandbox-secret-of-budget-book");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  expect(oauthClients[0]).toMatchObject({ name: "Budget Diary", secret: "sandbox-secret-of-budget-book" });
});

test("deleting a scope keeps the client's other scopes if the resource servers can't be loaded", async () => {
  // Two scopes are needed: one to delete and one that must survive.
  oauthClients[0]!.scopes = ["ACCOUNTS.read", "PAYMENTS.initiate"];
  await open("client-create", { as: "adminapprover", params: { clientId: "budget-app" } });
  // The failure is set up before editing starts, so the form has to work without the list of
  // resource servers.
  bank.fail("GET oauthpolicyadmin/listResourceServer");
  await press("Edit");
  const scopes = await screen.findByRole("list", { name: "Scope" });
  await userEvent.click(within(scopes).getAllByRole("button", { name: "Delete" })[0]!);
  expect(within(scopes).getByText("PAYMENTS.initiate")).toBeVisible();
  await press("Add Scope");
  // Exactly one message is expected, even after another scope row has been opened.
  expect(await screen.findAllByText(/We couldn't load this/)).toHaveLength(1);
});

test("a scope that no longer exists is named, and removed from the client", async () => {
  // ACCOUNTS.close stands for a scope that has been removed from its resource server while the
  // client still lists it and has it as default.
  Object.assign(oauthClients[0]!, { scopes: ["ACCOUNTS.read", "ACCOUNTS.close"], defaultScope: "ACCOUNTS.close" });
  await open("client-create", { as: "adminapprover", params: { clientId: "budget-app" } });
  await press("Edit");
  await screen.findByText("ACCOUNTS.close (no longer offered)");
  await press("Save");
  // Saving without touching the scopes is enough: the default moves from the vanished scope to the
  // remaining one, and the review shows both values.
  expect(await beside("Default Scope"), "before and after the change").toBe("ACCOUNTS.close ACCOUNTS.read");
});

test("no scope can be chosen in an identity domain without a resource server", async () => {
  await open("client-create", { as: "adminapprover" });
  await choose("Identity Domain", "PARTNERS");
  await screen.findByText("This identity domain has no resource server yet.");
  // Waits, as the field may still be there until the servers of the chosen domain are known.
  await waitFor(() => expect(screen.queryByRole("combobox", { name: "Resource Server" })).toBeNull());
  expect(screen.getByRole("button", { name: "Add Scope" })).toBeDisabled();
  await choose("Identity Domain", "OPEN_BANKING");
  // Choosing a server succeeds only if the field has come back, so this line is itself the check.
  await choose("Resource Server", "PAYMENTS");
});

test("a resource server can be created in a new identity domain", async () => {
  await open("identity-domain-create", { as: "adminapprover" });
  await enter("Identity Domain Name", "RENTALS");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  // Compares the whole body. The optional texts left empty arrive as null, while the token list
  // stays an empty list, as saveIdentityDomain keeps the tokens apart.
  expect(bank.sent("POST oauthpolicyadmin/createIdentityDomain")).toEqual([
    {
      id: null,
      name: "RENTALS",
      description: null,
      consentPageURL: null,
      errorPageURL: null,
      identityProvider: "EMBEDDED_LDAP",
      tokenDetail: [],
    },
  ]);
  cleanup();
  await open("resource-server-create", { as: "adminapprover" });
  await enter("Resource Server Name", "FLATS");
  await enter("Resource Server Description", "Flats to let");
  // The domain just created must be among the options, which shows that it was stored and that the
  // list includes it.
  await choose("Identity Domain", "RENTALS");
  await press("Add Scope");
  await enter("Scope Name", "list");
  await enter("Scope Description", "Lists flats");
  await press("Done");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  expect(resourceServers.at(-1)).toMatchObject({ name: "FLATS", idDomain: "RENTALS", scopes: [{ name: "list" }] });
});

test("a scope can be added to a resource server, and an identity domain shows how long its tokens are valid", async () => {
  await open("resource-server-search", { as: "adminapprover" });
  await choose("Identity Domain", "OPEN_BANKING");
  await press("Search");
  await press("ACCOUNTS");
  await press("Edit");
  await press("Add Scope");
  await enter("Scope Name", "owner");
  await enter("Scope Description", "Reads the owner's name");
  await press("Done");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  // The added scope makes three for ACCOUNTS, and the other server keeps its single one.
  expect(resourceServers.map(({ scopes }) => scopes.length)).toEqual([3, 1]);
  cleanup();
  await open("identity-domain-create", { as: "adminapprover", params: { domainName: "OPEN_BANKING" } });
  // An expiry of 3600 seconds gives this text: 60 minutes are zero days and "01:00", so the form
  // without days is used.
  await waitFor(() => screen.getByText(/Access Token, 01:00 h/));
});

// The refused cases are plain HTTP, a wildcard in the host, a script and an address without a
// host.
test.each([
  ["https://shop.example/back?x=1", true],
  ["http://shop.example", false],
  ["https://*.shop.example", false],
  ["javascript:alert(1)", false],
  ["https://", false],
])("%s is accepted as a redirect address: %s", (address, safe) => expect(isSafeAddress(address)).toBe(safe));

test("a duration is entered as days and a time", () => {
  // One day and 8:05 are 1925 minutes, or 115500 seconds. Converting back adds the leading zero.
  expect(durationParts(secondsOf(1, "8:05"))).toEqual({ days: 1, time: "08:05" });
  // Nothing entered and an impossible time both give an empty text, not "0".
  expect([secondsOf(null, ""), secondsOf(null, "25:00"), durationText("")]).toEqual(["", "", ""]);
});
