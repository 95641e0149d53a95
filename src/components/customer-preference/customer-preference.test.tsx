/*
 * Follows staff through finding, changing and creating a company's preferences in the sandbox
 * bank, and compares the outcome with the bank's own records. A change by the maker waits for
 * approval, while one by the approver is saved at once, so the user passed to find() decides which
 * path a test takes. Several checks concern the file encryption key, which must not show up on the
 * page or in what is stored along the way.
 */
import { preferencesOf } from "@sandbox/data/party-preferences";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { PartyPreferences } from "@/records/party-preferences";
import { bank, tell } from "@/test/bank";
import { choose, enter, flip, open, openNewestRequest, pick, press, sentBack } from "@/test/open";

/**
 * Removes the page drawn before, as a test may call this several times with different users, and
 * leftovers would be matched too.
 */
async function find(partyId: string, as: string) {
  cleanup();
  await open("preference-base", { as });
  await enter("Customer ID", partyId);
  await press("Fetch");
}

/**
 * Looks the field up anew for each use and waits for it, because the form draws its fields only
 * after its lists have loaded.
 */
const keyField = () => screen.findByLabelText("File Encryption Key");
/**
 * Typing adds to what the field already holds, so it is emptied first.
 */
const type = async (text: string) => {
  await userEvent.clear(await keyField());
  await userEvent.type(await keyField(), text);
};

test("staff change a company's preferences without seeing its file encryption key, which stays unless another is entered", async () => {
  // Kept from before the change, to compare with the key after approval.
  const key = preferencesOf("000900")!.fileEncryptionKey!;
  await find("000900", "adminmaker");
  await press("Edit");
  expect(await keyField()).toHaveValue("");
  // The first key has only 15 characters; the second has 16, but one is a hyphen. A grace period
  // of 31 days is refused as well, whereas 30 is accepted below.
  for (const [wrong, days] of [
    ["a1b2c3d4e5f6g7h", "31"],
    ["a1b2c3d4-5f6g7h8", "31"],
  ] as const) {
    await type(wrong);
    await enter("Grace Period", days);
    await press("Review");
    await screen.findByText("Please enter a 16 character alphanumeric file encryption key or keep it as empty.");
    await screen.findByText("Please enter valid period");
  }
  // An empty key field is valid and means that the key stays as it is.
  await userEvent.clear(await keyField());
  await enter("Grace Period", "30");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");

  await openNewestRequest("adminapprover");
  for (const text of ["Sample Textiles Ltd", "30 Days", "Corporate, All Users"])
    expect((await screen.findAllByText(text))[0]).toBeVisible();
  await press("Approve");
  // The key is unchanged although the form never showed it.
  await waitFor(() => expect(preferencesOf("000900")).toMatchObject({ gracePeriod: 30, fileEncryptionKey: key, version: 2 }));

  await find("000900", "adminapprover");
  await press("Edit");
  await type("NewKey0123456789");
  // Turns the administrator facility off. The last check of this test shows that the maximum
  // number of users and the roles disappear from the record with it.
  await flip(/Corporate Administrator/);
  await press("Review");
  await screen.findByText("A new key");
  await press("Confirm");
  await screen.findByText("Party Preferences Maintenance saved successfully.");
  expect(preferencesOf("000900")!.fileEncryptionKey).toBe("NewKey0123456789");
  expect(JSON.stringify(transactions)).not.toContain("NewKey"); // approvers can read these
  expect(preferencesOf("000900"), "removed together with the administrator facility").toMatchObject({
    maximumUsers: undefined,
    allowedRoles: [],
  });
});

test("if a bank returns the key but no version, the key is sent back unchanged", async () => {
  const { fileEncryptionKey } = preferencesOf("000900")!;
  // Answers with the key itself, but with neither a version nor the flag that says whether there
  // is a key.
  tell("GET parties/000900/preferences", ({ partyPreferencesDTOs: told }: { partyPreferencesDTOs: PartyPreferences }) => ({
    partyPreferencesDTOs: { ...told, version: undefined, hasFileEncryptionKey: undefined, fileEncryptionKey },
  }));
  await find("000900", "adminapprover");
  await press("Edit");
  expect(await keyField()).toHaveValue("");
  await enter("Grace Period", "29");
  await press("Review");
  await press("Confirm");
  // The user entered no key, yet the request has to contain the old one, or this bank would lose
  // it.
  await waitFor(() => expect(bank.sent("PUT parties/000900/preferences")).toMatchObject([{ fileEncryptionKey, gracePeriod: 29 }]));
  // Here the browser does hold the key, so this makes sure that the page still doesn't show it.
  expect(document.body).not.toHaveTextContent(fileEncryptionKey!);
});

test("preferences without approval flow and grace period can be viewed and changed without adding them", async () => {
  const lacking = { approvalFlow: undefined, gracePeriod: undefined };
  // Overwrites both fields in the sandbox's record with undefined. The same object is part of the
  // expectation at the end, which proves that changing another field didn't add them.
  Object.assign(preferencesOf("000900")!, lacking);
  await find("000900", "adminmaker");
  await screen.findByText("Forex Deal Creation");
  // This query doesn't wait, so it must come after a text of the loaded page has been found;
  // before that, it would succeed on an empty page.
  expect(screen.queryByText("Grace Period")).toBeNull();
  await press("Edit");
  await enter("Allowed number of user creation", "30");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  await screen.findByText("Forex Deal Creation");
  expect(screen.queryByText("Grace Period")).toBeNull();
  await press("Approve");
  await waitFor(() => expect(preferencesOf("000900")).toMatchObject({ maximumUsers: 30, ...lacking }));
});

test("preferences can be created for a company, but not for a person", async () => {
  await find("000412", "adminapprover");
  // The selector accepts the text only inside an alert.
  await screen.findByText("Customer Profile applies only for Corporate User.", { selector: "[role=alert] *" });

  // This company has no preferences yet, so the page asks whether to create them, and "Yes" opens
  // the form.
  await find("000933", "adminapprover");
  await screen.findByText(/Party Preference Does Not Exist/);
  await press("Yes");
  // Reviewing the untouched form shows that a new record needs a grace period.
  await press("Review");
  await screen.findByText("Please enter valid period");
  await pick("Enabled");
  await choose("Approval Flow", "Parallel");
  await enter("Grace Period", "3");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Party Preferences Maintenance saved successfully.");
  expect(preferencesOf("000933")).toMatchObject({ partyName: "Malwa Cotton Mills", channelAccess: true, approvalFlow: "PARALLEL" });
});

test("a new key isn't stored with the maker's entries, and has to be entered again if the request is sent back", async () => {
  await find("000900", "adminmaker");
  await press("Edit");
  // Sixteen letters and digits, so the key passes the field's rule.
  await type("SecretKey4567890");
  await enter("Grace Period", "29");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // A function, so that waitFor looks at the latest calls on each attempt.
  const kept = () => JSON.stringify(bank.calls.filter(({ address }) => address.endsWith("/entries")));
  // Entries with the new grace period must have arrived first; otherwise the absence of the key
  // would prove nothing.
  await waitFor(() => expect(kept()).toMatch(/gracePeriod\W+29/));
  expect(kept()).not.toContain("SecretKey");

  await sentBack("adminmaker", "adminapprover");
  expect(await screen.findByText(/enter it again/)).toBeVisible();
  await press("Review");
  // In an ordinary change an empty key field is fine, but this request was meant to set a new key,
  // which is no longer known.
  expect(await keyField()).toBeInvalid();
  await type("SecretKey4567890");
  expect(screen.queryByText(/enter it again/)).toBeNull();
  await press("Review");
  await screen.findByText("A new key");
});
