/*
 * Defines the request for a transfer between virtual accounts and the calls around it: the
 * accounts allowed, their balances, the booking terms and the transfer itself. The view model
 * starts from newMoneyMove and fills it with the results of the three reads. moveMoney then sends
 * the finished request.
 */
import { fetchAllPages } from "@/base-models/calls/fetch-all-pages";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { fetchCurrentDate } from "@/records/business-day";

const samples = "design-dashboard/data/virtual-account-management/move-money";

/** A transfer between two virtual accounts of the same real account. */
export interface MoneyMove {
  /**
   * The txn fields describe the account that is debited, and the offset fields the one that is
   * credited.
   */
  intbks: {
    txnBranch: string;
    realCustomerNo: string;
    realAccountNo: Identifier;
    txnVirtualAccountNo: string;
    offsetVirtualAccountNo: string;
    txnVirtualAccountCcy: string;
    offsetVirtualAccountCcy: string;
    /**
     * Null until an amount is entered. The view model gives both sides the same number, which
     * works because it offers only accounts in the same currency.
     */
    txnAmount: number | null;
    offsetAmount: number | null;
    txnTrnCode: string;
    offsetTrnCode: string;
    drCr: "D";
    valueDate: string;
  };
}

/**
 * The view model replaces each of these start values except drCr, which reaches the request from
 * here.
 */
export const newMoneyMove = (): MoneyMove => ({
  intbks: {
    txnBranch: "",
    realCustomerNo: "",
    realAccountNo: { value: "", displayValue: "" },
    txnVirtualAccountNo: "",
    offsetVirtualAccountNo: "",
    txnVirtualAccountCcy: "",
    offsetVirtualAccountCcy: "",
    txnAmount: null,
    offsetAmount: null,
    txnTrnCode: "",
    offsetTrnCode: "",
    drCr: "D",
    valueDate: "",
  },
});

/**
 * The currency decides which accounts can be credited: from a EUR account, only the other EUR
 * accounts of the list are offered.
 */
export interface AllowedAccount {
  virtualAccountNumber: string;
  virtualAccountName?: string;
  currency: string;
}

/** Reads the virtual accounts of a real account between which money can be moved. */
export const fetchVirtualAccountList = (realAccountNo: string, realAccountBranch: string): Promise<AllowedAccount[]> =>
  fetchAllPages((page) =>
    fetchList("data", {
      url: "virtualAccounts/transfers/allowedAccounts",
      query: { realAccountNumber: realAccountNo, realAccountBranch, ...page },
      version: "ext/v1",
      mockedUrl: `${samples}/allowed-accounts`,
    }),
  );

export interface VirtualBalance {
  virtualAccountNo: string;
  availableBal: number;
  virtualAccountCcy: string;
}

export const fetchVirtualAccountBalance = (virtualAccountNo: string, virtualAccountCcy: string): Promise<VirtualBalance> =>
  fetchRecord("data", {
    url: "virtualAccounts/balance",
    query: { virtualAccountNo, virtualAccountCcy },
    version: "ext/v1",
    mockedUrl: `${samples}/balances`,
  });

/**
 * The two settings that are looked up. The list may contain others, so propertyId also accepts any
 * string.
 */
type Leg = "TRANSACTION_CODE" | "OFFSET_TRANSACTION_CODE";

/** Reads the codes under which the host books the two sides of a transfer, and its business day. */
export async function fetchTerms(): Promise<{ transactionCode: string; offsetTransactionCode: string; valueDate: string }> {
  // The settings and the date don't depend on each other, so they are read together. If one read
  // fails, there are no terms at all.
  const [settings, valueDate] = await Promise.all([
    fetchOnlyList<{ propertyId: Leg | (string & {}); propertyValue: string }>({
      url: "maintenances/virtualAccounts",
      mockedUrl: `${samples}/maintenances`,
    }),
    fetchCurrentDate(),
  ]);
  // The first entry with the name counts, and a missing one gives an empty text instead of an
  // error.
  const setting = (name: Leg) => settings.find(({ propertyId }) => propertyId === name)?.propertyValue ?? "";
  return {
    transactionCode: setting("TRANSACTION_CODE"),
    offsetTransactionCode: setting("OFFSET_TRANSACTION_CODE"),
    valueDate,
  };
}

/**
 * Sends the whole move, including its intbks wrapper, after emptyToNull has treated the empty
 * values.
 */
export const moveMoney = (move: MoneyMove): Promise<Answer> =>
  baseService.add({
    url: "virtualAccounts/transfers",
    version: "ext/v1",
    dedupeKey: [move.intbks.offsetVirtualAccountNo],
    body: emptyToNull(move),
  });
