/*
 * Leads the customer from the entries for a new deposit through the review to the confirmation.
 * The steps share one record, made by `newOpening` and extended by the `figures` reading; the
 * market components get it as `rootModel`. `request` turns it into the `NewDeposit` that is
 * reviewed and sent, and `openingRows` lays out both the review and the confirmation.
 */
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import { toNominees } from "@/components/nominee/to-nominees";
import { Component } from "@/framework/component";
import { type ChangeKind, flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { depositFollowUps } from "../follow-ups";
import { MaturityFields } from "../maturity-fields";
import { nls as payoutTexts } from "../td-payout.texts";
import { depositOf, newFigures, newOpening } from "./deposit-form";
import { DepositFigures } from "./figures";
import { calculateMaturityAmount, type NewDeposit, openDeposit } from "./model";
import { type OpeningNames, openingNames, openingRows } from "./rows";
import { TermFields } from "./term-fields";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

/** Opens a term deposit. The steps that markets replace are components of their own, which edit the same record. */
export default flow({
  heading: texts.header,
  // The Islamic module takes precedence over the product type. The type is missing from the names
  // if `openingNames` ran without the customer's entries, hence the fallback to `CON`.
  transactionName: ({ module }: NewDeposit, { productType = "CON" }: OpeningNames & ChangeKind) =>
    configuration.userSegment === "CORP"
      ? nls.review.corporate
      : format(nls.review.heading, { depositType: module === "ISL" ? nls.review.islamic : nls.review.types[productType] }),
  banner: nls.review.banner,
  // Builds a new record and a new reading on each call, so no entries or figures are carried over
  // from an earlier deposit.
  initialValues: () => ({ ...newOpening(), figures: newFigures() }),
  /** Updates the calculation when the customer returns from the review, as the interest may have changed. */
  opened: ({ figures }) => figures.value && figures.retry(),
  // Until a product is chosen, only the fields that lead to one are shown. `TermFields` and
  // `DepositFigures` rely on this, as they read the product without a check for null.
  fields: (entered) => (
    <>
      <FormSection heading={texts.depositDetails}>
        <Component name="deposit-type" family="term-deposits" rootModel={entered} />
        <Component name="account" family="term-deposits" rootModel={entered} />
        <Component name="product-list" family="term-deposits" rootModel={entered} />
        <Component name="view-interest-rate" family="term-deposits" params={{ product: entered.product }} />
        {entered.product && <TermFields opening={entered} />}
      </FormSection>
      {entered.product && (
        <>
          <FormSection heading={payoutTexts.payoutInstructions.header}>
            <MaturityFields maturity={entered.maturity} module={entered.product.module} currency={entered.currency} />
          </FormSection>
          <Component name="nominee" family="term-deposits" rootModel={entered} />
          <DepositFigures opening={entered} figures={entered.figures} />
        </>
      )}
    </>
  ),
  async request(entered): Promise<NewDeposit> {
    // Needs both a product and a paying account, because `depositOf` reads them unchecked.
    const deposit = depositOf(entered);
    // Calculates again, as the customer may not have used the button, or may have changed entries
    // since. If the call fails, the request fails too and yields no deposit to review.
    const { interestRate, maturityAmount } = await calculateMaturityAmount(deposit);
    return { ...deposit, interestRate, maturityAmount };
  },
  reviewData: openingNames,
  // Passes no deposit number, which makes `openingRows` include the reason why the account can't
  // pay, if there is one.
  rows: (deposit: NewDeposit, names: OpeningNames) => openingRows(deposit, names),
  send: (deposit) => openDeposit(deposit),
  messages: { INITIATED: texts.pending },
  // `hasNominee` has three states. Only true keeps the nominee's rows, and only false gives the
  // warning; it's undefined, for instance, if no nominee was sent. The link to the nominees
  // depends on what was sent, so it also appears if the nominee wasn't registered.
  confirmation: ({ termDepositDetails, hasNominee }, { nomineeDTO, ...deposit }, names) => ({
    confirmScreenDetails: openingRows({ ...deposit, nomineeDTO: hasNominee ? nomineeDTO : null }, names, termDepositDetails?.id),
    successMessage: hasNominee ? texts.createdWithNominee : texts.created,
    warning: hasNominee === false ? texts.createdWithoutNominee : undefined,
    actions: termDepositDetails?.id && [...depositFollowUps(termDepositDetails.id), nomineeDTO && toNominees("td-nominee-list")],
  }),
});
