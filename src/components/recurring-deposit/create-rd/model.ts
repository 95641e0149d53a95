import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { type DepositHolder, type DepositProduct, onlyReckon, type PayoutInstruction, type PlannedDeposit } from "@/records/deposits";
import type { Nominee } from "@/records/nominees";

/** The request for a new recurring deposit, with the bank's calculation. */
export interface NewRecurringDeposit {
  partyName: string;
  partyId: string;
  module: DepositProduct["module"];
  holdingPattern: "SINGLE" | "JOINT";
  productDTO: { productId: string; name: string; depositProductModule: string };
  /** The monthly instalment. */
  principalAmount: Amount;
  tenure: { days: string; months: string; years: string };
  payoutInstructions?: PayoutInstruction[];
  payInInstruction: { accountId: Identifier; branchId?: string; percentage: number }[];
  rollOverType: "A";
  nomineeDTO: Nominee | null;
  interestRate?: number;
  maturityDate?: string;
  maturityAmount?: Amount;
  parties?: DepositHolder[];
}

export interface RecurringAnswer {
  termDepositDetails?: PlannedDeposit;
}

/** The bank's calls for new recurring deposits: `plan` only calculates a deposit, `open` opens it. */
export interface Opening {
  plan(deposit: NewRecurringDeposit): Promise<PlannedDeposit>;
  open(deposit: NewRecurringDeposit): Promise<Answer<RecurringAnswer>>;
}

export const openingAt = <Url extends string, Version extends string = "v1">(address: { url: Url; version?: Version }): Opening => ({
  async plan(deposit) {
    const answer = await baseService.add<{ termDepositDetails: PlannedDeposit }>({
      ...address,
      body: emptyToNull(deposit),
      headers: onlyReckon,
      readOnly: true,
    });
    return answer.termDepositDetails;
  },
  open: (deposit) => baseService.add<RecurringAnswer>({ ...address, dedupeKey: [], body: emptyToNull(deposit) }),
});

/** Opens a recurring deposit. With the header `X-Validate-Only`, the bank only calculates it. */
export const opening = openingAt({ url: "accounts/deposit" });
