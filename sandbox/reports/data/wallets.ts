/*
 * Defines what a wallet looks like and supplies four samples for the wallet reports. Two helpers
 * turn short argument lists into full records, with dates counted back from the current day. The
 * samples differ in verification status, age and number of movements, and include a very long name
 * and a wallet without movements.
 */
import { day } from "../../data/dates";
import type { Amount } from "../../server/shape";
import { stored } from "../../server/state";

/** What a wallet's holder has proven of himself. */
export const kycStatuses = { FULL: "Full KYC", MIN: "Minimum KYC", NONE: "Not Verified" };

interface Movement {
  date: string;
  type: "C" | "D";
  description: string;
  amount: Amount;
}

export interface Wallet {
  walletId: string;
  holder: string;
  emailId: string;
  mobileNo: string;
  kycStatus: keyof typeof kycStatuses;
  openedOn: string;
  lastUsed: string;
  movements: Movement[];
}

const movement = (daysAgo: number, type: Movement["type"], amount: number, description: string): Movement => ({
  date: day(-daysAgo),
  type,
  description,
  amount: { amount, currency: "INR" },
});

/**
 * The number completes both the wallet id and the mobile number: 11 gives 660011 and 9800006611.
 * It has to be unique among the wallets. The first movement sets the last use, so movements must
 * be passed with the newest first; without any, the opening day is used.
 */
function wallet(number: number, holder: string, kycStatus: Wallet["kycStatus"], openedDaysAgo: number, ...movements: Movement[]): Wallet {
  return {
    walletId: `6600${number}`,
    holder,
    emailId: `${holder.toLowerCase().replaceAll(" ", ".")}@example.com`,
    mobileNo: `98000066${number}`,
    kycStatus,
    openedOn: day(-openedDaysAgo),
    lastUsed: movements[0]?.date ?? day(-openedDaysAgo),
    movements,
  };
}

/** Money that people keep at the bank without an account. The newest movement comes first. */
export const wallets = stored((): Wallet[] => [
  wallet(
    11,
    "Asha Verma",
    "FULL",
    410,
    movement(2, "D", 180.5, "Metro ticket"),
    movement(9, "D", 1_249, "Garden & Home"),
    movement(12, "C", 2_000, "Loaded from account"),
  ),
  wallet(12, "Farida Shaikh", "MIN", 95, movement(21, "D", 60, "Tea House"), movement(40, "C", 500, "Loaded at a branch")),
  wallet(13, "Venkatanarasimharajuvaripeta Lakshminarayanan", "FULL", 33, movement(3, "C", 99_999.99, "Loaded from account")),
  wallet(14, "Joseph Lobo", "NONE", 6),
]);
