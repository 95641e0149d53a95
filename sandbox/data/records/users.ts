import type { UserSegment } from "@/records/users";
import type { Party } from "./parties";

/** The kinds of second factor. */
export type Factor = "OTP" | "TPIN" | "OTP_TPIN" | "HARD_TOKEN" | "HOTP" | "TOTP" | "SEC_QUE" | "PKI";

export interface User {
  userName: string;
  password: string;
  segment: UserSegment;
  firstName: string;
  /** Missing if the user has only one name. */
  lastName?: string;
  party: Party;
  roles: string[];
  /** A maker's changes await approval. Viewers and a company's approvers can't make any. */
  duty?: "maker" | "approver" | "viewer";
  /** The second factor that transactions ask for. */
  factor?: Factor;
  /** True if signing in also requires a one-time code. */
  loginCode?: boolean;
  tpin: string;
  /** Confirms transactions in the phone's app. On the web, the transaction password does. */
  passcode?: string;
  /** When the user chose the password. Missing while a password that the bank issued is in use. */
  passwordSince?: string;
  /** When the bank issued the password that the user has to change. */
  passwordGiven?: string;
  /** How many days that password is valid. If it's missing, the password policy decides. */
  passwordDays?: number;
  tpinSince?: string;
  /** Until when the user can replace a transaction password that the bank issued. */
  tpinUntil?: string;
  questions: { questionId: string; answer: string }[];
  locked: boolean;
  /** True if the user has no access to internet banking any more. */
  revoked?: boolean;
  firstLoginFlowDone: boolean;
  /** The sign-in before the current one. */
  lastLoginTime: string;
  presentLoginTime?: string;
  createdOn?: string;
  preferences: Record<string, unknown>;
}
