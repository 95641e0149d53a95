/*
 * Holds the virtual multi-currency accounts and the structures of virtual accounts, with their
 * first records. A group names one real account for each currency, and a structure refers either
 * to such a group by its ID or directly to one real account. `structureWith` leads back from a
 * virtual account to its structure.
 */
import type { VirtualAccountGroup, VirtualStructure } from "@/records/virtual-accounts";
import { day } from "../../data/dates";
import { parties } from "../../data/parties";
import { stored } from "../../server/state";

interface Kept {
  realCustomerNo: string;
  creationDate: string;
}

export type Group = VirtualAccountGroup & Kept & { recordStat: "active" | "closed" };

export const groups = stored((): Group[] => [
  {
    realCustomerNo: parties.company.id.value,
    creationDate: day(-300),
    recordStat: "active",
    accountGroupId: "MCA5001",
    accountGroupName: "Trade, Home and Abroad",
    defaultCurrency: "INR",
    accounts: [
      { currency: "INR", realAccountNo: "100300009001" },
      { currency: "USD", realAccountNo: "100300009003" },
    ],
  },
]);

/**
 * A structure of virtual accounts, the header account first. If it's deleted, its status becomes `close`, and its accounts can join another
 * one.
 */
export type Structure = VirtualStructure & Kept & { status: "active" | "close" };

/**
 * The parents make the tree: VA9001004 is the header, VA9001005 and VA9001006 are below it, and
 * VA9001007 is below VA9001005.
 */
export const structures = stored((): Structure[] => [
  {
    realCustomerNo: parties.company.id.value,
    creationDate: day(-380),
    status: "active",
    structureCode: "STR7001",
    structureDesc: "Shops",
    realAccountNo: "100300009001",
    accountGroupId: "",
    interestCalcReqd: false,
    accounts: [
      { virtualAccountNo: "VA9001004" },
      { virtualAccountNo: "VA9001005", parentAccountNo: "VA9001004" },
      { virtualAccountNo: "VA9001006", parentAccountNo: "VA9001004" },
      { virtualAccountNo: "VA9001007", parentAccountNo: "VA9001005" },
    ],
  },
]);

/**
 * The first match is enough, because `checkLinks` refuses an account that is already in another
 * structure that isn't deleted.
 */
export const structureWith = (virtualAccountNo: string): Structure | undefined =>
  structures.find(
    ({ status, accounts }) => status !== "close" && accounts.some((account) => account.virtualAccountNo === virtualAccountNo),
  );
