import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { StepContext } from "@/components/origination/step";
import type { ApplicationFee } from "@/records/applications";
import { fetchFundingAccounts, type OwnAccount } from "../own-accounts";

export interface FeesWanted {
  fees?: ApplicationFee[];
  /** The number of the account that pays what is collected. */
  account: string;
  /** The bank has been told before; else it proposes the first way to pay. */
  settled: boolean;
}

const url = "submissions/{submissionId}/applications/{applicationId}/fees";

/** The only way that takes an account of the applicant's. */
const collect = "COLLECT";

export const isCollected = ({ fees }: FeesWanted): boolean => !!fees?.some(({ collectionType }) => collectionType === collect);

interface Held {
  fees?: (Omit<ApplicationFee, "collectionType"> & { collectionType?: string })[];
  account?: { id: Identifier };
}

const fetchHeld = ({ application }: StepContext): Promise<Held> => baseService.fetch({ url }, application.tracked!);

/** The applicant's accounts in the fees' currency: the bank exchanges nothing for them. */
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
