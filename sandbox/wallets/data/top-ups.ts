import type { Amount } from "@/base-models/values";
import { moveIn, type Wallet } from "../../data/wallets";
import { digits } from "../../server/digits";
import { findOrRefuse } from "../../server/records";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";

/** A payment into a wallet from outside the bank. */
export interface TopUp {
  /** The bank's reference number, which the gateway uses to report the result. */
  reference: string;
  walletId: string;
  amount: Amount;
  /** The method of payment. `AGG` stands for an aggregator. */
  method: string;
  /** `PAID` and `FAILED` are reported by the gateway. `CREDITED` means that the wallet has the money. */
  status: "OPEN" | "PAID" | "FAILED" | "CREDITED";
  /** The gateway's own reference number. */
  bankReferenceNo: string;
}

const topUps = stored((): TopUp[] => []);

export const topUpOf = (reference: string): TopUp => findOrRefuse(topUps, reference, "reference");

export function beginTopUp({ walletId }: Wallet, amount: Amount, method: string): TopUp {
  const begun: TopUp = { reference: digits(12), walletId, amount, method, status: "OPEN", bankReferenceNo: digits(10) };
  topUps.push(begun);
  return begun;
}

/** Adds the money to the wallet if the gateway has reported the payment. Further calls don't add it again. */
export function credit(own: Wallet, reference: string): TopUp {
  const paid = topUpOf(reference);
  if (paid.walletId !== own.walletId) refuse("PERN_COM_0403", "This payment isn't for your wallet.", 403);
  if (paid.status === "CREDITED") return paid;
  if (paid.status !== "PAID") refuse("PERN_WLG_0001", "The payment gateway hasn't reported a payment.");
  moveIn(own, "C", paid.amount, { name: "Payment Gateway", description: "Added from outside the bank" });
  paid.status = "CREDITED";
  return paid;
}

/** The page to which the gateway returns the wallet's holder. Aggregators have a page of their own. */
export function returnOf({ reference, status, method, bankReferenceNo, amount: { amount } }: TopUp): string {
  const page = (homeModule: string, homeComponent: string, more: object) =>
    `/home.html?${new URLSearchParams({ homeModule, homeComponent, ...more })}`;
  if (method === "AGG") return page("wallets", "external-funding-verification", { paymentId: reference });
  if (status === "FAILED") return page("wallet-external", "add-fund-failure", { transactionReferenceNo: reference });
  return page("wallet-external", "add-fund-success", { transactionReferenceNo: reference, bankReferenceNo, amount });
}
