/*
 * Turns the payouts a deposit already has into rows for display. Each payout gives two rows in a
 * flat list: how it is paid, then the account with its holder, branch, address and share. A
 * missing or empty list gives no rows.
 */
import { format } from "@/base-models/formatters";
import type { Row } from "@/framework/elements/api/display/rows";
import { addressLines } from "@/framework/elements/api/places/postal-address";
import type { KnownPayout } from "@/records/deposits";
import { earningsOf } from "./maturity";
import { nls } from "./td-details/texts";
import { nls as payoutTexts } from "./td-payout.texts";

const texts = nls.termDepositDetails;
/**
 * Pairs of code and label, so that the row for a payout's type can hold the bare code, such as
 * "O", and still be shown in words.
 */
const types = Object.entries(payoutTexts.payoutInstructions.options).map(([value, label]) => ({ value, label }));

/** Returns the rows about the existing payouts of a deposit, each with its share. */
export const knownPayoutRows = (payouts: readonly KnownPayout[] = [], account: string, module?: string): Row[] =>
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
