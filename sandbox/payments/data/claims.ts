import type { AliasType, ClaimablePayment } from "@/records/claims";
import { day } from "../../data/dates";
import type { User } from "../../data/users";
import { codes, sendCode } from "../../server/factor";
import { stored } from "../../server/state";

/** A peer-to-peer payment that its receiver has to claim. */
export interface Claim extends ClaimablePayment {
  paymentId: string;
  aliasType: AliasType;
  aliasValue: string;
  securityCode: string;
  /** How often a wrong code was entered. */
  failures: number;
  /** The user who has proved that the payment is meant for them. */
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

/** Two payments to Asha. The second one has expired. */
export const claims = stored(() => [sample("5270000001", 9, 2_000), sample("5270000002", -1, 750)]);

interface Announced extends Pick<Claim, "paymentId" | "amount"> {
  /** How the receiver is reached. */
  otherDetails?: Record<string, unknown>;
}

/** Notifies the receiver of a payment, with the security code for claiming it. */
export function announce({ paymentId, amount, otherDetails = {} }: Announced, senderName: string): void {
  const { transferMode, transferValue } = otherDetails as { transferMode: AliasType; transferValue: string };
  sendCode(transferValue, `Claim money, payment ID ${paymentId}`, paymentId);
  const [{ code: securityCode } = { code: "" }] = codes;
  const claim = { ...sample(paymentId, 10, amount.amount), amount, securityCode, senderName };
  claims.push({ ...claim, aliasType: transferMode, aliasValue: transferValue.toLowerCase() });
}
