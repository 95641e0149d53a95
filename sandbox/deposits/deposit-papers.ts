/*
 * Answers read-only requests about the term deposits of the user: the interest projected for the
 * current financial year with its tax, a summary by type of deposit, and the receipt of one
 * deposit. The projection and the receipt gather their figures first and then return them either
 * as a paper, if the query asks for one, or as plain data, so both forms show the same values.
 * Amounts in other currencies are converted to rupees before they're added up.
 */
import { rounded, sumOf } from "@/base-models/money";
import { accountOf, accountsOf, type Deposit } from "../data/accounts";
import { branches } from "../data/branches";
import { asPaper, paperFor, tableOf } from "../data/customer-papers";
import { entities } from "../data/entities";
import { rateOf } from "../data/forex";
import { numberOf } from "../data/parties";
import { exemptionIn, taxOn } from "../data/tax-exemptions";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { findOrRefuse } from "../server/records";
import { refuse } from "../server/refusal";
import { get } from "../server/resource";
import { dayWritten, written } from "../server/sheet";
import { inRupees } from "./data/deposit-details";
import { earned, money } from "./data/deposits";
import { nominees } from "./data/nominees";

/**
 * Matured deposits are left out as well as closed ones, unlike in the overview below.
 */
const running = (user: User) => accountsOf(user, "TRD").filter(({ status }) => status === "ACTIVE");

/** The current financial year, from 1 April to the next 1 April. */
function financialYear(): [from: string, to: string] {
  // Months are compared as text, which works because they have two digits. On 2027-03-03, "03"
  // comes before "04", so the financial year began in 2026. On 2027-04-01 it begins in 2027.
  const year = Number(today().slice(0, 4)) - (today().slice(5, 7) < "04" ? 1 : 0);
  return [`${year}-04-01`, `${year + 1}-04-01`];
}

/**
 * The tax on an income of 100 is the percentage itself. It's worked out once, when the module is
 * loaded, and for a customer without an exemption.
 */
const taxRate = `${taxOn(100, false).total}%`;

/** The number of deposits of one type, and their total in rupees. */
const summed = (type: string, deposits: Deposit[]) => ({
  type,
  count: deposits.length,
  totalAmount: money(sumOf(deposits.map(inRupees), "INR"), "INR"),
});

export default [
  get("cz/v1/customerProjection/display", ({ user, query }) => {
    const [from, to] = financialYear();
    // Each income is converted at the buying rate and rounded before the total is made, so the
    // total matches the rows that the customer sees.
    const incomes = running(user).map((deposit) => ({
      deposit,
      income: rounded(earned(deposit, from, to) * rateOf(deposit.currencyCode).buyRate, "INR"),
    }));
    const all = sumOf(
      incomes.map(({ income }) => income),
      "INR",
    );
    // An exemption is looked up by the year in which the financial year begins, e.g. 2026 for the
    // one that ends in 2027.
    const taxed = !exemptionIn(user.party.id.value, Number(from.slice(0, 4)));
    // The tax is worked out for each deposit on its own. An exempt customer's rows go through the
    // same function, with the exemption as its second argument.
    const taxOf = (income: number) => money(taxOn(income, !taxed).total, "INR");
    if (asPaper(query))
      return paperFor(user, {
        title: "Projected Interest Income",
        facts: [
          ["Financial year", `${from.slice(0, 4)}-${to.slice(0, 4)}`],
          ["Projected income", written(money(all, "INR"))],
          ["Tax", taxed ? `${taxRate} by section 194A` : "None"],
        ],
        table: tableOf(
          ["Deposit", "Amount", "Projected income", "Tax"],
          incomes.map(({ deposit, income }) => [deposit.id.value, deposit.currentPrincipalAmount, money(income, "INR"), taxOf(income)]),
          "No deposits",
        ),
      });
    // The projected income is a bare number in rupees here, while the tax carries its currency and
    // the deposit amount stays in the currency of the deposit.
    return {
      bankName: entities[0]!.businessUnitName,
      custFullName: user.party.personalDetails.fullName,
      projectedIncomeDetails: incomes.map(({ deposit, income }) => ({
        accountNumber: deposit.id,
        depositNumber: { value: deposit.depositNumber, displayValue: deposit.depositNumber },
        depositAmount: deposit.currentPrincipalAmount,
        projectedIncome: income,
        taxCode: "194A",
        taxRate,
        exemptionLimit: 0,
        taxAmount: taxOf(income),
        taxStatus: taxed ? "Applicable" : "Exempt",
      })),
    };
  }),
  get("cz/v1/tddetails/overview", ({ user }) => {
    const deposits = accountsOf(user, "TRD").filter(({ status }) => status !== "CLOSED"); // matured deposits still count
    // A type without deposits is dropped at the end, so a customer who has none gets an empty list
    // instead of two rows of zeros.
    return {
      depositSummary: [
        summed(
          "TRD",
          deposits.filter(({ module }) => module !== "RD"),
        ),
        summed(
          "RD",
          deposits.filter(({ module }) => module === "RD"),
        ),
      ].filter(({ count }) => count),
    };
  }),
  get("cz/v1/tdRecipientDetails/download", ({ user, query }) => {
    // The ID is required: if it's missing, the query gives null, which doesn't match either and is
    // refused.
    if (query.get("customerId") !== user.party.id.value) refuse("PERN_TD_0050", "This isn't your customer ID.", 403);
    const deposit = accountOf(user, query.get("accountNo") ?? "", "TRD");
    const { id: branchCode, branchName } = findOrRefuse(branches, deposit.branchCode);
    // Needs a party with at least one address. The first one is printed.
    const { line1, line2, city, zipCode } = user.party.addresses[0]!.postalAddress;
    const modeOfOperation = deposit.holdingPattern === "JOINT" ? "Jointly" : "Singly";
    // Undefined if nobody is registered for the deposit.
    const nomineeName = nominees.get(deposit.id.value)?.name;
    if (asPaper(query))
      return paperFor(user, {
        title: "Term Deposit Receipt",
        name: `Deposit Receipt ${numberOf(deposit.id)}`,
        main: [written(deposit.currentPrincipalAmount), `at ${deposit.interestRate}% a year`],
        facts: [
          ["Deposit", `${deposit.productDTO.name} ${numberOf(deposit.id)}`],
          ["Branch", branchName],
          ["Operated", modeOfOperation],
          ["Nominee", nomineeName],
          ["From", dayWritten(deposit.openingDate)],
          ["Matures on", dayWritten(deposit.maturityDate)],
          ["Amount at maturity", written(deposit.maturityAmount)],
        ],
      });
    // Empty parts of the address are left out, so that a missing second line doesn't leave a stray
    // comma.
    return {
      customerName: deposit.partyName,
      customerId: deposit.partyId.displayValue,
      modeOfOperation,
      address: [line1, line2, `${zipCode} ${city}`].filter(Boolean).join(", "),
      tdAccountNumber: deposit.id.displayValue,
      depositNumber: deposit.depositNumber,
      productName: deposit.productDTO.name,
      branchName,
      branchCode,
      nomineeName,
      maturityInstruction: deposit.rollOverType,
      tenure: deposit.tenure,
      interestRate: deposit.interestRate,
      principalAmount: deposit.currentPrincipalAmount,
      valueDate: deposit.openingDate,
      maturityDate: deposit.maturityDate,
      maturityAmount: deposit.maturityAmount,
      status: deposit.status,
    };
  }),
];
