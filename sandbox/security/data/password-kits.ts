import type { PasswordKit as AppPasswordKit } from "@/records/password-kits";
import { today } from "../../server/clock";
import { digits } from "../../server/digits";
import { codes } from "../../server/factor";
import { stored } from "../../server/state";

/** A password that is generated and printed before it's assigned to a user. Users only learn it from the printed letter. */
export interface PasswordKit extends AppPasswordKit {
  userType: "CORPORATE" | "RETAIL";
  passwordType: "LOGIN" | "TPIN";
  generated: string;
  printed: boolean;
  password: string;
}

export const newKits = (count: number, userType: PasswordKit["userType"], passwordType: PasswordKit["passwordType"]): PasswordKit[] => {
  const batchID = `BA${digits(4)}`;
  return Array.from({ length: count }, () => ({
    batchID,
    passwordRefNumber: digits(8),
    userType,
    passwordType,
    generated: today(),
    printed: false,
    password: passwordType === "LOGIN" ? `Kit@${digits(6)}` : digits(7),
  }));
};

export const passwordKits = stored((): PasswordKit[] => [
  ...newKits(3, "RETAIL", "LOGIN"),
  ...newKits(2, "CORPORATE", "LOGIN").map((kit) => ({ ...kit, printed: true })),
]);

/** Prints a password. A bank has a printing service for this. In the sandbox, the password appears on `/sandbox/codes`. */
export function printKit(kit: PasswordKit): void {
  kit.printed = true;
  codes.unshift({ reference: "", to: `kit ${kit.passwordRefNumber}`, purpose: "Pre-printed password", code: kit.password, at: Date.now() });
}
