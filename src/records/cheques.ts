import type { Amount } from "@/records/values";

export interface IssuedCheque {
  chequeNumber: string;
  /** Used, not used, stopped, rejected, cancelled. */
  status: "U" | "N" | "S" | "R" | "C";
  reason?: string;
  amount?: Amount;
  date?: string;
}
