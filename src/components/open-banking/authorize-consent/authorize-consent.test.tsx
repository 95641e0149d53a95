/*
 * Drives the consent page against a simulated bank and checks where the browser would be sent
 * afterwards. `ask` opens the page for a request, `press` answers it, and the result is read from
 * two records: `bank.calls`, the calls that reached the bank, and `left`, the addresses passed to
 * `location.assign`. Both allowing and denying end in such an address, with either a code or an
 * error in its query.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { authViewModel } from "@/base-models/second-factor";
import { bank, tell } from "@/test/bank";
import { giveCode, open, press } from "@/test/open";

/**
 * One spy serves all tests, so those that expect nobody to leave call `mockClear` just before the
 * press that matters.
 */
const left = vi.spyOn(location, "assign").mockImplementation(() => {});
/**
 * The default state contains a slash and equals signs, which shows whether it survives the trip as
 * a query value: "st/C-1001==" must come back as "st%2FC-1001%3D%3D".
 */
const ask = (consentId: string, state = `st/${consentId}==`) => open("authorize-consent", { params: { consentId, state } });
/**
 * The pattern has no end anchor, so "code=grant-C-1005" matches even if a state follows it.
 */
const way = (query: string) => expect.stringMatching(new RegExp(`/sandbox/portal/.*\\?${query}`));

test("an application can only read the accounts that the customer ticks, and the customer sees until when", async () => {
  await ask("C-1001");
  const accounts = await screen.findAllByRole("checkbox");
  for (const account of accounts) expect(account).not.toBeChecked();
  expect(screen.getByText(/Household Book will access your information .* until: \d/)).toBeVisible();
  await press("Allow");
  // With nothing ticked, pressing the button must not reach the bank. The same press succeeds
  // below, once an account is ticked.
  expect(bank.calls.some(({ address }) => address.includes("authz"))).toBe(false);
  await userEvent.click(accounts[0]!);
  await press("Allow");
  await waitFor(() => expect(left).toHaveBeenLastCalledWith(way("code=grant-C-1001&state=st%2FC-1001%3D%3D")));
});

test("if the customer uses one-time codes, an application gets access only after the code was entered", async () => {
  await open("authorize-consent", { as: "careful", params: { consentId: "C-1005", state: "st/C-1005==" } });
  await userEvent.click((await screen.findAllByRole("checkbox"))[0]!);
  left.mockClear();
  await press("Allow");
  // Waiting until a code is asked for gives the next line its meaning: without it, the check could
  // pass merely because the bank hadn't answered yet.
  await waitFor(() => expect(authViewModel.get()).toBeDefined());
  expect(left).not.toHaveBeenCalled();
  await giveCode();
  await waitFor(() => expect(left).toHaveBeenLastCalledWith(way("code=grant-C-1005")));
});

test("a payment can't be allowed without an account, and can be denied", async () => {
  await ask("C-1002");
  expect(await screen.findByText("₹ 2,499.00")).toBeVisible();
  expect(screen.getAllByText("Garden & Home")).toHaveLength(2); // as the application and as the merchant
  await press("Allow");
  expect(bank.calls.some(({ address }) => address.includes("authz"))).toBe(false);
  await press("Deny");
  await waitFor(() => expect(left).toHaveBeenLastCalledWith(way("error=access_denied&state=st%2FC-1002%3D%3D")));
});

test("a request that has expired, is for another customer or is incomplete can't be allowed", async () => {
  // C-1005 is the request that the customer "careful" can allow in the test above. Here it's
  // opened as the default customer, so the bank doesn't find it.
  for (const [consentId, told] of [
    ["C-1003", /has expired/],
    ["C-1005", /no such request/],
  ] as const) {
    await ask(consentId);
    expect(await screen.findByText(told)).toBeVisible();
    expect(screen.queryByRole("button", { name: "Allow" })).toBeNull();
    // Removes the page just checked, so that the next round's queries can't find its texts.
    document.body.replaceChildren();
  }
  // The request itself is valid, so the message can only come from the empty state.
  await ask("C-1001", "");
  expect(await screen.findByText(/start again/)).toBeVisible();
});

test("if the bank returns no address to continue at, the customer reads that their decision was saved", async () => {
  // Strips the answer down to the accounts. Without `touchPointName`, the page has to use its
  // general wording for the application.
  tell("GET accounts?consentId", ({ accounts }) => ({ accounts }));
  tell("DELETE accounts/C-1001", () => ({}));
  await ask("C-1001");
  expect(await screen.findByText(/share information with the application you came from/)).toBeVisible();
  left.mockClear();
  await press("Deny");
  expect(await screen.findByText(/Your answer has been saved/)).toBeVisible();
  expect(left).not.toHaveBeenCalled();
});
