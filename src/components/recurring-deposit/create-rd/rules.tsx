/*
 * Defines the steps of a flow that opens a recurring deposit, from the first entries to the
 * confirmation. `depositOf` turns the entries into a request, `checkedBy` adds the bank's
 * calculation, and `rowsOf` presents the result in both the review and the confirmation. The
 * bank's calls come in as the parameter `opening`, so the same rules can work with another
 * address. Figures that are newer than those in the request travel separately, as `terms` in
 * `Known`.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format, rateText } from "@/base-models/formatters";
import type { Identifier } from "@/base-models/values";
import { nomineeDetails } from "@/components/nominee/nominee";
import { toNominees } from "@/components/nominee/to-nominees";
import { recurringDetails } from "@/components/term-deposits/follow-ups";
import { payoutRows } from "@/components/term-deposits/payout";
import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { type ChangeKind, isWaiting, type RequestFacts } from "@/framework/elements/api/forms/flow";
import { type DepositProduct, depositHoldersOf } from "@/records/deposits";
import { fetchNomineeCodes, type NomineeCodes } from "@/records/nominees";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { formatTenure } from "../tenure";
import { type DepositEntry, depositOf, newEntry, type Prepared } from "./entry";
import { EntryFields } from "./entry-fields";
import { figuresBy, type InstalmentFigures } from "./figures";
import type { NewRecurringDeposit, Opening, RecurringAnswer } from "./model";
import { nls } from "./texts";

const { depositDetail: texts, maturityDetail, nomineeDetail } = nls;

const openAnother: FollowUp = {
  label: confirmTexts.confirm.actions.openAnotherRd,
  title: confirmTexts.confirm.actions.clickhereToCreateNewRD,
  opens: "create-rd",
  onClick: ({ openTransaction }) => openTransaction("create-rd", "recurring-deposit"),
};

/**
 * Without `prepared`, the form starts with no product, amount or term, and with the local
 * currency.
 */
export interface RecurringDepositParams {
  prepared?: Prepared;
}

/**
 * The entries together with what only the form needs. `depositOf` picks the fields that it uses,
 * so `figures` and `productId` don't get into the request.
 */
type EnteredDeposit = DepositEntry & { figures: InstalmentFigures; productId?: string };

type Terms = Pick<NewRecurringDeposit, "interestRate" | "maturityDate" | "maturityAmount">;

interface Known extends ChangeKind {
  /** The branch that keeps the deposit, if the bank returns it. */
  branch?: string;
  /** The interest rate and the maturity if the deposit starts today. */
  terms?: Terms;
  /**
   * Loaded only if the deposit has a nominee, whose details can't be shown without them.
   */
  codes?: NomineeCodes;
}

/** Returns the rows for the review and, with the new deposit's number, for the confirmation. */
function rowsOf(deposit: NewRecurringDeposit, { branch, terms = deposit, codes }: Known, number?: Identifier): SectionedRows {
  const { holdingPattern, parties, nomineeDTO } = deposit;
  // Each figure falls back on its own: if `terms` contains a new interest rate but no maturity
  // amount, the rows show the new rate and the amount from the request. If `terms` is undefined,
  // its default is the deposit itself.
  const { interestRate = deposit.interestRate, maturityDate = deposit.maturityDate, maturityAmount = deposit.maturityAmount } = terms;
  // Holders are shown for joint deposits only, even if the bank has returned parties for a single
  // one.
  const { primary, others } = depositHoldersOf(holdingPattern === "JOINT" ? parties : []);
  // The joint holders are counted from 1, so the first of `others` gets the label "Joint Account
  // Holder 1". The nominee's details need `codes`. Without them, the section contains just the
  // status.
  return [
    { heading: texts.heading },
    { label: texts.number, value: number },
    { label: texts.product, value: deposit.productDTO.name },
    { label: texts.sourceAccount, value: deposit.payInInstruction[0]?.accountId },
    { label: texts.branch, value: branch },
    { label: texts.depositAmount, value: deposit.principalAmount },
    { label: texts.tenure, value: formatTenure({ years: Number(deposit.tenure.years), months: Number(deposit.tenure.months) }) },
    { label: texts.interestRate, value: rateText(interestRate) },
    { label: texts.holdingPattern, value: texts.holdingPatterns[holdingPattern] },
    { label: texts.primaryHolder, value: primary?.partyName },
    ...others.map(({ partyName }, at) => ({ label: format(texts.jointHolder, { accountHolder: at + 1 }), value: partyName })),
    { heading: maturityDetail.heading },
    { label: maturityDetail.maturityAmount, value: maturityAmount },
    { label: maturityDetail.maturityDate, value: maturityDate },
    { label: maturityDetail.instruction, value: maturityDetail.instructions[deposit.rollOverType] },
    ...payoutRows(deposit.payoutInstructions?.[0], { payTo: maturityDetail.payTo, account: maturityDetail.creditAccountNum }),
    { heading: nomineeDetail.heading },
    { label: nomineeDetail.nomination, value: nomineeDetail.statuses[`${!!nomineeDTO}`] },
    ...(nomineeDTO && codes ? nomineeDetails(nomineeDTO, codes) : []),
  ];
}

/**
 * Copies just these three figures, so that other data of a calculated or opened deposit, e.g. its
 * ID, doesn't get into the request. The function of the same name for the entries is a different
 * one: it builds a whole request.
 */
const termsOf = ({ interestRate, maturityDate, maturityAmount }: Terms): Terms => ({ interestRate, maturityDate, maturityAmount });

/** Adds the bank's calculation to the request. If the bank would refuse the deposit, this fails. */
export async function checkedBy({ plan }: Opening, deposit: NewRecurringDeposit): Promise<NewRecurringDeposit> {
  const planned = await plan(deposit);
  // `depositOf` sets no parties, so the names of the holders in the review come from this answer.
  return { ...deposit, ...termsOf(planned), parties: planned.parties };
}

/** Returns the rules of a flow that opens a recurring deposit. The bank calculates the deposit before the customer reviews it. */
export const recurringRules = (opening: Opening, tenureNote?: (product: DepositProduct) => string) => ({
  transactionName: nls.header.newRecurringDeposit,
  banner: nls.header.reviewHeader,
  // `newEntry` can't set the product, as only its ID is known at this point. The ID is kept beside
  // the entries until `EntryFields` has loaded the products and can look it up.
  initialValues: ({ prepared }: RecurringDepositParams): EnteredDeposit => ({
    ...newEntry(prepared),
    productId: prepared?.productId,
    figures: reading(figuresBy(opening)),
  }),
  /** Updates the calculation when the customer returns from the review, as the interest may have changed. */
  opened: ({ figures }: EnteredDeposit) => figures.value && figures.retry(),
  fields: (entered: EnteredDeposit) => (
    <EntryFields entry={entered} figures={entered.figures} productId={entered.productId} tenureNote={tenureNote} />
  ),
  // Asks the bank for a calculation in any case, even if the customer has just seen one in the
  // form. The request thus gets figures that belong to exactly these entries.
  request: (entered: EnteredDeposit) => checkedBy(opening, depositOf(entered)),
  /**
   * A deposit starts on the day when it's approved, so the approver sees the maturity date and amount as of today. The maker has just seen
   * them.
   */
  async reviewData(deposit: NewRecurringDeposit, entered?: EnteredDeposit, facts?: RequestFacts): Promise<Pick<Known, "terms" | "codes">> {
    const codes = deposit.nomineeDTO ? await fetchNomineeCodes() : undefined;
    // Entries exist only for the maker, whose request got its figures from `checkedBy` a moment
    // ago. Without `terms`, `rowsOf` takes them from there.
    if (entered) return { codes };
    const plan = () => opening.plan(deposit);
    // While the request is waiting, the approver needs current figures, so a failed calculation
    // makes the review fail. In other cases the figures are an extra: a failure is tolerated, and
    // `rowsOf` shows those that are stored in the request.
    const planned = await (isWaiting(facts) ? plan() : unlessFailed(plan));
    return { terms: planned && termsOf(planned), codes };
  },
  rows: (deposit: NewRecurringDeposit, known: Known) => rowsOf(deposit, known),
  send: (deposit: NewRecurringDeposit) => opening.open(deposit),
  // The bank's answer may come without `termDepositDetails`. The rows then show the figures known
  // from the review and no deposit number, and there's no follow-up to the deposit's details. With
  // them, the figures of the opened deposit have priority.
  confirmation: ({ termDepositDetails }: RecurringAnswer, deposit: NewRecurringDeposit, known: Known) => ({
    confirmScreenDetails: rowsOf(
      deposit,
      { ...known, terms: termDepositDetails ? termsOf(termDepositDetails) : known.terms },
      termDepositDetails?.id,
    ),
    successMessage: nls.success,
    actions: [
      openAnother,
      termDepositDetails?.id && recurringDetails(termDepositDetails.id),
      deposit.nomineeDTO && toNominees("rd-nominee-list"),
    ],
  }),
});
