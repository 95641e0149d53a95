import { showMessages } from "@/framework/base-models/messages";
import { FailedCall } from "@/framework/base-models/request";
import { fetchList, fetchRecord } from "@/framework/base-models/service-base";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import type { Value } from "@/framework/elements/api/display/value";
import { type Bound, currentOf } from "@/framework/elements/api/fields/field-state";
import { settleBank } from "@/framework/elements/api/places/banks";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { Bank } from "@/records/banks";
import { fetchBank } from "@/records/banks";
import { fetchBranches } from "@/records/branches";
import type { TradeAddress } from "@/records/trade-finance";
import { fetchTradeApplicant, type TradeApplicant } from "@/records/trade-parties";
import { nls as errors } from "@/resources/nls/trade-finance-errors";

/** The bank's day at one of its branches. */
export const fetchBranchDate = (branchCode: string): Promise<string> =>
  fetchRecord("branchDate", { url: "branchdate/{branchCode}" }, { branchCode });

interface Incoterm {
  code: string;
  description: string;
}

/** What trade calls the terms of a delivery: all of them or one. */
export const fetchIncoterms = (code = ""): Promise<readonly Incoterm[]> =>
  fetchList("incotermDTOs", { url: "letterofcredits/incoterms", query: { code } });

export const linesOf = (address: TradeAddress | null | undefined) =>
  addressLines((address ?? {}) as Partial<Parameters<typeof addressLines>[0]>);

/** A bank by its code, with its name where that is known. */
export const bankLines = (code: string | null | undefined, bank: Bank | undefined): Value =>
  code ? [code, bank?.name, ...(bank ? addressLines(bank.branchAddress) : [])] : "";

/** What an application says by codes, in words. */
export interface Names {
  applicant?: TradeApplicant;
  branch?: string;
  /** By their SWIFT codes. */
  banks: Partial<Record<string, Bank>>;
}

/** Reads the names that every kind of application needs. */
export async function readNames(partyId: string, branchId: string, bankCodes: readonly (string | null | undefined)[]): Promise<Names> {
  const codes = [...new Set(bankCodes)].filter((code) => !!code) as string[];
  const [applicant, branches, banks] = await Promise.all([
    partyId ? unlessFailed(() => fetchTradeApplicant(partyId)) : undefined,
    branchId ? unlessFailed(() => fetchBranches()) : undefined,
    Promise.all(codes.map((code) => unlessFailed(() => fetchBank({ network: "SWIFT" }, code)))),
  ]);
  return {
    applicant,
    branch: branches?.find(({ id }) => id === branchId)?.branchName,
    banks: Object.fromEntries(codes.map((code, at) => [code, banks[at]])),
  };
}

/** Where a SWIFT code is kept, and the bank that it stands for. */
export interface BankPlaces {
  code: Bound<string>;
  bank: Bound<Bank | null>;
}

/** Whether the bank knows each SWIFT code that was entered. If not, the user is told which one it doesn't. */
export async function verifyBanks(places: readonly BankPlaces[]): Promise<boolean> {
  for (const { code, bank } of places) {
    try {
      await settleBank({ network: "SWIFT" }, code, bank);
    } catch (error) {
      if (!(error instanceof FailedCall)) throw error;
      if (error.status === 404) showMessages(null, [`${errors.instructionDetails.invalidSwiftId}: ${currentOf(code)}`]);
      else showMessages(error);
      return false;
    }
  }
  return true;
}
