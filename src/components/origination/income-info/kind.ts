/*
 * Describes income as plain data, from the bank's member names to labels and error messages. The
 * income screen hands it to `financialStep`, so this object contains no logic of its own.
 */
import type { FinanceKind } from "../finance";
import { nls } from "./texts";

/**
 * `above` differs by place: for `netAmount` it is the message for exceeding the gross income, for
 * `share` the one that names the minimum.
 */
export const income: FinanceKind = {
  group: "INCOME",
  list: "incomes",
  names: { sent: "incomeDetailsDTO", answered: "incomeDetail" },
  types: { url: "financialIncomeTypes", name: "financialIncometype" },
  amounts: [
    { member: "grossAmount", label: nls.grossIncome },
    { member: "netAmount", label: nls.netIncome, above: nls.messages.netIncome, follows: true },
  ],
  frequency: { member: "frequency", label: nls.frequency, missing: nls.messages.frequencyIncome, usual: "" },
  share: {
    member: "ownershipPercentage",
    label: nls.incomeShare,
    missing: nls.messages.ownershipIncome,
    above: nls.messages.ownershipMinError,
    below: nls.messages.ownershipMaxError,
  },
  texts: {
    all: nls.allIncome,
    primary: nls.primaryIncome,
    additional: nls.additionalIncome,
    add: nls.addIncome,
    another: nls.addAnotherIncome,
    hints: nls.hints,
    none: nls.noIncome,
    limit: nls.limitExceeded,
    type: nls.incomeType,
    missingType: nls.messages.incomeType,
    help: nls.incomeInfoDisclaimer1,
    submit: nls.submitIncome,
  },
  needed: true,
};
