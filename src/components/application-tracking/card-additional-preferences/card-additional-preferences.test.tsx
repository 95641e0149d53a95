/*
 * Drives the pages that follow a submitted credit card application against a simulated bank: card
 * designs, deliveries, membership number and balance transfers. The tests open the application
 * with `followCard`, fill in the sections by their visible labels, and compare the requests
 * recorded by `bank` with what was entered. Request addresses are derived from earlier calls, so a
 * lookup works only after the page has made the matching request. Answers changed with `tell` or
 * `bank.fail` have to be set before the step that requests them.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { baseService } from "@/base-models/service-base";
import { bank, tell } from "@/test/bank";
import { follow } from "@/test/follow";
import { back, beside, choose, enter, pick, press } from "@/test/open";

// The market has to be set before the shared texts are loaded.
vi.hoisted(() => Object.assign(document.documentElement.dataset, { market: "alpha" }));

/** Opens the application for a credit card, whatever its status. */
async function followCard(as?: string) {
  const dashboard = await follow("Credit Cards", "", as);
  // Tests look up the summary request in `bank.calls` right after this function, so the page has
  // to be loaded before it returns.
  await screen.findByText("Offer Name");
  return dashboard;
}

/**
 * Cuts the method and the last segment off the latest delivery request: "GET
 * submissions/1/applications/2/deliveryPreferences" becomes "submissions/1/applications/2". Throws
 * if no such request has been made yet, so the delivery section must have been read first.
 */
const address = () =>
  bank.calls.findLast(({ address }) => address.endsWith("/deliveryPreferences"))!.address.replace(/^\w+ (.*)\/[^/]*$/, "$1");

test("each cardholder can choose a name and design, or return to the standard card", async () => {
  const dashboard = await followCard();
  // In "GET submissions/1/…/summary", the part at index 1 after splitting at the slashes is the
  // submission's ID.
  const submission = bank.calls.findLast(({ address }) => address.endsWith("/summary"))!.address.split("/")[1];
  // Then only the application's summary names the offer.
  tell<{ submission?: object }>(`GET submissions/${submission}`, (told) =>
    told.submission ? { submission: { ...told.submission, offerId: undefined } } : told,
  );
  // The failure applies to one request: the designs are missing at first, and "Try again" below
  // loads them.
  bank.fail(`POST submissions/${submission}/creditCardApplications/backGroundContent`);
  await press("Additional Preferences Additional Information");
  await enter("Name on Card", "Asha & Co");
  await press("Continue");
  expect(await screen.findByText("Please enter a valid card name")).toBeVisible();
  await enter("Name on Card", "Asha Verma");
  await press("Continue"); // not possible while the designs couldn't be loaded
  await press("Try again");
  await screen.findByRole("button", { name: "Sunset" });
  await press("Continue");
  expect(await screen.findByText("Please select a card design")).toBeVisible();
  await press("Sunset");
  await press("Ms Mira Anand Verma");
  // The primary applicant's box comes first, so index 1 is the add-on cardholder's.
  const [, name] = screen.getAllByRole("textbox", { name: "Name on Card" });
  // Typed with a typographic apostrophe, but expected with a plain one in the request below.
  await userEvent.type(name!, "M. O’Brien");
  await press("Ms Mira Anand Verma"); // closes this holder's fields
  await press("Continue");
  // The second holder has a name but no design. Closing the fields doesn't exempt them from the
  // check, and they have to be open again for the second "Forest" button to be found.
  expect(await screen.findByText("Please select a card design")).toBeVisible();
  await userEvent.click(screen.getAllByRole("button", { name: "Forest" })[1]!);
  await press("Continue");
  await screen.findByRole("radiogroup", { name: "Card Delivery" });
  const url = `PUT ${address()}/cardHolderPreferences`;
  // Matching against an array also fixes its length, so this proves that the rejected attempts
  // above sent nothing and that there is one request per holder, the primary applicant's first.
  expect(bank.sent(url)).toMatchObject([
    { embossName: "Asha Verma", cardBackgroundId: "C54P5", userSpecifiedEmbossName: true, applicantRelationshipType: "APPLICANT" },
    { embossName: "M. O'Brien", cardBackgroundId: "C54P4", partyId: { value: "41200099" }, applicantRelationshipType: "ADDON_CARDHOLDER" },
  ]);

  await press(/Card Preferences/);
  await press("Ms Mira Anand Verma Saved");
  // The first deletion is refused, so the name must still be there; the second one goes through
  // and closes the holder's fields.
  bank.fail(url);
  await press("Delete Preferences");
  expect(screen.getAllByRole("textbox", { name: "Name on Card" })[1]).toHaveValue("M. O'Brien");
  await press("Delete Preferences");
  await screen.findByRole("button", { name: "Ms Mira Anand Verma", expanded: false });
  // A deletion is sent as an update of the same record, with its name and design set to null.
  expect(bank.sent(url).at(-1)).toMatchObject({ embossName: null, cardBackgroundId: null, userSpecifiedEmbossName: false });
  await press("Ms Mira Anand Verma"); // opens the fields again without a change
  expect(dashboard.beforeBack?.(), "there are no unsaved entries").toBeUndefined();
  expect(screen.getByRole("button", { name: /Delivery Preferences/ })).toBeEnabled();
  await press("Ms Mira Anand Verma");

  // An uploaded image takes the place of a bank design: the record then carries a document ID,
  // while the name saved earlier is kept.
  await userEvent.upload(screen.getByLabelText("Image On Card"), new File(["x"], "sea.png"));
  await press("Continue");
  expect(await screen.findByText("Successfully uploaded the file")).toBeVisible();
  expect(bank.sent(url).at(-1)).toMatchObject({ embossName: "Asha Verma", documentId: { value: expect.stringMatching(/\w/) } });

  // Choosing a branch and then "Home" leaves the branch in the entries. `branchOf` must drop it on
  // saving, which the check for a missing `cardDeliveryBranch` proves.
  await pick("Branch", "Card Delivery");
  await choose("Select Branch", "Kochi Main Branch");
  await pick("Home", "Card Delivery");
  await pick("Branch", "Pin Delivery");
  // Now refers to the PIN's branch, as the card's own branch field disappeared with the change to
  // "Home".
  await choose("Select Branch", "Kochi Main Branch");
  await pick("Online", "Statement Delivery");
  await press("Continue");
  // The card belongs to no membership programme.
  expect(await screen.findByRole("textbox", { name: "Membership Number" })).toHaveAttribute("readonly");
  const [sent] = bank.sent(`PUT ${address()}/deliveryPreferences`);
  expect(sent).toMatchObject({ cardDeliveryMode: "HOME", pinDeliveryBranch: "1002" });
  expect(sent).not.toHaveProperty("cardDeliveryBranch");
  expect(screen.getByText("No linkages defined")).toBeVisible();
  await press("Continue");
  await waitFor(() => expect(screen.queryByRole("textbox", { name: "Membership Number" })).toBeNull());
  // "Continue" closes the section without sending a membership, since there is no programme to
  // link.
  expect(bank.sent(`PUT ${address()}/membership`)).toEqual([]);
});

test("the primary applicant's card preferences are found even if the bank has stored them under another ID", async () => {
  await followCard();
  // The method stays in front of the address, as `tell` expects it there.
  const application = bank.calls.findLast(({ address }) => address.endsWith("/summary"))!.address.replace("/summary", "");
  // Neither party ID is that of a holder on the page. The applicant's record can still be
  // recognised by its relationship type, but an add-on record can't, as there may be several such
  // holders.
  const cards = [
    { embossName: "Asha V", applicantRelationshipType: "APPLICANT", partyId: { value: "77" } },
    { embossName: "Mira V", applicantRelationshipType: "ADDON_CARDHOLDER", partyId: { value: "78" } },
  ];
  tell(`${application}/cardHolderPreferences`, () => ({ creditCardHolderPreferencesDTO: cards }));
  await press("Additional Preferences Additional Information");
  await press(/Card Preferences/);
  expect(await screen.findByDisplayValue("Asha V")).toBeVisible();
  await press("Ms Mira Anand Verma"); // the stored record belongs to another holder, so it isn't shown
  expect(screen.getAllByRole("textbox", { name: "Name on Card" })[1]).toHaveValue("");
});

test("for a card with a membership programme, the applicant chooses the delivery, and can add the membership number later", async () => {
  const dashboard = await followCard("saver");
  await press("Additional Preferences Additional Information");
  await screen.findByRole("heading", { name: "Primary Card" });
  expect(screen.queryByLabelText("Name on Card")).toBeNull(); // the programme's cards have no choice of design
  await press("Continue");
  await pick("Branch", "Card Delivery");
  await pick("Temporary Address", "Pin Delivery");
  await pick("Post", "Statement Delivery");
  await press("Continue");
  // The PIN's temporary address is still empty as well, but the missing branch alone is enough to
  // keep the section open.
  expect(screen.getByText("Please select a valid bank branch")).toBeVisible();
  await choose("Select Branch", "Kochi Main Branch");
  await choose("Country", "Singapore");
  await enter("City", "Singapore");
  await enter("Zip Code", "018989");
  await enter("Address Line 1", "1 Marina Way");
  await press("Continue");
  await screen.findByLabelText("Membership Number");
  // The branch's own address is sent along with its ID, although nobody typed it. For the PIN, the
  // country's name becomes the code SG and the zip code is sent as `postalCode`.
  expect(bank.sent(`PUT ${address()}/deliveryPreferences`)).toMatchObject([
    {
      cardDeliveryMode: "BRANCH",
      cardDeliveryBranch: "1002",
      cardDeliveryAddress: { line1: "3 Harbour Street", postalCode: "682001" },
      pinDeliveryMode: "CURRENT_ADDRESS",
      pinDeliveryAddress: { country: "SG", postalCode: "018989", line1: "1 Marina Way" },
      statementDeliveryMode: "POST",
    },
  ]);
  await press("Continue"); // without a membership number
  await waitFor(() => expect(screen.queryByLabelText("Membership Number")).toBeNull());
  await press(/Membership Linkages/);
  await enter("Membership Number", "MM12345");
  // The number is entered but not saved, so leaving asks for confirmation. "No" stays on the page
  // and keeps the entry, which the next "Continue" saves.
  await press("Return to Tracker");
  expect(await screen.findByRole("dialog")).toHaveTextContent(/all changes made will be lost/);
  await press("No");
  await press("Continue");
  const membershipName = "Monsoon Air Miles";
  // Skipping the number still saves a record with an empty one; the later entry is a second update
  // of the same address.
  await waitFor(() =>
    expect(bank.sent(`PUT ${address()}/membership`)).toEqual([
      { membershipNumber: "", membershipName },
      { membershipNumber: "MM12345", membershipName },
    ]),
  );
  await dashboard.hideDetails();
  expect(await screen.findByText("MM12345")).toBeVisible();
  expect(await screen.findByText(/Kochi Main Branch, 3 Harbour Street/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Additional Preferences Additional Information" })).toBeNull();
});

test("a section that the list of steps marks as complete is shown as done and doesn't block the next one; without sections, nothing counts as complete", async () => {
  // Keeps the real method before the spy replaces it; calling `baseService.fetchJSON` inside the
  // mock would call the mock again without end.
  const fetch = baseService.fetchJSON.bind(baseService) as (...call: unknown[]) => Promise<{ sections?: object[] }>;
  // The mock reads both variables at every call, so assigning them later changes the following
  // answers. With 1 and Infinity, all sections are kept and the one at index 0 is complete.
  let [complete, most] = [1, Infinity];
  const reads = vi.spyOn(baseService, "fetchJSON").mockImplementation((async (...call: unknown[]) => {
    const { sections, ...rest } = await fetch(...call);
    return { ...rest, sections: sections?.slice(0, most).map((section, at) => ({ ...section, isComplete: at < complete })) };
  }) as typeof baseService.fetchJSON);
  const dashboard = await followCard();
  await press("Additional Preferences Additional Information");
  const following = await screen.findByRole("button", { name: /Delivery Preferences/ });
  expect(following).toBeEnabled();
  const [first] = screen.getAllByRole("button", { name: /Preferences/ });
  expect(within(first!).getByLabelText("Done")).toBeVisible();
  expect(within(following).queryByLabelText("Done")).toBeNull();

  complete = Infinity;
  // Leaving and reopening the page makes it read the sections again, now with the changed marks.
  await dashboard.hideDetails();
  await press("Additional Preferences Additional Information");
  expect(await screen.findByText(/^You have provided all additional details/)).toBeVisible();
  expect(screen.queryByRole("button", { name: /Preferences|Membership/, expanded: true })).toBeNull(); // no section is left to be filled in

  // `slice(0, 0)` leaves an empty list. A check that all sections are complete would hold for it
  // trivially, so the page must treat this case separately.
  most = 0;
  await dashboard.hideDetails();
  await press("Additional Preferences Additional Information");
  expect(await screen.findByText("Please provide additional details for your application")).toBeVisible();
  // The spy sits on the shared service object, so the real method is put back for other tests.
  reads.mockRestore();
});

test("balances can still be transferred to a card that isn't made yet", async () => {
  await followCard();
  await press("Transfer Balance");
  await pick("Yes", "Transfer a balance to my new credit card");
  await choose("Card Issuer Name", "Deccan Cards");
  await enter("Payee Name", "Asha Verma");
  await enter("Card Number", "5111222233335555");
  // One above a round limit, so the amount is refused; 75000 is then accepted.
  await enter("Transfer Amount", "750001");
  await press("Done");
  expect(screen.getByText(/^Please enter at most .*00.00/)).toBeVisible();
  await enter("Transfer Amount", "75000");
  await press("Done");
  await press("Continue");
  // A function, so that `waitFor` filters the calls afresh at each attempt.
  const list = () => bank.calls.filter(({ address }) => /^PUT .*\/balanceTransfer$/.test(address));
  await waitFor(() => expect(list()).toHaveLength(1));
  expect(list()[0]!.body).toMatchObject({
    transferCards: [{ cardIssuerName: "DECCAN", payeeName: "Asha Verma", balanceTransferAmount: 75_000, currencyCode: "INR" }],
  });
  await back();
  await waitFor(async () => expect(await beside("Balance Transfers")).toContain("Yes Transfer Balance"));
  await press("Transfer Balance");
  expect(await screen.findByText(/Deccan Cards, xxxx-xxxx-xxxx-5555/)).toBeVisible();
});
