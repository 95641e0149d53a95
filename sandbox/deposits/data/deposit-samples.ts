/*
 * Fills the sandbox with sample savings accounts, deposits and loans, and gives them a dated
 * history. A deposit is built, added to the shared `accounts` list and then booked, and `partsOf`
 * in deposits.ts reads the booked credits as the amounts that earn interest. The seed step in
 * deposits.ts derives maturity figures and instalment counts from those credits, so it has to run
 * after this one.
 */
import { type Account, accounts, type Deposit, demandDeposit, deposit, loan, type PayoutInstruction } from "../../data/accounts";
import { inr } from "../../data/amounts";
import { day, months } from "../../data/dates";
import { book, openAccount } from "../../data/ledger";
import { identifier, type Party, parties } from "../../data/parties";
import { seed } from "../../server/state";
import { depositProducts } from "./deposit-products";

const productDTO = (productId: string, more: Partial<Account["productDTO"]> = {}) => {
  // The catalogue's name comes first. `more.name` is the fallback for products that aren't
  // deposits: "184" isn't in the catalogue, so its description becomes "Foreign Currency Account"
  // too.
  const name = depositProducts.find((product) => product.productId === productId)?.name ?? more.name ?? "";
  return { productId, name, description: name, ...more };
};

const ownAccount = (number: string, more: Partial<PayoutInstruction> = {}): PayoutInstruction => ({
  type: "O",
  accountId: identifier(number),
  account: number,
  branchId: number.slice(0, 4),
  percentage: 100,
  payoutComponentType: "P",
  ...more,
});

const otherBank = (number: string, more: Partial<PayoutInstruction> = {}): PayoutInstruction => ({
  type: "E",
  accountId: identifier(number),
  account: number,
  percentage: 100,
  payoutComponentType: "P",
  beneficiaryName: "Arun Subramanian",
  networkType: "NEFT",
  clearingCode: "HARB0000303",
  bankName: "Harbour Bank",
  address: { line1: "1 Market Street", city: "Kochi", country: "IN" },
  ...more,
});

/** Opens a sample deposit some months ago and books its first payment. */
function opened(
  party: Party,
  number: string,
  productId: string,
  [run, left]: [number, number],
  rate: number,
  amount: number,
  more: Partial<Deposit> = {},
) {
  const account = deposit(party, number, "", run, left, rate, { productDTO: productDTO(productId), ...more });
  const currency = account.currencyCode;
  // Relabels the hold in the deposit's own currency and keeps its number, so that a dollar deposit
  // doesn't carry a hold in another currency.
  account.holdAmount = { currency, amount: account.holdAmount.amount };
  account.principalAmount = { currency, amount };
  accounts.push(account);
  book(account, amount, account.module === "RD" ? "Installment" : "Opening balance", account.openingDate);
  return account;
}

/** Books the further instalments of a recurring deposit. The last one was paid `until` months ago. */
function instalments(account: Deposit, run: number, until = 0) {
  // Read once, before the loop, while the balance is still the first instalment alone. Calling
  // this after further bookings would make each instalment too large.
  const amount = account.currentBalance.amount;
  for (let ago = run - 1; ago >= until; ago--) book(account, amount, "Installment", months(-ago));
}

/** Sample deposits for each of the bank's rules, with the accounts and loans that they need. */
seed(() => {
  const { tara, company } = parties;
  const savings = demandDeposit(tara, "100400008151", "Savings Account", { holdAmount: inr(15_000) });
  const joint = demandDeposit(tara, "100400008152", "Savings Account", { holdingPattern: "JOINT" });
  const dollars = demandDeposit(tara, "100400008153", "Foreign Currency Account", {
    currencyCode: "USD",
    holdAmount: { amount: 0, currency: "USD" },
    productDTO: productDTO("184", { name: "Foreign Currency Account", type: "RFC" }),
  });
  const external = demandDeposit(tara, "100400008154", "Savings Account", {
    productDTO: productDTO("182", { name: "NRE Savings Account", type: "NRE" }),
  });
  const ordinary = demandDeposit(tara, "100400008155", "Savings Account", {
    productDTO: productDTO("183", { name: "NRO Savings Account", type: "NRO" }),
  });
  accounts.push(savings, joint, dollars, external, ordinary);
  for (const [account, amount] of [
    [savings, 640_000],
    [joint, 85_000],
    [dollars, 12_500],
    [external, 310_000],
    [ordinary, 45_500],
  ] as const)
    book(account, amount, "Opening balance", months(-12));
  // Her pension and her living costs.
  for (const [daysAgo, amount, description] of [
    [22, 38_000, "Pension"],
    [20, -30_620, "Rent"],
    [13, -2_480, "Medicines"],
    [8, -3_650, "Groceries"],
    [2, -1_250, "Mobile and broadband"],
  ] as const)
    book(savings, amount, description, day(-daysAgo));

  // Spread into several deposits below, which hands on the same array each time. Replace a
  // deposit's instructions as a whole instead of editing them in place.
  const toSavings = { payoutInstructions: [ownAccount("100400008151")] };
  // Type "P" renews the principal, so both instructions are for the interest ("I"), and their
  // shares of 60 and 40 add up to 100.
  opened(tara, "100430008210", "TD01", [11, 13], 7.1, 500_000, {
    rollOverType: "P",
    payoutInstructions: [
      ownAccount("100400008151", { percentage: 60, payoutComponentType: "I" }),
      otherBank("330044556677", { percentage: 40, payoutComponentType: "I" }),
    ],
  });
  opened(tara, "100430008211", "TD10", [5, 19], 6.4, 275_000.5, { module: "ISL" });
  opened(tara, "100430008212", "TD20", [4, 20], 4.25, 8_000, { currencyCode: "USD" });
  opened(tara, "100430008213", "TD01", [7, 5], 7.1, 120_000, { holdingPattern: "JOINT", rollOverType: "A", ...toSavings });
  // The hold equals the 150,000 of the loan below that this deposit secures. While it's above 0,
  // `checkRedeemable` refuses to close the deposit but lets a part be taken out.
  opened(tara, "100430008214", "TD01", [9, 15], 7.1, 200_000, { holdAmount: inr(150_000) });
  // 14 months run and 46 left make the 60 months that are this product's only term.
  opened(tara, "100430008215", "TD03", [14, 46], 6.75, 150_000, { rollOverType: "A", redeemableOnline: false, ...toSavings });
  opened(tara, "100430008216", "TD02", [3, 9], 7.1, 64_250.75, { rollOverType: "A", ...toSavings });
  for (const [number, amount, holdingPattern] of [
    ["100430008217", 90_000, "SINGLE"],
    ["100430008218", 40_000, "JOINT"],
  ] as const) {
    // A negative second number puts maturity in the past: opened 24 months ago, matured 2 months
    // ago, so it ran for 22.
    const closed = opened(tara, number, "TD01", [24, -2], 6.8, amount, {
      status: "CLOSED",
      holdingPattern,
      rollOverType: "A",
      ...toSavings,
    });
    book(closed, -amount, "Redemption", months(-2));
  }

  const secured = loan(tara, "100450008219", "Loan on Deposit", 2, 10, 8.1, {
    productDTO: productDTO("LD01", { name: "Loan on Deposit" }),
    principalAmount: inr(150_000),
    securedBy: "100430008214",
  });
  accounts.push(secured);
  book(secured, -150_000, "Disbursement", months(-2));

  const islamic = loan(tara, "100450008230", "Home Finance", 9, 111, 7.9, { module: "ISL" });
  openAccount(islamic, [-900_000, "Disbursement", islamic.openingDate]);
  // Covers the nine instalments that the loop takes from this account, 9 × 10,872 = 97,848, so its
  // balance ends at the opening 85,000.
  book(joint, 9 * 10_872, "Savings bonds redeemed", islamic.openingDate);
  for (let ago = 8; ago >= 0; ago--) {
    const date = months(-ago, new Date(day(-12)));
    // Interest must be booked before the instalment, as it's a month's share of the balance still
    // owed. The balance is negative, so the first booking is -900,000 × 7.9 / 1200 = -5,925, and
    // the instalment then brings the debt down to 895,053.
    book(islamic, (islamic.currentBalance.amount * 7.9) / 1200, "Interest", date);
    book(islamic, 10_872, "Installment", date);
    book(joint, -10_872, "Home Finance installment", date);
  }

  const recurring = { module: "RD", rollOverType: "A", ...toSavings } as const;
  // With the one from `opened`, that makes nine instalments: 8 months ago up to today.
  instalments(opened(tara, "100440008220", "251", [8, 16], 7.1, 4_000, recurring), 8);
  // Two instalments weren't paid.
  instalments(opened(tara, "100440008221", "255", [6, 18], 7.1, 1_500, recurring), 6, 2);
  instalments(opened(tara, "100440008222", "251", [5, 7], 7.1, 2_500, { ...recurring, holdingPattern: "JOINT" }), 5);
  const matured = opened(tara, "100440008223", "251", [12, 0], 6.9, 1_000, { ...recurring, status: "MATURED" });
  // Stops a month ago: the first instalment and eleven more make 12, one for each month of the
  // term. Going on to 0 would book a thirteenth.
  instalments(matured, 12, 1);

  instalments(
    opened(company, "100340009041", "251", [7, 17], 7.1, 50_000, {
      ...recurring,
      payoutInstructions: [ownAccount("100300009001")],
    }),
    7,
  );
});
