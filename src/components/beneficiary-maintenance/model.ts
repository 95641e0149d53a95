/*
 * Reads, saves and deletes beneficiaries, and adds the record of the bank that a SWIFT code names.
 * `readBeneficiary` waits for the beneficiary before it looks up the bank, since the lookup needs
 * the code. On saving, the ID alone decides between an update and an addition.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type Bank, fetchBank } from "@/records/banks";
import type { TradeBeneficiary } from "@/records/trade-finance";
import { fetchTradeBeneficiary } from "@/records/trade-parties";

/** A beneficiary as it's sent to the bank. The ID of a new one is null. */
export interface SentBeneficiary extends Omit<TradeBeneficiary, "id"> {
  id: string | null;
}

/** A beneficiary with the record of its bank, if that is known. */
export interface Beneficiary extends SentBeneficiary {
  bank?: Bank | null;
}

export const newBeneficiary = (): Beneficiary => ({
  id: null,
  name: "",
  nickName: "",
  address: { line1: "", line2: null, line3: null, city: null, state: null, country: "", zipCode: null },
  swiftId: null,
  visibility: "PRIVATE",
  transactionTypeMap: [],
  bank: null,
});

/**
 * Makes no call without a code. A failed lookup also ends as null instead of an error, so a
 * beneficiary can still be opened and reviewed if the details of its bank can't be read.
 */
export async function bankOf({ swiftId }: Pick<SentBeneficiary, "swiftId">): Promise<{ bank: Bank | null }> {
  const bank = await (swiftId ? unlessFailed(() => fetchBank({ network: "SWIFT" }, swiftId)) : undefined);
  return { bank: bank ? { code: bank.code, name: bank.name, branchAddress: bank.branchAddress } : null };
}

export async function readBeneficiary(id: string): Promise<Beneficiary> {
  const beneficiary = await fetchTradeBeneficiary(id);
  return { ...beneficiary, ...(await bankOf(beneficiary)) };
}

export const oneBeneficiary = { url: "beneficiaries/{id}" } as const;

export function saveBeneficiary(beneficiary: SentBeneficiary): Promise<Answer> {
  const body = emptyToNull(beneficiary);
  return beneficiary.id
    ? baseService.update({ ...oneBeneficiary, body }, { id: beneficiary.id })
    : baseService.add({ url: "beneficiaries", body });
}

export const deleteBeneficiary = (id: string): Promise<Answer> => baseService.remove(oneBeneficiary, { id });
