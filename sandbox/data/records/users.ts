import type { UserSegment } from "@/records/users";
import type { Party } from "./parties";

/** The kinds of second factor. */
export type Factor = "OTP" | "TPIN" | "OTP_TPIN" | "HARD_TOKEN" | "HOTP" | "TOTP" | "SEC_QUE" | "PKI";

export interface User {
  userName: string;
  password: string;
  segment: UserSegment;
  firstName: string;
  /** Not everybody has one. */
  lastName?: string;
  party: Party;
  roles: string[];
  /** The changes of a maker wait for an approver; a viewer makes none, nor does a company's approver. */
  duty?: "maker" | "approver" | "viewer";
  /** The second factor that transactions ask for. */
  factor?: Factor;
  /** Signing in takes a one-time code too. */
  loginCode?: boolean;
  tpin: string;
  /** Confirms transactions on the phone, where the web asks for the transaction password. */
  passcode?: string;
  /** When the passwords were chosen; none while the bank's own are in force. */
  passwordSince?: string;
  /** When the bank gave out the password that the user has to change. */
  passwordGiven?: string;
  /** For how many days it holds, where that isn't up to the password policy. */
  passwordDays?: number;
  tpinSince?: string;
  /** Until when one that the bank gave out can be changed for an own one. */
  tpinUntil?: string;
  questions: { questionId: string; answer: string }[];
  locked: boolean;
  /** The user may no longer bank on the internet. */
  revoked?: boolean;
  firstLoginFlowDone: boolean;
  /** Before the present one. */
  lastLoginTime: string;
  presentLoginTime?: string;
  createdOn?: string;
  preferences: Record<string, unknown>;
}
