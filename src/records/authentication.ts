import type { nls } from "@/components/authentication/authentication.texts";

export type FactorCode = keyof typeof nls.factors;

export interface Level {
  authenticationType: FactorCode;
  /** Of security questions: how many are asked. */
  noOfQuestions?: number;
}

/** Which second factors the transactions of a segment's users ask for, one after the other. */
export interface AuthenticationMaintenance {
  targetType: "SEGMENT";
  targetValue: string;
  maintenances: { taskCode: string; levels: Level[] }[];
  version?: number;
}
