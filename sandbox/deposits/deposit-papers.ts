import { sumOf } from "@/framework/base-models/money";
import { accountOf, accountsOf, type Deposit } from "../data/accounts";
import { branches } from "../data/branches";
import { entities } from "../data/entities";
import { rateOf } from "../data/forex";
import type { User } from "../data/users";
import { today } from "../server/clock";
import { one } from "../server/records";
import { refuse } from "../server/refusal";
import { get } from "../server/resource";
import { inRupees } from "./data/deposit-details";
import { earned, money } from "./data/deposits";
import { nominees } from "./data/nominees";

const running = (user: User) => accountsOf(user, "TRD").filter(({ status }) => status === "ACTIVE");

/** In April a financial year begins. */
function financialYear(): [from: string, to: string] {
  const year = Number(today().slice(0, 4)) - (today().slice(5, 7) < "04" ? 1 : 0);
  return [`${year}-04-01`, `${year + 1}-04-01`];
}

/** Up to this interest a year the bank withholds no tax. */
const exempt = 50_000;
const taxRate = 10;

/** Deposits of one kind: how many, and what they hold in rupees. */
const summed = (type: string, deposits: Deposit[]) => ({
  type,
  count: deposits.length,
  totalAmount: money(sumOf(deposits.map(inRupees)), "INR"),
});

export default [
  get("cz/v1/customerProjection/display", ({ user }) => {
    const [from, to] = financialYear();
    const incomes = running(user).map((deposit) => ({
      deposit,
      income: sumOf([earned(deposit, from, to) * rateOf(deposit.currencyCode).buyRate]),
    }));
    const taxed = sumOf(incomes.map(({ income }) => income)) > exempt;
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
        exemptionLimit: exempt,
        taxAmount: money(taxed ? (income * taxRate) / 100 : 0, "INR"),
        taxStatus: taxed ? "Applicable" : "Exempt",
      })),
    };
  }),
  get("cz/v1/tddetails/overview", ({ user }) => {
    const deposits = running(user);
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
    if (query.get("customerId") !== user.party.id.value) refuse("PERN_TD_0050", "This isn't your customer id.", 403);
    const deposit = accountOf(user, query.get("accountNo") ?? "", "TRD");
    const { id: branchCode, branchName } = one(branches, deposit.branchCode);
    const { line1, line2, city, zipCode } = user.party.addresses[0]!.postalAddress;
    return {
      customerName: deposit.partyName,
      customerId: deposit.partyId.displayValue,
      modeOfOperation: deposit.holdingPattern === "JOINT" ? "Jointly" : "Singly",
      address: [line1, line2, `${zipCode} ${city}`].filter(Boolean).join(", "),
      tdAccountNumber: deposit.id.displayValue,
      depositNumber: deposit.depositNumber,
      productName: deposit.productDTO.name,
      branchName,
      branchCode,
      nomineeName: nominees.get(deposit.id.value)?.name,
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
