/*
 * Checks virtual entities and remitter IDs at three levels: through the screens, through requests
 * sent directly to the test bank, and through the plain functions that compare ranges. The
 * founder's new entity succeeds at once, while the maker's change waits for approval and is then
 * looked at as a request. The tables at the end pin down the range rules on which the form for
 * remitter IDs relies.
 */
import { day } from "@sandbox/data/dates";
import { cleanup, screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { isRemitterRange, remittersOverlap } from "@/records/remitter-ranges";
import { bank, send } from "@/test/bank";
import { agree, choose, enter, open, openNewestRequest, press, rowOf } from "@/test/open";

test("an entity is created, and can't be deleted as long as it has accounts", async () => {
  await open("virtual-entity-create", { as: "founder" });
  await enter("Virtual Entity ID", "ENT2001");
  await enter("Entity Name", "Sample Textiles, Online");
  await choose("Identification Type", "Passport");
  await enter("Identification Number", "Z2001001");
  // A passport number is entered first so that there is something to clear when the type changes
  // to Tax ID.
  await choose("Identification Type", "Tax ID");
  expect(screen.getByRole("textbox", { name: "Identification Number" })).toHaveValue(""); // it belonged to the passport
  await enter("Identification Number", "AAACS2001K");
  await press("Save");
  await press("Confirm");
  await screen.findByText(/successful/i);
  // toMatchObject compares just the fields listed here. kycRequired and frequency were never
  // touched, so this also checks the initial values of the form.
  expect(bank.sent("POST virtualEntities").at(-1)).toMatchObject({
    virtualEntityId: "ENT2001",
    kycRequired: false,
    frequency: "monthly",
  });
  cleanup();

  await open("virtual-entity-create", { as: "founder", params: { virtualEntityId: "ENT1001" } });
  await press("Delete");
  await agree("Delete");
  await screen.findByText("Delete the virtual accounts of this entity first.");
});

test("an approver sees what has changed about an entity", async () => {
  await open("virtual-entity-search", { as: "maker" });
  await press("Search");
  expect(await rowOf(/Exports/)).toHaveTextContent("ENT1002");
  await userEvent.click(within(await rowOf(/Exports/)).getByRole("button", { name: /Exports/ }));
  await press("Edit");
  await enter("Email", "exports@example.com");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest();
  expect(await screen.findByText("exports@example.com")).toBeVisible();
  expect(screen.queryByText("Closed")).toBeNull();
});

test("several remitter IDs can be created at once, but none twice, not even within a range", async () => {
  await open("virtual-identifiers-create", { as: "maker" });
  await choose("Remitter List ID", "RML01");
  await press("Submit");
  await screen.findByText("You must create at least one Remitter ID to proceed.");
  // The second entry, EAST020 alone, equals the last ID of the range EAST001 to EAST020, so the
  // clash shows that the end of a range belongs to it. Both entries are valid for a single day,
  // which the form accepts because it rejects only an end before the start.
  for (const [first, last] of [
    ["EAST001", "EAST020"],
    ["EAST020", ""],
  ]) {
    await press("Add Remitter ID");
    await enter("Remitter ID", first!);
    if (last) await enter("Range", last);
    await enter("Valid From", "01/01/2040");
    await userEvent.tab();
    await enter("Valid To", "01/01/2040");
    await userEvent.tab();
    await press("Done");
  }
  await press("Submit");
  await screen.findByText("You cannot create duplicate Remitter ID");
});

test("a remitter ID is active up to and including its last day", async () => {
  // slice(0, 10) keeps the date and drops the time. With validTo two days ahead, moving on by 2
  // lands on the last day, which is still active; one more day makes the ID inactive.
  const entry = { remitterId: "FAIR", validFrom: day(0).slice(0, 10), validTo: day(2).slice(0, 10) };
  await send("founder", "POST virtualIdentifiers", { remitterListId: "RML01", remitterIds: [entry] });
  // A function rather than a value, so that each call asks the bank again after its clock has
  // moved.
  const status = async () => (await send("maker", "GET virtualIdentifiers?remitterId=FAIR")).body.jsonNode.data[0].status;
  bank.moveOn(2);
  expect(await status()).toBe("active");
  bank.moveOn(1);
  expect(await status()).toBe("inactive");
});

// A range needs the same prefix, a number in both IDs and an end that isn't before the start. The
// 20-digit pair differs only in its last digit: as ordinary JavaScript numbers both would round to
// the same value, so the comparison has to be exact.
test.each([
  ["SHOP001", "SHOP050", true],
  ["SHOP050", "SHOP001", false],
  ["SHOP001", "STALL050", false],
  ["SHOP", "SHOP9", false],
  ["90001234500000000001", "90001234500000000002", true],
])("%s to %s is a range: %s", (remitterId, remitterIdTo, expected) => {
  expect(isRemitterRange({ remitterId, remitterIdTo })).toBe(expected);
});

// Ranges include their ends, so A001 to A010 shares A010 but not A011. Case makes no difference
// (a005 lies within A001 to A010), an empty end means a single ID, and long numbers must not be
// rounded into a match.
test.each([
  [["A001", "A010"], ["A010", ""], true],
  [["A001", "A010"], ["a005", "A007"], true],
  [["A001", "A010"], ["A011", "A020"], false],
  [["A001", "A010"], ["B005", ""], false],
  [["NORTH", ""], ["North", ""], true],
  [["90001234500000000001", ""], ["90001234500000000002", ""], false],
] as const)("%j and %j share an ID: %s", ([remitterId, remitterIdTo], [otherId, otherTo], expected) => {
  expect(remittersOverlap({ remitterId, remitterIdTo }, { remitterId: otherId, remitterIdTo: otherTo })).toBe(expected);
});
