import { enumeration } from "@/base-models/calls/enumeration";
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

const version = "cz/v1";

interface CardCheck {
  debitCardNumber: string;
  debitCardExpMonth: string;
  debitCardExpYear: string;
  debitCardPin: string;
}

interface TransactionCheck {
  partyId: string;
  dateOfBirth: string;
  drCrAmount: number | null;
  drCrType: string;
}

export const fetchEnumeration = () => enumeration("transactionType");

/** Returns the debit cards of the account by which the customer registers. */
export const fetchDebitCardList = (registrationId: string): Promise<Identifier[]> =>
  fetchOnlyList({ url: "CZRegistration/{registrationId}/debitCardList", version }, { registrationId });

export const verifyCard = (registrationId: string, check: CardCheck): Promise<Answer> =>
  baseService.add(
    { url: "CZRegistration/{registrationId}/verifyDebitCardDtls", repeatable: true, version, body: check },
    { registrationId },
  );

/** Checks whether the account had a credit or debit of this amount, which proves that the account belongs to the customer. */
export const verifyTransaction = (registrationId: string, check: TransactionCheck): Promise<Answer> =>
  baseService.add({ url: "CZRegistration/{registrationId}/verifyTxnAmount", repeatable: true, version, body: check }, { registrationId });
