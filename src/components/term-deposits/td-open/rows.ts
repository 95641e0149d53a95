import { type NomineeCodes, nomineeRows } from "@/components/nominee/nominee";
import { format } from "@/framework/base-models/formatters";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { type DepositHolder, depositHoldersOf } from "@/records/deposits";
import type { Amount, Identifier } from "@/records/values";
import { maturityRows } from "../maturity";
import type { NewDeposit } from "./model";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

/** A new deposit with what the bank has made of it, for the review. */
export interface Reviewed extends NewDeposit {
  codes?: NomineeCodes;
  /** Who will hold it together. */
  parties?: DepositHolder[];
  /** Where it will be kept, if that can be chosen. */
  branch?: string;
  /** The day on which its term ends. */
  ends?: string;
  /** What it costs in the currency of the account that pays. */
  cost?: Amount;
}

/** What a deposit earns a year. An Islamic one shares in the profit. */
export const rateLabel = (module: string | undefined) => (module === "ISL" ? texts.profitRate : texts.interestRate);

/** For the review and, with its number, the confirm screen. */
export function openingRows({ codes, parties, branch, ends, cost, ...deposit }: Reviewed, number?: Identifier): SectionedRows {
  const { primary, others } = depositHoldersOf(parties);
  const {
    productDTO,
    principalAmount,
    tenure,
    maturityDate,
    interestRate,
    maturityAmount,
    payInInstruction,
    nomineeDTO,
    rollOverType,
    module,
  } = deposit;
  return [
    { heading: texts.depositDetails },
    { label: texts.accountNumber, value: number },
    { label: texts.depositType, value: productDTO.name },
    { label: texts.accountDebited, value: payInInstruction?.[0]?.accountId },
    { label: texts.primaryHolder, value: primary?.partyName },
    ...others.map(({ partyName }, at) => ({ label: format(texts.jointHolder, { count: at + 1 }), value: partyName })),
    { label: texts.branch, value: branch },
    { label: texts.amount.replace(" ({currency})", ""), value: principalAmount, main: true },
    { label: texts.exchangeAmount, value: cost },
    {
      label: texts.depositTenure,
      value: tenure && format(texts.tenure, { years: tenure.years ?? 0, months: tenure.months ?? 0, days: tenure.days ?? 0 }),
    },
    { label: texts.maturityDate, value: ends ?? maturityDate },
    { label: rateLabel(module), value: interestRate !== undefined && `${interestRate}%` },
    { label: texts.maturityAmount, value: maturityAmount },
    ...maturityRows({ ...deposit, rollOverType: rollOverType! }, module),
    ...(nomineeDTO && codes ? nomineeRows(nomineeDTO, codes) : []),
  ];
}
