import { observable, observableRef } from "mobx";
import type { Identifier } from "@/base-models/values";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { Account } from "@/records/accounts";
import type { Bank } from "@/records/banks";
import { noPayout, type PayoutComponent, type PayoutInstruction, type PayoutType } from "@/records/deposits";
import { nls } from "./td-payout.texts";

/** The payout of a deposit, as entered in a form. */
export interface DepositPayout {
  type: PayoutType | "";
  own: Account | null;
  account: string;
  branchId: string;
  beneficiaryName: string;
  networkType: string;
  clearingCode: string;
  bank: Bank | null;
}

const nothing: DepositPayout = {
  type: "",
  own: null,
  account: "",
  branchId: "",
  beneficiaryName: "",
  networkType: "",
  clearingCode: "",
  bank: null,
};

/** Returns a payout to one of the customer's own accounts. Forms that replace an existing instruction start with an empty type instead. */
export const newPayout = (type: PayoutType | "" = "O"): DepositPayout =>
  observable({ ...nothing, type }, { own: observableRef, bank: observableRef });

/** Changes the type of payout and clears the other entries. Payments to other banks use NEFT, unless the user chooses another network. */
export const changeType = (payout: DepositPayout, type: PayoutType): void =>
  void Object.assign(payout, nothing, { type, networkType: type === "E" ? "NEFT" : "" });

const identifier = (number: string): Identifier => ({ value: number, displayValue: number });

/**
 * Converts a payout to the instruction that is sent. The number of an account at another bank is in `accountId` for term deposits, and in
 * `account` for recurring deposits.
 */
export function instructionOf(
  payout: DepositPayout,
  payoutComponentType: PayoutComponent = "P",
  elsewhere: "accountId" | "account" = "accountId",
): PayoutInstruction {
  const { type, own, account, branchId, beneficiaryName, networkType, clearingCode, bank } = payout;
  const shared = { ...noPayout, type: type as PayoutType, percentage: 100, payoutComponentType };
  if (type === "O") return { ...shared, accountId: own!.id, branchId: own!.branchCode };
  if (type === "I") return { ...shared, account, branchId, address: undefined };
  const { line1 = "", line2 = "", city = "", country = "" } = bank?.branchAddress ?? {};
  return {
    ...shared,
    ...(elsewhere === "account" ? { account } : { accountId: identifier(account) }),
    beneficiaryName,
    networkType,
    clearingCode,
    bankName: bank?.name ?? "",
    address: { line1, line2, city, country },
  };
}

const options = Object.entries(nls.payoutInstructions.options).map(([value, label]) => ({ value, label }));

interface Labels {
  payTo?: string;
  account?: string;
}

/** Returns the rows about a payout for a review. For an account at another bank, they include its holder and that bank. */
export function payoutRows(instruction: PayoutInstruction | undefined, labels: Labels = {}): SectionedRows {
  if (!instruction) return [];
  const { type, accountId, account, beneficiaryName, bankName, address, networkType, clearingCode } = instruction;
  const number = accountId?.value ? accountId : account;
  return [
    { label: labels.payTo ?? nls.payoutInstructions.payTo, value: type, options },
    {
      label: labels.account ?? nls.payoutInstructions.creditAccount,
      value: type === "E" ? [number, beneficiaryName, bankName, ...addressLines(address ?? {})] : number,
    },
    { label: nls.payoutInstructions.networkType, value: networkType },
    { label: nls.payoutInstructions.bankCode, value: clearingCode },
  ];
}
