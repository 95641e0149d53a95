import { format } from "@/framework/base-models/formatters";
import { FailedCall } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Row } from "@/framework/elements/api/display/rows";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import { fetchBank } from "@/records/banks";
import { fetchBranch } from "@/records/branches";
import type { PayoutInstruction } from "@/records/deposits";
import type { PostalAddress } from "@/records/locations";
import { earningsOf } from "./maturity";
import { nls } from "./td-details/texts";
import { nls as options } from "./td-payout.texts";

/** A payout instruction with the branch or bank that it pays to. */
export interface KnownPayout extends PayoutInstruction {
  branchName?: string;
  branchAddress?: Partial<PostalAddress>;
}

async function completed(instruction: PayoutInstruction): Promise<KnownPayout> {
  const { type, networkType, clearingCode, branchId } = instruction;
  try {
    if (type === "E") {
      const bank = await fetchBank({ network: "IFSC", codeType: networkType ?? undefined }, clearingCode!);
      return { ...instruction, branchName: bank.name, branchAddress: bank.branchAddress };
    }
    const branch = branchId ? await fetchBranch(branchId) : undefined;
    return { ...instruction, branchName: branch?.branchName, branchAddress: branch?.branchAddress?.postalAddress };
  } catch (error) {
    if (error instanceof FailedCall) return instruction; // the account itself tells enough
    throw error;
  }
}

/** Where a deposit's money goes, each way with its branch. Without an answer the deposit is shown without them. */
export async function fetchPayouts(accountId: string, module?: string): Promise<readonly KnownPayout[]> {
  const url =
    module === "RD" ? "accounts/deposit/{accountId}/payOutInstructions;module=RD" : "accounts/deposit/{accountId}/payOutInstructions";
  const answer: { payOutInstructions?: PayoutInstruction[] } = await baseService.fetch({ url, showMessage: false }, { accountId });
  return Promise.all((answer.payOutInstructions ?? []).map(completed));
}

const texts = nls.termDepositDetails;
const types = Object.entries(options.payoutInstructions.options).map(([value, label]) => ({ value, label }));

/** Each way with its share of what is paid out. */
export const knownPayoutRows = (payouts: readonly KnownPayout[], account: string, module?: string): Row[] =>
  payouts.flatMap(({ type, accountId, account: number, beneficiaryName, branchName, branchAddress, percentage, payoutComponentType }) => [
    { label: texts.paidTo, value: type, options: types },
    {
      label: account,
      value: [
        accountId ?? number,
        beneficiaryName,
        branchName,
        ...addressLines(branchAddress ?? {}),
        format(texts.share, { percentage, amountType: payoutComponentType === "I" ? earningsOf(module) : texts.amountType.P }),
      ],
    },
  ]);
