import type { About } from "@/components/origination/step";
import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/framework/dashboard-context";
import { type Enumerated, enumeration } from "@/framework/elements/api/calls/enumeration";
import type { Amount } from "@/framework/elements/api/display/value";
import { fetchOwnAccounts } from "../own-accounts";

interface Fee {
  id: string;
  description: string;
  amount: Amount;
  /** How it is paid. */
  collectionType: string;
}

export interface FeesWanted {
  fees: Fee[];
  /** The number of the account that pays what is collected. */
  account: string;
  /** The bank has been told before; else it proposes the first way to pay. */
  settled: boolean;
}

const url = "submissions/{submissionId}/applications/{applicationId}/fees";

/** The only way that takes an account of the applicant's. */
const collect = "COLLECT";

export const isCollected = ({ fees }: FeesWanted): boolean => fees.some(({ collectionType }) => collectionType === collect);

export async function fetchWays(): Promise<readonly Enumerated[]> {
  const [ways, accounts] = await Promise.all([enumeration("collectionType"), fetchOwnAccounts()]);
  return accounts.length ? ways : ways.filter(({ code }) => code !== collect);
}

export async function fetchFees({ application }: About): Promise<FeesWanted> {
  const read: Promise<{ fees?: (Omit<Fee, "collectionType"> & { collectionType?: string })[]; account?: { id: Identifier } }> =
    baseService.fetch({ url }, application.tracked!);
  const [{ fees = [], account }, ways] = await Promise.all([read, fetchWays()]);
  const wayOf = (type = "") => ways.find(({ code }) => code.toUpperCase() === type.toUpperCase()) ?? ways[0];
  return {
    fees: fees.map(({ id, description, amount, collectionType }) => ({
      ...{ id, description, amount },
      collectionType: wayOf(collectionType)?.code ?? "",
    })),
    account: account?.id.value ?? "",
    settled: fees.length > 0 && fees.every(({ collectionType }) => collectionType),
  };
}

export async function saveFees(wanted: FeesWanted, { application }: About): Promise<void> {
  const fees = wanted.fees.map(({ id, amount, collectionType }) => ({ id, amount, collectionType }));
  const payer = isCollected(wanted) ? (await fetchOwnAccounts()).find(({ id }) => id.value === wanted.account) : undefined;
  const data = JSON.stringify({ fees, account: payer && { id: payer.id, type: "L" } });
  await baseService.update({ url, data }, application.tracked!);
}
