/*
 * Takes the credit line search through its main path, from narrowing the list to one company to
 * opening a line, and checks that the user's own company stays selectable when the linked ones
 * can't be read. Grants and altered bank answers have to be in place before open, because the
 * screen starts reading as it opens.
 */
import { grants } from "@sandbox/data/account-access";
import { parties } from "@sandbox/data/parties";
import { users } from "@sandbox/data/users";
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, open, press } from "@/test/open";

test("credit lines are listed for all companies or for one, and each shows what was drawn on it", async () => {
  const linked = {
    partyId: parties.company.id.value,
    ownerId: parties.dyeWorks.id.value,
    entries: [{ accountType: "LON" as const, accessStatus: true, accountExclusionDTOs: [] }],
  };
  grants.push(linked, { ...linked, user: users.find(({ userName }) => userName === "maker")! });
  // Removes partyName from the listed lines, so the company name in a row has to come from the
  // customers. An answer without lineLimits keeps its other fields.
  tell<{ lineLimits: object[] }>("GET parties/lineLimit", ({ lineLimits, ...line }) =>
    lineLimits ? { lineLimits: lineLimits.map((one) => ({ ...one, partyName: undefined })) } : line,
  );
  await open("search-credit-line", { as: "maker" });
  expect(await screen.findByRole("row", { name: /MACHINES1 Kaveri Dye Works/ })).toBeVisible();
  await choose("Customer Id", "Kaveri Dye Works");
  await waitFor(() => expect(screen.queryByRole("row", { name: /GUARANTEE1/ })).toBeNull());
  await choose("Customer Id", "Sample Textiles");
  // Limit, utilized and outstanding amount in Indian digit grouping: 25,00,000 less 23,25,000
  // leaves 1,75,000.
  expect(await screen.findByRole("row", { name: /GUARANTEE1 .*25,00,000.00.*23,25,000.00.*1,75,000.00/ })).toBeVisible();
  expect(screen.queryByRole("row", { name: /MACHINES1/ })).toBeNull();
  expect(screen.getByText("₹ 1,25,00,000.00")).toBeVisible();

  await press("WCAP1");
  // The 1,000.00 drawn in USD count as 84,100.00 in the line's currency, a rate of 84.1.
  expect(await screen.findByRole("row", { name: /1003PCF00012.*USD.*\$ ?1,000.00.*84,100.00/ })).toBeVisible();
  expect(screen.getByText("Sample Textiles Ltd")).toBeVisible();
});

test("the user's own company can be chosen even if the linked ones can't be read", async () => {
  bank.fail("GET me/party/relations");
  await open("search-credit-line", { as: "maker" });
  await choose("Customer Id", "Sample Textiles");
  await waitFor(() => expect(bank.calls.at(-1)?.address).toContain("parties/lineLimit?partyId=000900"));
});
