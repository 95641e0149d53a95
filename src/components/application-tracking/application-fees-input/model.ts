import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { StepContext } from "@/components/origination/step";
import type { ApplicationFee } from "@/records/applications";
import { fetchFundingAccounts, type OwnAccount } from "../own-accounts";

export interface FeesWanted {
  fees?: ApplicationFee[];
  /** Number of the account from which fees are collected. */
  account: string;
  /** True if the bank has stored how the fees are paid. Otherwise, the first way is proposed. */
  settled: boolean;
}

const url = "submissions/{submissionId}/applications/{applicationId}/fees";

/** The only way to pay that needs one of the applicant's accounts. */
const collect = "COLLECT";

export const isCollected = ({ fees }: FeesWanted): boolean => !!fees?.some(({ collectionType }) => collectionType === collect);

interface Held {
  fees?: (Omit<ApplicationFee, "collectionType"> & { collectionType?: string })[];
  account?: { id: Identifier };
}

const fetchHeld = ({ application }: StepContext): Promise<Held> => baseService.fetch({ url }, application.tracked!);

/** Reads the accounts from which the fees can be collected. Accounts in another currency are left out, as the bank doesn't convert fees. */
export async function fetchPayers(about: StepContext): Promise<readonly OwnAccount[]> {
  const [{ fees = [] }, accounts] = await Promise.all([fetchHeld(about), fetchFundingAccounts()]);
  return accounts.filter(({ currencyCode }) => !currencyCode || fees.every(({ amount }) => amount.currency === currencyCode));
}

export async function fetchWays(about: StepContext): Promise<readonly Enumerated[]> {
  const [ways, payers] = await Promise.all([enumeration("collectionType"), fetchPayers(about)]);
  return payers.length ? ways : ways.filter(({ code }) => code !== collect);
}

export async function fetchFees(about: StepContext): Promise<FeesWanted> {
  const [{ fees = [], account }, ways] = await Promise.all([fetchHeld(about), fetchWays(about)]);
  const wayOf = (type = "") => ways.find(({ code }) => code.toUpperCase() === type.toUpperCase()) ?? ways[0];
  return {
    fees: fees.map(({ id, description, amount, collectionType }) => ({
      id,
      description,
      amount,
      collectionType: wayOf(collectionType)?.code ?? "",
    })),
    account: account?.id.value ?? "",
    settled: fees.length > 0 && fees.every(({ collectionType }) => collectionType),
  };
}

export async function saveFees(wanted: FeesWanted, { application }: StepContext): Promise<void> {
  const fees = (wanted.fees ?? []).map(({ id, amount, collectionType }) => ({ id, amount, collectionType }));
  const payer = isCollected(wanted) ? (await fetchFundingAccounts()).find(({ id }) => id.value === wanted.account) : undefined;
  const body = { fees, account: payer && { id: payer.id, type: "L" as const } };
  await baseService.update({ url, body }, application.tracked!);
}
