import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { Payment } from "@/records/payments";
import type { Again } from "../again";
import { fetchPayment, plainType, wayOf } from "../payments";
import { nls } from "./texts";

const { msgtype, favoritesDetails } = nls.payments;

/** A saved payment, as returned by the bank. */
interface SavedTransfer {
  id: string;
  transactionType: keyof typeof msgtype | (string & {});
  amount: Amount;
  relationshipNumber?: string;
  payeeId?: string;
  payeeGroupId?: string;
  payeeNickName?: string;
  payeeAccountName?: string;
  debitAccountId: Identifier;
  creditAccountId?: Identifier;
  purpose?: string;
  charges?: string;
  otherPurposeText?: string;
  remarks?: string;
  valueDate?: string;
  intermediaryBankNetwork?: string;
  otherDetails?: Payment["otherDetails"];
  /** Details of the intermediary bank of an international payment. The app doesn't use them. */
  intermediaryBankDetails?: object;
  billerCategory?: string;
}

const isBill = ({ transactionType }: SavedTransfer) => plainType(transactionType) === "BILLPAYMENT";

/** Types of payees by transaction type, as they are passed to the payment form. */
const payeeTypes: Record<string, string> = {
  INTERNALFT: "internal",
  DOMESTICFT: "domestic",
  INTERNATIONALFT: "international",
  BILLPAYMENT: "bill",
  DOMESTICDRAFT: "domesticDraft",
  INTERNATIONALDRAFT: "internationalDraft",
};

/** Converts a saved payment into a favourite, for the list and for the form that repeats it. */
export function favouriteOf(saved: SavedTransfer) {
  const { amount, debitAccountId, creditAccountId, transactionType } = saved;
  const kind = plainType(transactionType);
  const name = saved.payeeAccountName ?? (isBill(saved) || kind.endsWith("DRAFT") ? undefined : favoritesDetails.self);
  return {
    relationshipNumber: saved.relationshipNumber,
    amount: amount.amount,
    currency: amount.currency,
    payeeId: saved.payeeId,
    debitAccountId: debitAccountId.value,
    displayValue: debitAccountId.displayValue,
    creditAccountId: creditAccountId?.value ?? null,
    creditAccountDisplayValue: creditAccountId?.displayValue ?? null,
    paymentId: saved.id,
    transactionType,
    paymentType: msgtype[transactionType as keyof typeof msgtype] ?? "",
    purpose: saved.purpose,
    charges: saved.charges,
    otherPurposeText: saved.otherPurposeText,
    remarks: saved.remarks,
    payeeType: payeeTypes[kind] ?? "",
    formattedAmount: amount,
    isFavoriteTransaction: true,
    groupId: saved.payeeGroupId,
    valueDate: saved.valueDate,
    intermediaryBankNetwork: saved.intermediaryBankNetwork,
    otherDetails: saved.otherDetails,
    intermediaryBankDetails: saved.intermediaryBankDetails,
    nickName: isBill(saved) ? saved.relationshipNumber : (saved.payeeNickName ?? name),
    accountName: name,
    category: saved.billerCategory,
  };
}

export type Favourite = ReturnType<typeof favouriteOf>;

/** Returns the form that repeats a favourite. Donations have a form of their own, with a receipt. */
export const formOf = ({ transactionType }: Favourite) => (transactionType === "DONATION" ? "army-relief" : "payments-money-transfer");

/**
 * Adds the payee's bank and the network to a domestic favourite. Only the payment itself contains them. If it can't be read, they are
 * missing.
 */
export async function withBank(favourite: Favourite): Promise<Again> {
  if (wayOf(favourite.transactionType) !== "domestic") return favourite;
  const payment = await unlessFailed(() => fetchPayment("domestic", favourite.paymentId));
  return { ...favourite, bankCode: payment?.bankDetails?.code, network: payment?.network };
}

const isTransfer = (saved: SavedTransfer) => !isBill(saved) && !plainType(saved.transactionType).endsWith("DRAFT");

async function read(isWanted: (saved: SavedTransfer) => boolean): Promise<Favourite[]> {
  const saved: SavedTransfer[] = await fetchList("favorites", { url: "payments/favorites" });
  return saved.filter(isWanted).map(favouriteOf);
}

/** Reads the saved transfers, without bills and demand drafts. */
export const fetchFavouriteTransfers = (): Promise<Favourite[]> => read(isTransfer);
export const fetchFavouriteBills = (): Promise<Favourite[]> => read(isBill);

export const deleteFavourite = ({ paymentId, transactionType }: Favourite): Promise<unknown> =>
  baseService.remove({ url: "payments/favorites", query: { transactionId: paymentId, type: transactionType } });
