import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format, rateText } from "@/base-models/formatters";
import { FailedCall } from "@/base-models/request";
import type { Amount, Identifier } from "@/base-models/values";
import { nomineeRows } from "@/components/nominee/nominee";
import { fetchAccountsUnlessLate } from "@/framework/elements/api/accounts/account-list";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { isWaiting, type RequestFacts } from "@/framework/elements/api/forms/flow";
import { type DepositHolder, type DepositProductType, depositHoldersOf, type PlannedDeposit } from "@/records/deposits";
import { fetchNomineeCodes, type NomineeCodes } from "@/records/nominees";
import { maturityRows } from "../maturity";
import type { DepositForm } from "./deposit-form";
import { calculateMaturityAmount, costOf, type NewDeposit } from "./model";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

/** Data that the review of a new deposit shows in addition to what is sent. */
export interface OpeningNames {
  productType?: DepositProductType;
  codes?: NomineeCodes;
  /** The bank's calculation as of today. `parties` are the holders, if it's a joint deposit. */
  figures?: PlannedDeposit;
  parties?: DepositHolder[];
  /** The branch that will keep the deposit, if the customer can choose it. */
  branch?: string;
  /** The price in the currency of the paying account. */
  cost?: Amount;
  /** The bank's reason why the account can't pay for the deposit at present. */
  unpayable?: string;
}

/**
 * Recalculates a deposit that awaits approval, so that the approver sees today's figures. Fails if the bank would refuse the deposit by
 * now, e.g. because its term has become too short. If only the account can't pay, this returns the reason instead, as there may be enough
 * money again when the deposit is approved.
 */
async function figuresNow(deposit: NewDeposit): Promise<Pick<OpeningNames, "figures" | "unpayable">> {
  try {
    return { figures: await calculateMaturityAmount(deposit, { showMessage: false }) };
  } catch (error) {
    const { parties, ...figures } = await calculateMaturityAmount({ ...deposit, payInInstruction: undefined });
    return { figures, unpayable: error instanceof FailedCall ? error.serverMessage.detail : undefined };
  }
}

/** Reads the data that the review of a new deposit shows in addition to what is sent. */
export async function openingNames(
  deposit: NewDeposit,
  entered?: Pick<DepositForm, "productType" | "source">,
  facts?: RequestFacts,
): Promise<OpeningNames> {
  const paying = deposit.payInInstruction?.[0]?.accountId.value;
  const [{ figures, unpayable } = {}, accounts, codes] = await Promise.all([
    isWaiting(facts)
      ? figuresNow(deposit)
      : unlessFailed(async () => ({ figures: await calculateMaturityAmount(deposit, { showMessage: false }), unpayable: "" })),
    entered ? undefined : fetchAccountsUnlessLate(),
    deposit.nomineeDTO ? fetchNomineeCodes() : undefined,
  ]);
  const source = entered?.source ?? accounts?.find(({ id }) => id.value === paying);
  return {
    productType: entered?.productType,
    codes,
    figures,
    parties: source?.holdingPattern === "JOINT" ? figures?.parties : undefined,
    unpayable,
    cost: source && (await unlessFailed(() => costOf(deposit.principalAmount, source.currencyCode))),
  };
}

/** Returns the label for a deposit's rate, which is a profit rate if the deposit is Islamic. */
export const rateLabel = (module: string | undefined) => (module === "ISL" ? texts.profitRate : texts.interestRate);

/** Returns the rows for the review and, with the new deposit's number, for the confirmation. */
export function openingRows(
  deposit: NewDeposit,
  { codes, figures, parties, branch, cost, unpayable }: OpeningNames,
  number?: Identifier,
): SectionedRows {
  const { primary, others } = depositHoldersOf(parties);
  const { productDTO, principalAmount, tenure, maturityDate, payInInstruction, nomineeDTO, rollOverType, module } = deposit;
  const { interestRate, maturityAmount } = figures ?? deposit;
  return [
    { heading: texts.depositDetails },
    { label: texts.accountNumber, value: number },
    { label: texts.depositType, value: productDTO.name },
    { label: texts.accountDebited, value: [payInInstruction?.[0]?.accountId, !number && unpayable] },
    { label: texts.primaryHolder, value: primary?.partyName },
    ...others.map(({ partyName }, at) => ({ label: format(texts.jointHolder, { count: at + 1 }), value: partyName })),
    { label: texts.branch, value: branch },
    { label: texts.amount.replace(" ({currency})", ""), value: principalAmount, main: true },
    { label: texts.exchangeAmount, value: cost },
    {
      label: texts.depositTenure,
      value: tenure && format(texts.tenure, { years: tenure.years ?? 0, months: tenure.months ?? 0, days: tenure.days ?? 0 }),
    },
    { label: texts.maturityDate, value: figures?.maturityDate ?? maturityDate },
    { label: rateLabel(module), value: rateText(interestRate) },
    { label: texts.maturityAmount, value: maturityAmount },
    ...maturityRows({ ...deposit, rollOverType: rollOverType! }, module),
    ...(nomineeDTO && codes ? nomineeRows(nomineeDTO, codes) : []),
  ];
}
