import type { AliasType, ClaimablePayment } from "@/records/claims";
import { day } from "../../data/dates";
import type { User } from "../../data/users";
import { codes, sendCode } from "../../server/factor";
import { stored } from "../../server/state";

/** A peer-to-peer payment that waits for whoever it was sent to. */
export interface Claim extends ClaimablePayment {
  paymentId: string;
  aliasType: AliasType;
  aliasValue: string;
  securityCode: string;
  /** How often another code was typed. */
  failures: number;
  /** Who has proved that the payment is meant for him. */
  claimant?: User;
  status: "OPEN" | "CLAIMED" | "RETURNED";
}

const sample = (paymentId: string, days: number, amount: number): Claim => ({
  paymentId,
  aliasType: "EMAIL",
  aliasValue: "asha.verma@example.com",
  securityCode: "412412",
  senderName: "Ravi Menon",
  amount: { amount, currency: "INR" },
  expiryDate: day(days),
  failures: 0,
  status: "OPEN",
});

/** Two were sent to Asha before, one of them too long ago. */
export const claims = stored(() => [sample("5270000001", 9, 2_000), sample("5270000002", -1, 750)]);

interface Announced extends Pick<Claim, "paymentId" | "amount"> {
  /** How the receiver is reached. */
  otherDetails?: Record<string, unknown>;
}

/** Tells the receiver of a payment, with the code that proves him. */
export function announce({ paymentId, amount, otherDetails = {} }: Announced, senderName: string): void {
  const { transferMode, transferValue } = otherDetails as { transferMode: AliasType; transferValue: string };
  sendCode(transferValue, `Claim money, payment ID ${paymentId}`, paymentId);
  const [{ code: securityCode } = { code: "" }] = codes;
  const claim = { ...sample(paymentId, 10, amount.amount), amount, securityCode, senderName };
  claims.push({ ...claim, aliasType: transferMode, aliasValue: transferValue.toLowerCase() });
}
