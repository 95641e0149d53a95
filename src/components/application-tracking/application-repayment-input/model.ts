import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { StepContext } from "@/components/origination/step";
import { fetchFundingAccounts, fetchLinkedAccounts, type OwnAccount } from "../own-accounts";

/**
 * `OWN` is one of the applicant's accounts at this bank, `LINKED_EXTERNAL` a linked account at another bank, and `EXTERNAL` any other
 * account.
 */
type Mode = "OWN" | "LINKED_EXTERNAL" | "EXTERNAL";

/** An account that the bank doesn't know yet. */
interface OutsideAccount {
  accountName: string;
  accountNumber: string;
  institutionCodeType: string;
  institutionCode: string;
}

export interface Repayment {
  mode: Mode | "";
  /** Number of the account, if it's one of the applicant's own or linked accounts. */
  account: string;
  outside: OutsideAccount;
}

const url = "submissions/{submissionId}/applications/{applicationId}/repayment";

/** Returns a function that reads only the accounts from which the loan can be repaid: those in its currency, or of unknown currency. */
const inLoansCurrency =
  (fetchAccounts: () => Promise<readonly OwnAccount[]>) =>
  async ({ application }: StepContext): Promise<readonly OwnAccount[]> => {
    const currency = application.tracked?.summary.loanSummaryResponse?.requestedAmount?.currency;
    return (await fetchAccounts()).filter(({ currencyCode }) => !currency || !currencyCode || currencyCode === currency);
  };

/** Reads the accounts that can be chosen, by their type. */
export const accountReads = { OWN: inLoansCurrency(fetchFundingAccounts), LINKED_EXTERNAL: inLoansCurrency(fetchLinkedAccounts) };
const isKnown = (mode: string): mode is keyof typeof accountReads => mode in accountReads;

export const newRepayment = (): Repayment => ({
  mode: "",
  account: "",
  outside: { accountName: "", accountNumber: "", institutionCodeType: "", institutionCode: "" },
});

/**
 * Reads the types of account from which a loan can be repaid. New customers can only use an account at another bank, as they have no others
 * here. Customers without linked accounts aren't offered any.
 */
export async function fetchModes({ application }: StepContext): Promise<readonly Enumerated[]> {
  const modes = await enumeration("settlementModes");
  if (application.tracked!.isNewParty) return modes.filter(({ code }) => code === "EXTERNAL");
  const linked = await unlessFailed(fetchLinkedAccounts);
  return linked?.length === 0 ? modes.filter(({ code }) => code !== "LINKED_EXTERNAL") : modes;
}

const has = (accounts: readonly OwnAccount[], account: string) => accounts.some(({ id }) => id.value === account);

export async function fetchRepayment({ application }: StepContext): Promise<Repayment | undefined> {
  const tracked = application.tracked!;
  const account: (Partial<OutsideAccount> & { id?: Identifier }) | undefined = await fetchRecord(
    "account",
    { url, optional: true },
    tracked,
  );
  if (!account) return undefined;
  const { id, ...outside } = account;
  const start = newRepayment();
  const held = { ...start, account: id?.value ?? "", outside: { ...start.outside, ...outside } };
  if (!id || tracked.isNewParty) return { ...held, mode: "EXTERNAL" };
  const [own, linked] = await Promise.all([fetchFundingAccounts(), fetchLinkedAccounts()]);
  return { ...held, mode: has(own, id.value) ? "OWN" : has(linked, id.value) ? "LINKED_EXTERNAL" : "EXTERNAL" };
}

export async function saveRepayment({ mode, account, outside }: Repayment, about: StepContext): Promise<void> {
  const chosen = isKnown(mode) ? { id: (await accountReads[mode](about)).find(({ id }) => id.value === account)!.id } : outside;
  await baseService.update({ url, body: { settlementAccountMode: mode, account: chosen } }, about.application.tracked!);
}
