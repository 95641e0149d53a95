import type { PasswordKit as AppPasswordKit } from "@/records/password-kits";
import { today } from "../../server/clock";
import { digits } from "../../server/digits";
import { codes } from "../../server/factor";
import { stored } from "../../server/state";

/** A password that was made before anybody knew for whom. It is told on paper only. */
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

/** The bank's printing service makes the paper. In the sandbox it lies on "/sandbox/codes". */
export function printKit(kit: PasswordKit): void {
  kit.printed = true;
  codes.unshift({ reference: "", to: `kit ${kit.passwordRefNumber}`, purpose: "Pre-printed password", code: kit.password, at: Date.now() });
}
