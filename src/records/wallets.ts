import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";

/** A wallet, as returned in lists. */
export interface ListedWallet {
  walletId: string;
  firstName?: string;
  lastName?: string;
  emailId?: string;
  mobileNo?: string;
  accountOpeningDate?: string;
  kycStatus?: "COM" | "PEN";
  kycComments?: string;
}

/** Completes the record of a wallet for an update, with empty values for everything that isn't given. */
export const walletUpdateOf = (wallet: Partial<ListedWallet>) => ({
  dictionaryArray: null,
  refLinks: null,
  walletId: null,
  partyId: null,
  salutation: null,
  firstName: null,
  lastName: null,
  emailId: null,
  mobileNo: null,
  dob: null,
  gender: null,
  accountOpeningDate: null,
  availableBalance: null,
  kycStatus: null,
  kycComments: null,
  createdBy: null,
  creationDate: null,
  lastUpdatedBy: null,
  lastUpdatedDate: null,
  version: 1,
  ...wallet,
});

/** A request for money from one wallet holder to another. */
export interface FundsRequest {
  notificationId: string;
  requestedBy: string;
  /** Identifies the wallet holder who is asking. The name isn't reliable, as holders choose it themselves. */
  requesterEmail: string;
  requestedFrom: string;
  amount: Amount;
  comments?: string;
  date: string;
}

/** Money that was sent to an address that had no wallet at the time. */
export interface UnclaimedFunds {
  reference: string;
  sentBy: string;
  contact: string;
  amount: Amount;
  comments?: string;
  date: string;
}

export interface WalletOffer {
  offerCode: string;
  offerName: string;
}

/** The settings for all wallets: their offers, ledger accounts and limits. */
export interface WalletConfiguration {
  /** The currency of all wallets. The bank may keep its books in another currency. */
  currency: string;
  ledgers: Record<"accountgl" | "profitlossgl" | "intermediarygl" | "liabilityreportinggl" | "assetreportinggl", string>;
  limits: Record<"total" | "debit" | "credit", number | null>;
  offers?: WalletOffer[];
}

export const walletConfiguration = { url: "wallets/configuration" } as const;

export const fetchWalletConfiguration = async (): Promise<WalletConfiguration> => {
  const { currency, ledgers, limits, offers }: WalletConfiguration = await baseService.fetch(walletConfiguration);
  return { currency, ledgers, limits, offers };
};
