/*
 * Turns a stored payout into labelled rows. Since payoutOf fills only the members of the chosen
 * mode, the rows for the others get an undefined value, and one account row can serve both an own
 * account and an entered number. The branch is stored as a code, so a small component of its own
 * looks up the name.
 */
import { observer } from "mobx-react-lite";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { fetchBranches } from "@/records/branches";
import type { GoalPayout } from "@/records/goals";
import { nls } from "./maturity-details/texts";
import { modes } from "./payout";

const texts = nls.maturityDetails;

/** Returns the rows that show where a goal's money will be paid. */
export const payoutRows = (payout: GoalPayout): SectionedRows => [
  { label: texts.summary.how, value: payout.mode, options: modes },
  { label: texts.summary.toAccount, value: payout.selfAccountId ?? payout.accountId },
  { label: texts.branch, value: payout.branch && <BranchName code={payout.branch} /> },
  { label: texts.summary.beneficiary, value: payout.accountName },
  { label: texts.summary.network, value: payout.network },
  { label: texts.summary.bankCode, value: payout.bankCode },
];

const BranchName = observer(({ code }: { code: string }) => {
  const { value: branches } = useReading(() => fetchBranches());
  // The code itself is shown while the branches aren't there yet, and also when none of them has
  // this ID.
  return <>{branches?.find(({ id }) => id === code)?.branchName ?? code}</>;
});
