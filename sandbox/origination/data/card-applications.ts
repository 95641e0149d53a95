import { rounded, sumOf } from "@/base-models/money";
import type { Amount, Identifier, WithRequired } from "@/base-models/values";
import type { BalanceTransfer as AppBalanceTransfer, AppliedCardAccount } from "@/records/applications";
import type { CardTerms } from "@/records/products";
import { branches } from "../../data/branches";
import { openKey } from "../../data/parties";
import { offers } from "../../products/data/product-catalogue";
import { digits } from "../../server/digits";
import { findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import { keepRecords, recordsOf, type Submission } from "./submissions";

/** The card account, with the delivery of the card, its PIN and statements. */
export type CardAccount = WithRequired<
  Partial<AppliedCardAccount>,
  "simulationId" | "cardDeliveryMode" | "pinDeliveryMode" | "statementDeliveryMode"
>;

/** A balance on another bank's card that the new card takes over. */
export interface BalanceTransfer extends AppBalanceTransfer {
  balanceTransferAmount: number;
  currencyCode: string;
}

/** The holder of an add-on card, which the applicant pays for. */
interface CardHolder {
  partyId: Identifier;
  applicantDTO: { personalInfo: Record<string, unknown>; facilityId: string };
  partyAddresses: object[];
}

interface Terms extends CardTerms {
  creditCardLimitDetail?: { maximumCreditLimit: Amount }[];
  balanceTransferAttributes?: {
    maximumNumberBalanceTransfer: number;
    maximumPercentCreditLimit: number;
    minimumBalanceTransferAmount: number;
  }[];
}

/** Banks from whose cards a balance can be transferred. */
export const cardIssuers: Record<string, string> = {
  HARBOUR: "Harbour Bank",
  MALABAR: "Malabar Bank",
  DECCAN: "Deccan Cards",
  NILGIRI: "Nilgiri Credit",
};

const account = "creditCardApplications/account";

export const termsOf = ({ offerId }: Submission): Terms =>
  offers.find((offer) => offer.offerId === offerId)?.details.cardOfferDetails ??
  refuse("PERN_CCA_0001", "Choose one of the bank's cards first.");

export const isAffinityCard = (submission: Submission): boolean => !!termsOf(submission).affinityCard;

export const cardAccountOf = (submission: Submission): CardAccount | undefined => recordsOf<CardAccount>(submission, account);

/** The delivery preferences for card, PIN and statements that were sent last. */
export const deliveryOf = (submission: Submission): Partial<CardAccount> | undefined =>
  recordsOf<Partial<CardAccount>>(submission, "deliveryPreferences") ?? cardAccountOf(submission);

/** Refuses a card or PIN that is to be collected at an unknown branch. */
export function checkDelivery(
  wanted: Partial<Record<"cardDeliveryMode" | "cardDeliveryBranch" | "pinDeliveryMode" | "pinDeliveryBranch", string>>,
) {
  for (const part of ["card", "pin"] as const)
    if (wanted[`${part}DeliveryMode`] === "BRANCH") findOrRefuse(branches, wanted[`${part}DeliveryBranch`] ?? "");
}

/** The addresses of branches where the card or PIN is to be collected. Applications always send the home address, so these replace it. */
const waitingAt = (wanted: Omit<CardAccount, "simulationId">) =>
  Object.fromEntries(
    (["card", "pin"] as const).flatMap((part) => {
      const branch = wanted[`${part}DeliveryMode`] === "BRANCH" && branches.find(({ id }) => id === wanted[`${part}DeliveryBranch`]);
      if (!branch) return [];
      const { zipCode: postalCode, ...address } = branch.branchAddress.postalAddress;
      return [[`${part}DeliveryAddress`, { ...address, postalCode }]];
    }),
  );

/** Stores the card account of an application. There is only one, so a change has to state its `simulationId`. */
export function keepCardAccount(
  submission: Submission,
  wanted: Omit<CardAccount, "simulationId"> & { simulationId?: string },
): CardAccount {
  const before = cardAccountOf(submission);
  if (before && before.simulationId !== wanted.simulationId) refuse("PERN_CCA_0002", "There is already an account for this card.");
  checkDelivery(wanted);
  const kept = { ...wanted, ...waitingAt(wanted), simulationId: before?.simulationId ?? digits(10) };
  keepRecords(submission, account, kept);
  return kept;
}

export function checkCardAccount(submission: Submission, simulationId: string): void {
  if (cardAccountOf(submission)?.simulationId !== simulationId) refuse("PERN_CCA_0003", "There is no account for this card yet.");
}

export function keepTransfers(submission: Submission, transferCards: readonly BalanceTransfer[]): void {
  const { creditCardLimitDetail: [limit] = [], balanceTransferAttributes: [terms] = [] } = termsOf(submission);
  if (transferCards.length > (terms?.maximumNumberBalanceTransfer ?? 0))
    refuse("PERN_CCA_0004", "You can't transfer that many balances to this card.");
  if (terms && limit) {
    const { amount, currency } = limit.maximumCreditLimit;
    const amounts = transferCards.map(({ balanceTransferAmount }) => balanceTransferAmount);
    if (sumOf(amounts, currency) > rounded((amount * terms.maximumPercentCreditLimit) / 100, currency))
      refuse("PERN_CCA_0005", "This card's limit doesn't allow balances of this size.");
    if (amounts.some((one) => one < terms.minimumBalanceTransferAmount)) refuse("PERN_CCA_0006", "This balance is too small to transfer.");
  }
  if (transferCards.some(({ cardId }) => !/^\d{16}$/.test(cardId))) refuse("PERN_CCA_0007", "Please enter a valid card number");
  keepRecords(submission, "balanceTransfer", { transferCards });
}

export const transfersOf = (submission: Submission): BalanceTransfer[] | undefined =>
  recordsOf<{ transferCards: BalanceTransfer[] }>(submission, "balanceTransfer")?.transferCards;

export const addOnCardsOf = (submission: Submission): CardHolder[] | undefined => recordsOf<CardHolder[]>(submission, "addOnCardHolders");

/** The holders of add-on cards, in the same form as applicants. */
export const holdersOf = (submission: Submission) =>
  (addOnCardsOf(submission) ?? []).map(({ partyId, applicantDTO: { personalInfo } }) => ({ applicantId: partyId, personalInfo }));

export function keepHolders(submission: Submission, wanted: readonly (Omit<CardHolder, "partyId"> & { partyId?: Identifier })[]): void {
  const { maxAddOnCardAllowed = 0 } = termsOf(submission);
  if (wanted.length > maxAddOnCardAllowed) refuse("PERN_CCA_0008", "This card isn't available to that many people.");
  const before = addOnCardsOf(submission) ?? [];
  const kept = wanted.map(({ partyId, ...holder }) => {
    if (partyId) findOrRefuse(before, partyId.value, "partyId");
    const number = digits(8);
    return { ...holder, partyId: partyId ?? openKey(number) };
  });
  keepRecords(submission, "addOnCardHolders", kept);
}
