import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { Again } from "../again";
import { fetchPayment, plainType, wayOf } from "../payments";
import { nls } from "./texts";

const { msgtype, favoritesDetails } = nls.payments;

/** A transfer that the user has saved, as the bank tells it. */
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
  otherDetails?: unknown;
  intermediaryBankDetails?: unknown;
  billerCategory?: string;
}

const isBill = ({ transactionType }: SavedTransfer) => plainType(transactionType) === "BILLPAYMENT";

/** What each kind pays, as the transfer calls it. */
const payeeTypes: Record<string, string> = {
  INTERNALFT: "internal",
  DOMESTICFT: "domestic",
  INTERNATIONALFT: "international",
  BILLPAYMENT: "bill",
  DOMESTICDRAFT: "domesticDraft",
  INTERNATIONALDRAFT: "internationalDraft",
};

/** A favourite as it is listed, and as it is handed to the form that makes it again. */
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

/** The form that makes it again. Gifts have one of their own, for which there is a receipt. */
export const formOf = ({ transactionType }: Favourite) => (transactionType === "DONATION" ? "army-relief" : "payments-money-transfer");

/** At which bank somebody was paid, and by which network, only the payment itself tells. */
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

/** The saved transfers. Bills and drafts have lists of their own. */
export const fetchFavouriteTransfers = (): Promise<Favourite[]> => read(isTransfer);
export const fetchFavouriteBills = (): Promise<Favourite[]> => read(isBill);

export const deleteFavourite = ({ paymentId, transactionType }: Favourite): Promise<unknown> =>
  baseService.remove({ url: "payments/favorites", query: { transactionId: paymentId, type: transactionType } });
