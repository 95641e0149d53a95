/*
 * Tests the steps of a credit card application: delivery, further cards, balance transfers and
 * fees. They share one application and, at the bank, one card account, which is created by
 * whichever step needs it first. The tests therefore open the steps in different combinations, go
 * back and forth between them, and compare what the bank was sent. The calls to one address are
 * kept in order, so their count shows what was repeated, and the last one what is valid now.
 */
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { createJourney } from "@/components/origination/journey-model";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, pick, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

// Has to run before the texts that all families share are imported.
vi.hoisted(() => Object.assign(document.documentElement.dataset, { market: "alpha" }));

/**
 * What the helpers need to open a card application of a retail customer. Only the offer differs
 * between the tests, as it decides which options and limits apply.
 */
const card = (offerId: string) =>
  ({ as: "retail", product: "PGCC1", given: { productClassName: "CREDIT_CARD", offer: { offerId } } }) as const;

async function enterPerson(firstName: string) {
  await choose("Salutation", "Ms");
  await enter("First Name", firstName);
  await enter("Last Name", "Verma");
  // Day, month and year: this is 4 March, which the bank receives as 2001-03-04.
  await enter("Date of Birth", "04/03/2001");
  await choose("Country of Citizenship", "India");
}

/**
 * Fills in the form of one transfer. Done leaves the form open if an entry isn't valid, so that a
 * test can correct it there.
 */
async function enterBalance(issuer: string, number: string, amount: string) {
  await choose("Card Issuer", issuer);
  await enter("Payee Name", "Asha Verma");
  await enter("Card Number", number);
  await enter("Transfer Amount", amount);
  await press("Done");
}

test("within the limits of its offer, a card can have further holders and take over balances", async () => {
  const { application, done } = await openStep("customize-card", card("OF401"));
  const address = `submissions/${application.submissionId}/creditCardApplications`;
  application.offer!.terms!.allowedCurrencies = [{ code: "USD" }, { code: "INR" }]; // the first one is the currency of the card's account
  await pick("Yes", /authorized user/);
  expect(bank.sent(`POST ${address}/account`)).toHaveLength(1); // further cards and transfers require the card's account
  await enterPerson("Mira");
  await press("Done");
  await pick("Yes", /Transfer a balance/);
  // This number has 15 digits, one less than the valid one below.
  await enterBalance("Harbour Bank", "411122223333444", "60000");
  expect(screen.getByText("Please enter a valid card number")).toBeVisible();
  await enter("Card Number", "4111222233334444");
  expect(screen.getByRole("textbox", { name: "Card Number" })).toHaveValue("4111-2222-3333-4444");
  await press("Done");
  await press("Transfer another balance");
  await enterBalance("Malabar Bank", "5111222233335555", "40000.01");
  // The balances together may be half of the highest limit, which is 2 lakh.
  await press("Continue");
  // 60,000 and 40,000.01 exceed 1,00,000 by 0.01. With the 40,000 entered next, the sum is exactly
  // the limit, which is accepted.
  expect(screen.getByText(/up to ₹\s?1,00,000\.00 in all/)).toBeVisible();
  expect(screen.getByRole("button", { name: "Transfer another balance" })).toBeDisabled();
  // The last Edit button on the page belongs to the balance that was entered last.
  await userEvent.click(screen.getAllByRole("button", { name: "Edit" }).at(-1)!);
  await enter("Transfer Amount", "40000");
  await press("Done");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());

  // The applicant's own address. It is expected twice, for the delivery and for the further
  // holder, who lives there unless another address is entered.
  const home = { country: "IN", state: "MH", city: "Pune", postalCode: "411038", line1: "14 Lake View Road" };
  expect(bank.sent(`POST ${address}/account`)).toMatchObject([
    { cardDeliveryMode: "HOME", pinDeliveryMode: "HOME", statementDeliveryMode: "ONLINE", cardDeliveryAddress: home, offerId: "OF401" },
  ]);
  expect(bank.sent(`PUT ${address}/addOnCards`)).toMatchObject([
    {
      addOnCards: [
        {
          applicantDTO: { personalInfo: { salutation: "MS", firstName: "Mira", birthDate: "2001-03-04", permanentResidence: true } },
          submissionId: application.submissionId,
          partyAddresses: [{ type: "RES", status: "CURRENT", postalAddress: home }],
        },
      ],
    },
  ]);
  const payee = { payeeName: "Asha Verma", currencyCode: "INR" };
  // The field shows the number in groups of four, but the bank gets the digits alone.
  const first = { ...payee, cardIssuerName: "HARBOUR", cardId: "4111222233334444", balanceTransferAmount: 60_000 };
  const second = { ...payee, cardIssuerName: "MALABAR", cardId: "5111222233335555", balanceTransferAmount: 40_000 };
  // A function, as it has to look up the latest call each time it's used.
  const transfers = () => bank.sent(`PUT ${address}/balanceTransfer`).at(-1);
  expect(transfers()).toMatchObject({ promoCode: "MOVE50", transferCards: [first, second] });

  // Each list replaces the previous one, so it has to contain all cards in full.
  await userEvent.click(screen.getAllByRole("button", { name: "Edit" }).at(-1)!);
  // A saved number is hidden completely when the form is opened again. If it's left alone, the
  // bank still has to get the full number, not the mask, which the comparison with the second card
  // below checks.
  expect(screen.getByRole("textbox", { name: "Card Number" })).toHaveValue("xxxx-xxxx-xxxx-xxxx");
  await enter("Transfer Amount", "30000");
  await press("Done");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledTimes(2));
  // Saving again keeps using the account from the first time, but sends both lists anew.
  expect(bank.sent(`POST ${address}/account`)).toHaveLength(1);
  expect(transfers()).toMatchObject({ transferCards: [first, { ...second, balanceTransferAmount: 30_000 }] });
  expect(bank.sent(`PUT ${address}/addOnCards`)).toHaveLength(2);
  // By now the further holder is sent with a partyId, so that she is the person saved before.
  expect(bank.sent(`PUT ${address}/addOnCards`)[1]).toMatchObject({ addOnCards: [{ partyId: { value: expect.any(String) } }] });
  expect(within(screen.getByRole("region", { name: "Review" })).getByText("xxxx-xxxx-xxxx-5555")).toBeVisible();

  await pick("No", /Transfer a balance/);
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledTimes(3));
  // Choosing No isn't just left out of the request: the empty list takes back the transfers that
  // were saved.
  expect(bank.sent(`PUT ${address}/balanceTransfer`).at(-1)).toMatchObject({ promoCode: "", transferCards: [] });
});

test("a further holder who has moved recently enters the previous address, too, and is the same in both steps that ask for them", async () => {
  // Applicants get the branches from this service, under either name of the list.
  tell("GET locations/country/all/city/all/branchCode", () => ({}));
  tell("GET locations/branches", ({ addressDTO }) => ({ branchDTOs: addressDTO }));
  // The positions matter below, where the journey counts from 0: card-account is 0, card-addon 1,
  // customize-card 2 and review 4.
  const stages = ["card-account", "card-addon", "customize-card", "card-fees-charges", "review"];
  const { application, journey } = await openStages(stages, card("OF402"));
  const address = `submissions/${application.submissionId}/creditCardApplications`;
  await pick("Branch", "Card Delivery Mode");
  await press("Continue");
  // Without a branch, Continue stays at this step and asks for one.
  expect(screen.getByText("Select a Branch")).toBeVisible();
  await choose("Card Delivery Branch", "Kochi Main Branch");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(1));
  // Card and PIN are delivered independently: only the card goes to the branch, and the PIN's
  // branch is sent as an empty text.
  expect(bank.sent(`POST ${address}/account`)).toMatchObject([
    { cardDeliveryMode: "BRANCH", cardDeliveryBranch: "1002", pinDeliveryMode: "HOME", pinDeliveryBranch: "" },
  ]);

  await pick("Yes", /authorized user/);
  await enterPerson("Mira");
  await pick("No", /my address/);
  // The current and the previous address have fields with the same names, so these are looked up
  // within one section. The options of an open list are searched for on the whole screen.
  const enterHome = async (section: HTMLElement, city: string) => {
    const home = within(section);
    await userEvent.click(home.getByRole("combobox", { name: "Country" }));
    await userEvent.click(await screen.findByRole("option", { name: "Singapore" }));
    for (const [name, text] of Object.entries({ City: city, "Zip Code": "018989", "Address Line 1": "1 Marina Way" }))
      await userEvent.type(home.getByRole("textbox", { name }), text);
    await userEvent.click(home.getByRole("combobox", { name: "Accommodation Type" }));
    await userEvent.click(await screen.findByRole("option", { name: "Rented" }));
  };
  const sectionOf = async (name: string) => (await screen.findByRole("heading", { name })).closest("section")!;
  await enterHome(await sectionOf("Residential Address"), "Singapore");
  // Counted from today, the stay began on 1 January of this year, so it is less than a year long
  // whenever the test runs. That is short enough for the first Done to ask for the previous
  // address instead of closing the form.
  const today = new Date();
  await enter("Staying Since", `01/01/${today.getFullYear()}`);
  await press("Done");
  await enterHome(await sectionOf("Previous Residential Address"), "Jurong");
  await press("Done");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(2));
  // Both addresses belong to the same card, told apart by their status: CURRENT for Singapore and
  // PAST for Jurong.
  expect(bank.sent(`PUT ${address}/addOnCards`)).toMatchObject([
    {
      addOnCards: [
        {
          partyAddresses: [
            {
              status: "CURRENT",
              accomodationType: "REN",
              stayingSince: `${today.getFullYear()}-01-01`,
              postalAddress: { city: "Singapore" },
            },
            { status: "PAST", postalAddress: { city: "Jurong" } },
          ],
        },
      ],
    },
  ]);
  await journey.show(4);
  // Once for each of the two addresses, as both were entered as rented.
  expect(await screen.findAllByText("Rented")).toHaveLength(2);
  await journey.show(2);
  // She was entered in card-addon, and customize-card shows her because both steps work on the
  // same list.
  expect(await screen.findByText("Mira Verma")).toBeVisible();
  await press("Delete");
  await pick("No", /authorized user/);
  await press("Continue");
  expect(await screen.findByText(/2,500\.00/)).toBeVisible(); // the bank has no description of this fee
  await journey.show(1);
  // Deleting her in the other step has emptied the list here, and the answer No has arrived, too.
  expect(journey.steps[0]!.entered.value).toMatchObject({ wanted: false, list: [] });
  await journey.show(0);
  // The delivery chosen at the start has survived the changes made in the later steps.
  expect(journey.steps[0]!.entered.value).toMatchObject({ cardDeliveryMode: "BRANCH", cardDeliveryBranch: "1002" });
});

test("if no step asks for the delivery, the card is sent to the applicant's home", async () => {
  const { application } = await openStages(["card-fees-charges", "review"], card("OF402"));
  await press("Continue");
  // Neither of the two steps has fields for the delivery, so these values are defaults, sent when
  // the first one is completed.
  await waitFor(() =>
    expect(bank.sent(`POST submissions/${application.submissionId}/creditCardApplications/account`)).toMatchObject([
      { cardDeliveryMode: "HOME", pinDeliveryMode: "HOME", statementDeliveryMode: "ONLINE" },
    ]),
  );
});

test("if the applicant moves during the application, the cards of everyone at that address are sent to the new one", async () => {
  // The undefined has to follow the spread to override the retail customer. This applicant enters
  // the address in the first step.
  const { application, journey } = await openStages(["contact-info", "card-addon", "review"], { ...card("OF402"), as: undefined });
  await choose("Country", /^India$/);
  await choose("State", "Maharashtra");
  await enter("City", "Pune");
  await enter("Zip Code", "411038");
  await enter("Address Line 1", "14 Lake View Road");
  await enter("Staying Since", "01/02/2015");
  await choose("Accommodation Type", "Own Home");
  await choose("Phone Type", "Mobile");
  await enter("Phone Number", "5125550100");
  await enter("Email", "vikas@example.com");
  await press("Continue");
  await pick("Yes", /authorized user/);
  await enterPerson("Mira");
  await press("Done");
  await press("Continue");
  const address = `submissions/${application.submissionId}/creditCardApplications`;
  await waitFor(() => expect(journey.at).toBe(2));

  await journey.show(0);
  await enter("Address Line 1", "3 Hill Road");
  await press("Continue");
  // The change of address alone causes the second call: the steps about the card aren't opened
  // again in between.
  await waitFor(() => expect(bank.sent(`POST ${address}/account`)).toHaveLength(2));
  // Only the first line has changed, and it has to reach the card, the PIN and the further holder
  // alike. If one were left out, it would go to the old home.
  const home = { city: "Pune", line1: "3 Hill Road" };
  expect(bank.sent(`POST ${address}/account`).at(-1)).toMatchObject({ cardDeliveryAddress: home, pinDeliveryAddress: home });
  expect(bank.sent(`PUT ${address}/addOnCards`).at(-1)).toMatchObject({ addOnCards: [{ partyAddresses: [{ postalAddress: home }] }] });
  await waitFor(() => expect(journey.at).toBe(1));
});

test("deselecting further cards and balance transfers removes them, and the delivery step can be skipped", async () => {
  const { application, journey } = await openStages(["customize-card", "review"], card("OF401"));
  const address = `submissions/${application.submissionId}/creditCardApplications`;
  await pick("Yes", /authorized user/);
  await enterPerson("Mira");
  await press("Done");
  await pick("Yes", /Transfer a balance/);
  await enterBalance("Harbour Bank", "4111222233334444", "60000");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(1));
  // The card and the transfer are saved at the bank by now, so there is something to remove.
  await journey.show(0);
  await pick("No", /authorized user/);
  // The removal is sent as soon as No is picked, without Continue.
  await waitFor(() => expect(bank.sent(`PUT ${address}/addOnCards`).at(-1)).toMatchObject({ addOnCards: [] }));
  await pick("No", /Transfer a balance/);
  await waitFor(() => expect(bank.sent(`PUT ${address}/balanceTransfer`).at(-1)).toMatchObject({ promoCode: "", transferCards: [] }));
  await pick("Yes", /Transfer a balance/);
  // The form is empty, as the previous card was removed at the bank.
  expect(await screen.findByRole("textbox", { name: "Card Number" })).toBeVisible();

  const sections = ["card-account", "card-fees-charges"].map((id) => ({ id, name: id }));
  // The first stage consists of two sections. Skip passes over the delivery, and the fees, which
  // are the second section, come next.
  await openStages([{ id: "card-preferences", name: "", stages: sections }, "review"], card("OF401"));
  await press("Skip");
  expect(await screen.findByText("Application Fees")).toBeVisible();
});

test("if a card has no options, the step says so, and still creates the account whose delivery is chosen in the next one", async () => {
  const { application, journey } = await openStages(["customize-card", "card-account", "review"], card("OF404"));
  await journey.allSteps(); // as when a draft is resumed
  expect(await screen.findByText("No Customization is supported for this offer.")).toBeVisible();
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(1));
  const address = `POST submissions/${application.submissionId}/creditCardApplications/account`;
  expect(bank.sent(address)).toMatchObject([{ cardDeliveryBranch: null, pinDeliveryBranch: null }]); // the applicant hasn't been asked yet
  await pick("Courier", "Statement Delivery Mode");
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(2));
  // This call replaces the defaults from the previous step. "Courier" is sent as POST, while the
  // card still goes to the home.
  expect(bank.sent(address).at(-1)).toMatchObject({ cardDeliveryMode: "HOME", statementDeliveryMode: "POST" });
  expect(await beside("Customize your Card")).toBe("No Customization is supported for this offer.");

  // A new journey has no entries of the first one, so the delivery has to be found again from the
  // application.
  const takenUp = createJourney(application, [{ id: "card-account", name: "" }], { coApp: [], stages: [] });
  await takenUp.show(0);
  expect(takenUp.steps[0]!.entered.value).toMatchObject({ statementDeliveryMode: "POST" });
});
