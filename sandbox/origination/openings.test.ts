/*
 * Checks that applications turn into accounts, loans, deposits and cards with the right terms and
 * bookings. The tests send calls as a certain user, move the bank's date on, and then look at the
 * data that the bank keeps in memory. This data is shared, so each test resets the bank before it
 * does anything with it. To find a new account, a test copies the list of accounts before the
 * decisive step and compares afterwards. Wherever the date is moved, a call to the bank follows
 * before the results are checked.
 */
import { expect, test, vi } from "vitest";
import { bank, send } from "@/test/bank";
import { cheques } from "../accounts/data/cheques";
import { unbilledEntries } from "../cards/data/card-ledger";
import { type Account, accounts, type Deposit, type Loan } from "../data/accounts";
import { inr } from "../data/amounts";
import { type CreditCard, creditCards, debitCards } from "../data/cards";
import { inMonths, later } from "../data/dates";
import { book, ledger } from "../data/ledger";
import { messages } from "../data/mails";
import { parties } from "../data/parties";
import { today } from "../server/clock";
import { confirmed } from "./data/co-applicants";
import { keepDocuments } from "./data/documents";
import { openFor } from "./data/openings";
import { keepRecords, recordsOf, type Submission, submissions } from "./data/submissions";

/**
 * Gives a function that sends calls as one user and returns the body of the answer. The call and
 * the message are part of the comparison, so a failure shows what was refused and why. Where a
 * refusal is expected, tests use send instead.
 */
const caller = (userName: string) => async (call: string, body?: object) => {
  const answer = await send(userName, call, body);
  expect([call, answer.status < 300, answer.body.message?.detail]).toEqual([call, true, undefined]);
  return answer.body;
};

/**
 * Reduces the entries of an account to pairs of text and signed amount. Debits are negative, so a
 * fee of 9,000 appears as -9,000.
 */
const entries = (number: string) =>
  ledger
    .filter(({ key }) => key.accountId === number)
    .map(({ description, transactionType, amount }) => [description, transactionType === "D" ? -amount.amount : amount.amount]);

/** Finds the address of the user's application for a product, in the given status if there is one. */
const placeOf = async (call: ReturnType<typeof caller>, product: string, status?: string) => {
  const { submissions } = (await call("GET submissions")) as { submissions: Submission[] };
  // Submissions without applications are skipped, and only the first application of the others is
  // looked at.
  const found = submissions.find(
    ({ productGroupName, applications: [one] = [] }) => productGroupName === product && one && (!status || one.submissionStatus === status),
  );
  return `submissions/${found!.submissionId.value}/applications/${found!.applications[0]!.applicationId.value}`;
};
/**
 * Compares by identity. The argument must be a copy made before the account opened, since the live
 * list would already contain it. The type is only asserted, so the test has to name the right one.
 */
const opened = <Kind extends Account>(before: readonly Account[]) => accounts.find((account) => !before.includes(account)) as Kind;

test("a loan opens on the terms of its offer, is paid out to the linked account, and takes its instalments and fees from there", async () => {
  bank.reset();
  const retail = caller("retail");
  const place = await placeOf(retail, "New Car Loan");
  // Acceptance has to come first. The three calls that follow are refused until the bank awaits
  // additional information.
  await retail(`PUT ${place}/offers/ACCEPTED`);
  const before = [...accounts];
  const linked = "A4122";
  // The amount is there because the schema requires one. The bank goes by its own fees, so 1 has
  // no effect on the figures below.
  const fee = (id: string, collectionType: string) => ({ id, collectionType, amount: inr(1) });
  await retail(`PUT ${place}/fees`, { fees: [fee("1", "DEFER"), fee("2", "CAPITALIZE")] });
  await retail(`PUT ${place}/repayment`, { settlementAccountMode: "OWN", account: { id: { value: linked } } });
  // The last of the three awaited steps. With it, the loan opens at once, without a change of
  // date.
  await retail(`PUT ${place}/configuration`, { statementRequired: false });
  const loan = opened<Loan>(before);
  // The capitalized fee of 750 is added to the 9,00,000 borrowed. The deferred fee isn't part of
  // the debt.
  expect(loan).toMatchObject({ interestRate: 9.4, outstandingAmount: { amount: 9_00_750 }, maturityDate: later(today(), { months: 60 }) });
  expect(entries(linked).at(-1)).toEqual(["New Car Loan paid out", 9_00_000]);
  const { items } = await retail(`GET accounts/loan/${loan.id.value}/schedule`);
  expect(items).toHaveLength(60);
  // A month's interest at 9.4% is 9,00,750 × 0.094 / 12 = 7,055.88.
  expect(items[0]).toMatchObject({ interest: { amount: 7_055.88 }, installment: { amount: 18_873.44 } });

  // Reaches beyond the first monthly due date, however long the month is, but not as far as the
  // second.
  bank.moveOn(32);
  await retail("GET accounts/loan");
  // The deferred fee is taken by now as well. Other entries and the order don't matter here.
  expect(entries(linked)).toEqual(
    expect.arrayContaining([
      ["New Car Loan installment", -18_873.44],
      ["Processing Fee", -9_000],
    ]),
  );
  // Of the instalment of 18,873.44, interest takes 7,055.88 and 11,817.56 repays the loan:
  // 9,00,750 - 11,817.56 = 8,88,932.44.
  expect(loan.outstandingAmount.amount).toBe(8_88_932.44);
});

test("if an offer waives the processing fee, it's missing from both the total cost and the application's fees", async () => {
  bank.reset();
  const retail = caller("retail");
  const wanted = { requestedAmount: inr(4_00_000), requestedTenure: { years: 3, months: 0 } };
  const vehicleDetails = { purchasePrice: inr(5_00_000) };
  // Goes through a whole application with one offer and returns the total cost, followed by the
  // names of the fees. The cost is read before the application is sent in and the fees afterwards,
  // from another resource, so the test shows whether the two agree.
  const chargedFor = async (offerId: string) => {
    const { submissionId, facilityId } = await retail("POST submissions", { productGroupCode: "PGAUTO1" });
    const address = `submissions/${submissionId.value}`;
    await retail(`POST ${address}/applicants`, { facilityId, productGroupSerialNumber: "1", applicantRelationshipType: "APPLICANT" });
    await retail(`POST ${address}/loanApplications`, { ...wanted, vehicleDetails });
    await retail(`POST ${address}/products/1/selectedOffer`, { offerId });
    const { fundingTableDetailDTO } = await retail(`GET ${address}/fundingTable`);
    await retail(`PUT ${address}`);
    const [{ applicationId }] = (await retail(`GET ${address}/applications`)).applications;
    const { fees } = await retail(`GET ${address}/applications/${applicationId.value}/fees`);
    return [fundingTableDetailDTO[0].totalOutlay.amount, ...fees.map(({ description }: { description: string }) => description)];
  };
  // The price of 5,00,000 plus fees of 4,000 and 750. The first fee is 1% of the 4,00,000
  // borrowed, and it is the one that the other offer waives.
  expect(await chargedFor("OF602")).toEqual([5_04_750, "Processing Fee", "Documentation Fee"]);
  expect(await chargedFor("OF601")).toEqual([5_00_750, "Documentation Fee"]);
});

test("a home loan asks for interest alone at first and then for full instalments, each as often as its holders have chosen", async () => {
  bank.reset();
  const retail = caller("retail");
  const place = await placeOf(retail, "Home Loan", "CONDITIONED");
  const submission = place.split("/applications")[0]!;
  const applied = submissions.find(({ submissionId }) => place.includes(submissionId.value))!;
  // Changes the frequency directly in the stored application. The other members are copied,
  // because the new record takes the place of the old one.
  keepRecords(applied, "loanApplications", { ...recordsOf<object>(applied, "loanApplications"), frequency: "QUARTERLY" });
  await retail(`POST ${submission}/products/1/selectedOffer`, { offerId: "OF701" });
  // Uses the application's number as the holder's, which the address accepts as well as an
  // applicant's.
  const account = `${submission}/applicants/${place.split("/").at(-1)}/accountConfiguration/loans`;
  const { loanAccountConfigurationDTO: proposed } = await retail(`GET ${account}`);
  const [principal] = proposed.loanAccountConfigStageDetails;
  // The proposed account has to take over the frequency from the application.
  expect(principal.frequencies).toBe("QUARTERLY");
  const { loanApplicationOfferDetails } = await retail(`GET ${submission}/products/1/offers/OF701`);
  // The code of the interest stage is looked up in the terms of the offer, since the proposal is
  // read here for its first stage only.
  const { stageCode } = loanApplicationOfferDetails.stageDetails.find((stage: { stageName: string }) => stage.stageName === "INTEREST");
  const stages = [
    { stageCode, stageName: "INTEREST", tenure: { years: 5, months: 0 }, frequencies: "MONTHLY" },
    { ...principal, tenure: { years: 15, months: 0 }, frequencies: "FORTNIGHTLY" },
  ];
  // The summary belongs to the answer but not to what can be sent, so it is removed before the
  // rest goes back.
  const { accountSummary, ...rest } = proposed;
  // Spread after the proposal in the next call, so these members replace the proposed ones.
  const settled = { interestOnlyPresent: true, redraw: false, statementRequired: false, loanAccountConfigStageDetails: stages };
  await retail(`PUT ${account}`, { loanAccountConfiguration: { ...rest, ...settled } });
  await retail(`PUT ${account}/confirm`);
  // Copied after the account is confirmed, because here the loan opens as soon as the offer is
  // accepted.
  const before = [...accounts];
  await retail(`PUT ${place}/offers/ACCEPTED`);
  const loan = opened<Loan>(before);
  const { items } = await retail(`GET accounts/loan/${loan.id.value}/schedule`);
  const turn = inMonths(today(), 60);
  // The last of 60 monthly payments, five years of interest alone. Nothing is repaid, so the
  // payment equals the interest.
  expect(items[59]).toMatchObject({ dueDate: turn, principal: { amount: 0 }, installment: { amount: 31_500 } });
  // The first fortnightly instalment, due 14 days later. The debt is still the same, so a year's
  // interest of 3,78,000 gives 31,500 when divided by 12 and 14,538.46 when divided by 26.
  expect(items[60]).toMatchObject({ dueDate: later(turn, { days: 14 }), interest: { amount: 14_538.46 } });
  // With -2 digits, the amount may differ from 20,300 by less than 50.
  expect(items[60].installment.amount).toBeCloseTo(20_300, -2);
});

test("a deposit that was applied for opens on the next day, paid from the chosen account", async () => {
  bank.reset();
  const retail = caller("retail");
  const { submissionId, facilityId } = await retail("POST submissions", { productGroupCode: "PGTD1", offerId: "OF301" });
  const address = `submissions/${submissionId.value}`;
  const relation = { facilityId, productGroupSerialNumber: "1", applicantRelationshipType: "APPLICANT" };
  const { applicantId } = await retail(`POST ${address}/applicants`, relation);
  const amount = inr(50_000);
  await retail(`POST ${address}/loanApplications`, {
    requestedAmount: amount,
    requestedTenure: { years: 1, months: 0 },
    frequency: "QUARTERLY",
  });
  await retail(`POST ${address}/applicants/${applicantId.value}/accountFunding`, {
    fundingType: "DDAO",
    selectedLinkedAccount: { id: { value: "100100004121", displayValue: "" } },
    savingsAccountConfiguration: { settlementMode: { txnAmount: amount } },
  });
  await retail(`PUT ${address}`);
  // Copied after the application is sent in. A deposit that opened right away would be in the
  // copy, and the test would fail.
  const before = [...accounts];
  bank.moveOn(1);
  await retail("GET accounts/deposit"); // it opens even if the application isn't looked at
  // The amount at maturity equals the amount paid in, so it includes no interest.
  expect(opened<Deposit>(before)).toMatchObject({
    currentPrincipalAmount: amount,
    interestRate: 7.1,
    tenure: { years: 1 },
    maturityAmount: amount,
  });
  expect(entries("100100004121")).toContainEqual(["First payment to a new account", -50_000]);
});

test("an account can't pay for more applications than its balance allows, and if the money is spent later, the applicant is told once why the deposit waits", async () => {
  bank.reset();
  const careful = caller("careful");
  const payer = accounts.find(({ partyId, type }) => partyId === parties.ravi.id && type === "CSA")!;
  const balance = payer.availableBalance.amount;
  // Applies for a deposit and names the account that pays for it. The funding is sent without the
  // helper because a refusal is a possible result here: it is returned as its code, or as false if
  // there was none.
  const fund = async (amount: number) => {
    const { submissionId, facilityId } = await careful("POST submissions", { productGroupCode: "PGTD1", offerId: "OF301" });
    const address = `submissions/${submissionId.value}`;
    const relation = { facilityId, productGroupSerialNumber: "1", applicantRelationshipType: "APPLICANT" };
    const { applicantId } = await careful(`POST ${address}/applicants`, relation);
    const txnAmount = { amount, currency: "INR" };
    await careful(`POST ${address}/loanApplications`, { requestedAmount: txnAmount, requestedTenure: { years: 1, months: 0 } });
    const { status, body } = await send("careful", `POST ${address}/applicants/${applicantId.value}/accountFunding`, {
      fundingType: "DDAO",
      selectedLinkedAccount: { id: payer.id },
      savingsAccountConfiguration: { settlementMode: { txnAmount } },
    });
    return { address, refused: status >= 300 && body.message.code };
  };
  // Together the two ask for 10,000 more than the balance, and both are still accepted.
  const [first, second] = [await fund(balance - 10_000), await fund(20_000)];
  expect([first.refused, second.refused]).toEqual([false, false]); // drafts reserve no money
  await careful(`PUT ${first.address}`);
  // The first application now claims all but 10,000 of the balance, so the second, for 20,000,
  // can't be sent in any more.
  expect((await send("careful", `PUT ${second.address}`)).body.message.code).toBe("PERN_FUN_0009");
  // One more than the 10,000 that are left is refused, while exactly 10,000 passes. The limit
  // itself is allowed.
  expect((await fund(10_001)).refused).toBe("PERN_FUN_0009");
  expect((await fund(10_000)).refused).toBe(false);

  // Takes out all but 1,000, after the application was accepted and before the deposit opens.
  book(payer, 1_000 - balance, "Spent");
  const deposits = () => accounts.filter(({ partyId, type }) => partyId === parties.ravi.id && type === "TRD").length;
  const before = deposits();
  // Several days pass, so a message sent on each of them would be noticed.
  bank.moveOn(3);
  await careful("GET submissions");
  expect(deposits()).toBe(before);
  // Comparing with an array of one element also checks the length, so a second message would fail
  // the test.
  expect(messages.filter(({ subject }) => subject === "Application on hold")).toMatchObject([
    { messageBody: expect.stringContaining("The account's balance is too low.") },
  ]);
});

test("both holders reach a joint account", async () => {
  bank.reset();
  const [retail, careful] = [caller("retail"), caller("careful")];
  const { submissionId, facilityId } = await retail("POST submissions", { productGroupCode: "PGSAV1", offerId: "OF101" });
  const address = `submissions/${submissionId.value}`;
  // The stored submission is needed because openFor takes the record, not its number.
  const own = submissions.find((one) => one.submissionId.value === submissionId.value)!;
  // Enters the second holder as confirmed directly, before both are registered below.
  confirmed.set(submissionId.value, parties.ravi);
  for (const applicantRelationshipType of ["APPLICANT", "CO_APPLICANT"])
    await retail(`POST ${address}/applicants`, { facilityId, productGroupSerialNumber: "1", applicantRelationshipType });
  const before = [...accounts];
  // Opens the account without the application being sent in first.
  openFor(own);
  const { id } = opened(before);
  // Reads the list as the second holder, who didn't start the application. The first holder's view
  // is checked afterwards and must name the other one.
  const numbers = async () => (await careful("GET accounts/demandDeposit")).accounts.map((account: Account) => account.id.value);
  expect(await numbers()).toContain(id.value);
  expect(await retail(`GET accounts/demandDeposit/${id.value}`)).toMatchObject({
    demandDepositAccountDTO: { jointHolders: ["Ravi Menon"] },
  });
});

test("a new account comes with the card and the cheques that were ordered with it", async () => {
  bank.reset();
  const retail = caller("retail");
  const { submissionId, facilityId } = await retail("POST submissions", { productGroupCode: "PGSAV1", offerId: "OF101" });
  const address = `submissions/${submissionId.value}`;
  const relation = { facilityId, productGroupSerialNumber: "1", applicantRelationshipType: "APPLICANT" };
  const { applicantId } = await retail(`POST ${address}/applicants`, relation);
  const wanted = { debitCardRequired: true, embossName: "ASHA V", cardType: "GOLD", chequeBookRequired: true, chequeBookLeaves: "50" };
  await retail(`POST ${address}/applicants/${applicantId.value}/accountConfiguration`, { accountHolderPreferenceDTO: [wanted] });
  // The card and the cheques are ordered by now, and sending in the application opens the account
  // at once. The date isn't moved in this test.
  const before = [...accounts];
  await retail(`PUT ${address}`);
  const { id } = opened(before);
  // Works for any records that carry an account's number, so cards and cheques share it.
  const own = <Record extends { accountId: { value: string } }>(records: readonly Record[]) =>
    records.filter(({ accountId }) => accountId.value === id.value);
  expect(own(debitCards)).toMatchObject([{ cardHolderName: "ASHA V", cardType: "GOLD", cardStatus: "ISSUED" }]);
  // Each leaf of the book is a record of its own.
  expect(own(cheques)).toHaveLength(50);
});

test("a new credit card and its add-on card are listed under the chosen names, with the balance transfer and e-statements", async () => {
  bank.reset();
  const retail = caller("retail");
  const place = await placeOf(retail, "Credit Cards", "APPROVED");
  // A function, because the list is read twice: before the cards exist and after they have opened.
  const names = async () => (await retail("GET accounts/cards/credit")).creditcards.map(({ ownerName }: CreditCard) => ownerName);
  const before = await names();
  const { coApplicants } = await retail(`GET ${place}/summary`);
  // The summary calls the number applicantId, while the preferences expect it as partyId.
  const [{ applicantId: partyId, applicantRelationshipType }] = coApplicants;
  const looks = { embossName: "ASHA V", userSpecifiedEmbossName: true, cardBackgroundId: "C5410" };
  await retail(`PUT ${place}/cardHolderPreferences`, { ...looks, partyId, applicantRelationshipType });
  const submission = submissions.find(({ submissionId }) => place.includes(submissionId.value))!;
  // Puts the balance transfer directly into the stored application instead of sending it.
  keepRecords(submission, "balanceTransfer", { transferCards: [{ cardIssuerName: "DECCAN", balanceTransferAmount: 20_000 }] });
  const address = { line1: "12 Station Road", city: "Pune", state: "MH", country: "IN", postalCode: "411001" };
  await retail(`PUT ${place}/deliveryPreferences`, {
    cardDeliveryMode: "BRANCH",
    cardDeliveryBranch: "1001",
    pinDeliveryMode: "BRANCH",
    pinDeliveryBranch: "1001",
    cardDeliveryAddress: address,
    pinDeliveryAddress: address,
    statementDeliveryMode: "ONLINE",
  });
  bank.moveOn(1);
  // Both sides are sorted because the order isn't of interest. A card that is missing, superfluous
  // or listed twice still fails.
  expect((await names()).sort()).toEqual([...before, "ASHA V", "Mira Verma"].sort());
  const card = creditCards.find(({ ownerName }) => ownerName === "ASHA V")!;
  // The transfer must be the only unbilled entry, and its text shows the issuer's name, not the
  // code that was stored.
  expect(unbilledEntries(card)).toMatchObject([{ description: "Balance taken over from Deccan Cards" }]);
  // Nothing else in this test asks for e-statements but the delivery mode ONLINE above.
  expect(await retail(`GET accounts/cards/credit/${card.creditCard.value}/preferences/eStatement`)).toMatchObject({ status: "S" });
});

test("if the app asks for documents only, loans and cards open by themselves at the end of the day", async () => {
  bank.reset();
  const retail = caller("retail");
  // Applies for a product and returns the function that sends the documents. With late set, the
  // application goes in without them, and the test can send them when it wants.
  const applyFor = async (productGroupCode: string, offerId: string, wanted: object, late = false) => {
    const { submissionId, facilityId } = await retail("POST submissions", { productGroupCode, offerId });
    const address = `submissions/${submissionId.value}`;
    const relation = { facilityId, productGroupSerialNumber: "1", applicantRelationshipType: "APPLICANT" };
    const { applicantId } = await retail(`POST ${address}/applicants`, relation);
    await retail(`POST ${address}/loanApplications`, wanted);
    const slip = { contentId: { value: "1", displayValue: "1" }, categoryId: "INCOME", documentType: "SALARY_SLIP", documentName: "slip" };
    const submission = submissions.find((one) => one.submissionId.value === submissionId.value)!;
    // Stores the salary slip directly with the submission, under the number of the applicant whom
    // it belongs to.
    const sendPapers = () => keepDocuments(submission, [{ ...slip, applicantId: applicantId.value }]);
    if (!late) sendPapers();
    await retail(`PUT ${address}`);
    return sendPapers;
  };
  const amount = inr(2_00_000);
  const loan = { requestedAmount: amount, requestedTenure: { years: 2, months: 0 } };
  await applyFor("PGPL1", "OF501", loan);
  await applyFor("PGCC1", "OF401", {});
  // The same loan once more, but without documents, so it mustn't open with the others.
  const sendPapers = await applyFor("PGPL1", "OF501", loan, true);
  const before = [...accounts];
  const count = async () => (await retail("GET accounts/cards/credit")).creditcards.length;
  const cards = await count();
  bank.moveOn(1);
  await retail("GET accounts/loan");
  // The one new account is the loan with documents. The card is counted separately below, and the
  // other loan still waits.
  expect(accounts.length).toBe(before.length + 1); // applications that have waited since earlier days still wait
  expect(opened<Loan>(before)).toMatchObject({ interestRate: 11.25, outstandingAmount: amount });
  expect(await count()).toBe(cards + 1);
  // From here on nothing is missing for the second loan either, so the next end of day can open
  // it.
  sendPapers();
  bank.moveOn(1);
  await retail("GET accounts/loan");
  // Counts loans from the start: one opened on the first day and the other on the second.
  expect(accounts.filter(({ type }) => type === "LON").length).toBe(before.filter(({ type }) => type === "LON").length + 2);
  bank.moveOn(30);
  await retail("GET accounts/loan");
  // By now 31 days have passed since the first loan opened. The fee is 1% of 2,00,000, and it
  // isn't part of the debt checked above.
  expect(entries("100100004121")).toContainEqual(["Processing Fee", -2_000]);
});

// Runs the same loan with two accounts for settlement. With the first, payout and repayment appear
// in its entries. With the second, nothing may be booked to the first.
test.each([
  [
    "100500009511",
    [
      ["Payday Loan paid out", 400],
      ["Payday Loan installment", -460],
    ],
  ],
  ["000123456789", []],
] as const)("a payday loan ends when due, on the disclosed terms, and is settled by account %s", async (accountNumber, settled) => {
  // Set before the reset, so that everything from there on takes place in this market.
  vi.stubEnv("MARKET", "gamma");
  bank.reset();
  const texan = caller("texan");
  const { submissionId, facilityId } = await texan("POST submissions", { productGroupCode: "PGPAY1", state: "TX" });
  const address = `submissions/${submissionId.value}`;
  const relation = { facilityId, productGroupSerialNumber: "1", applicantRelationshipType: "APPLICANT" };
  await texan(`POST ${address}/applicants`, relation);
  const nextPayDate = later(today(), { days: 11 });
  await texan(`POST ${address}/loanApplications`, { requestedAmount: { amount: 400, currency: "USD" }, nextPayDate });
  const bankName = "Lone Star Bank";
  await texan(`POST ${address}/settlementDetails`, { accountNumber, routingNumber: "111000025", bankName, accountType: "CHECKING" });
  const before = [...accounts];
  // Opens the loan directly from the stored submission, without sending in the application.
  openFor(submissions.find((one) => one.submissionId.value === submissionId.value)!);
  const loan = opened<Loan>(before);
  // Repaying 460 for 400 costs 60, or 15% for 11 days. Over a year that is 15 × 365 / 11 =
  // 497.73%.
  expect(loan).toMatchObject({ maturityDate: nextPayDate, interestRate: 497.73, outstandingAmount: { amount: 400, currency: "USD" } });
  // One day past the due date, which is 11 days after the start.
  bank.moveOn(12);
  await texan("GET accounts/loan");
  // Looks at the same account in both cases, whichever was given for settlement. The filter leaves
  // out entries that have nothing to do with this loan.
  expect(entries("100500009511").filter(([text]) => `${text}`.startsWith("Payday"))).toEqual(settled);
  // The loan is the bank's own record and not a copy, so it shows the new status without being
  // read again.
  expect(loan.status).toBe("CLOSED");
});
