/*
 * Keeps the beneficiaries that users have stored and selects those a given user may see. The
 * `beneficiary` helper fills in common values for the initial records, and `beneficiariesFor`
 * filters the shared list by company first, then by visibility or owner.
 */
import type { TradeBeneficiary } from "@/records/trade-finance";
import { parties } from "../../data/parties";
import type { User } from "../../data/users";
import { stored } from "../../server/state";

/** A beneficiary as stored at the bank, with the user and the company that it belongs to. */
export interface KeptBeneficiary extends TradeBeneficiary {
  userName: string;
  /**
   * Compared with the id of the user's party, so even a PUBLIC beneficiary stays within one
   * company.
   */
  companyId: string;
}

/**
 * `more` comes last and replaces whole members: an `address` in it must be complete, as it isn't
 * merged with the default.
 */
const beneficiary = (id: string, name: string, nickName: string, more: Partial<KeptBeneficiary>): KeptBeneficiary => ({
  id,
  name,
  nickName,
  address: { line1: "4 Quay Street", line2: "Dock 3", country: "GB" },
  swiftId: null,
  visibility: "PUBLIC",
  transactionTypeMap: ["LETTEROFCREDIT", "COLLECTIONS", "GUARANTEE"],
  userName: "maker",
  companyId: parties.company.id.value,
  ...more,
});

/**
 * Within this company, maker sees 8101, 8102 and 8103, and clerk sees 8101, 8103 and 8104.
 */
export const beneficiaries = stored((): KeptBeneficiary[] => [
  beneficiary("8101", "Thames Cotton Traders", "Thames Cotton", { swiftId: "THMSGB2LXXX" }),
  beneficiary("8102", "Scheldt Machines", "Scheldt", {
    address: { line1: "11 Dam Road", line2: "Antwerp", country: "BE" },
    swiftId: "ANTWBEBBXXX",
    visibility: "PRIVATE",
    transactionTypeMap: ["LETTEROFCREDIT"],
  }),
  beneficiary("8103", "Hudson Home Stores", "Hudson Stores", {
    address: { line1: "200 Mill Avenue", line2: "New York", country: "US" },
    transactionTypeMap: ["COLLECTIONS", "GUARANTEE"],
  }),
  beneficiary("8104", "Seine Linen", "Seine", {
    address: { line1: "8 Rue du Port", line2: "Paris", country: "FR" },
    swiftId: "PARBFRPPXXX",
    visibility: "PRIVATE",
    userName: "clerk",
  }),
]);

/** A user's own beneficiaries, and those that other users of the company share. */
export const beneficiariesFor = ({ userName, party }: User): KeptBeneficiary[] =>
  beneficiaries.filter((one) => one.companyId === party.id.value && (one.visibility === "PUBLIC" || one.userName === userName));
