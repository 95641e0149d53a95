import { fetchNomineeCodes } from "@/components/nominee/model";
import { toNominees } from "@/components/nominee/to-nominees";
import { format } from "@/framework/base-models/formatters";
import { Component } from "@/framework/component";
import { configuration } from "@/framework/constants/constants";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { DepositProductType } from "@/records/deposits";
import { depositFollowUps } from "../follow-ups";
import { MaturityFields } from "../maturity-fields";
import { nls as payout } from "../td-payout.texts";
import { Figures } from "./figures";
import { calculateMaturityAmount, costOf, openDeposit } from "./model";
import { depositOf, newFigures, newOpening } from "./opening";
import { openingRows, type Reviewed } from "./rows";
import { TermFields } from "./term-fields";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

/** Opens a term deposit. The steps that markets replace are components of their own, which work on what is entered here. */
export default flow({
  heading: texts.header,
  transactionName: ({ productType = "CON", module }: Reviewed & { productType?: DepositProductType }) =>
    configuration.userSegment === "CORP"
      ? nls.review.corporate
      : format(nls.review.heading, { depositType: module === "ISL" ? nls.review.islamic : nls.review.types[productType] }),
  banner: nls.review.banner,
  start: () => ({ ...newOpening(), figures: newFigures() }),
  fields: (entered) => (
    <>
      <FormSection heading={texts.depositDetails}>
        <Component name="deposit-type" family="term-deposits" rootModel={entered} />
        <Component name="account" family="term-deposits" rootModel={entered} />
        <Component name="product-list" family="term-deposits" rootModel={entered} />
        {entered.product && <Component name="view-interest-rate" family="term-deposits" params={{ product: entered.product }} />}
        {entered.product && <TermFields opening={entered} />}
      </FormSection>
      {entered.product && (
        <>
          <FormSection heading={payout.payoutInstructions.header}>
            <MaturityFields maturity={entered.maturity} module={entered.product.module} currency={entered.currency} />
          </FormSection>
          <Component name="nominee" family="term-deposits" rootModel={entered} />
          <Figures opening={entered} figures={entered.figures} />
        </>
      )}
    </>
  ),
  async request(entered): Promise<Reviewed & { productType?: DepositProductType }> {
    const deposit = depositOf(entered);
    const [{ interestRate, maturityAmount, maturityDate, parties }, cost] = await Promise.all([
      calculateMaturityAmount(deposit),
      costOf(deposit.principalAmount, entered.source!.currencyCode),
    ]);
    return {
      ...deposit,
      interestRate,
      maturityAmount,
      ends: maturityDate,
      cost,
      productType: entered.productType,
      parties: entered.source!.holdingPattern === "JOINT" ? parties : undefined,
      codes: deposit.nomineeDTO ? await fetchNomineeCodes() : undefined,
    };
  },
  rows: (deposit) => openingRows(deposit),
  shown: ["codes", "productType", "parties", "branch", "ends", "cost"],
  send: (deposit) => openDeposit(deposit),
  messages: { INITIATED: texts.pending },
  confirmation: ({ termDepositDetails }, { nomineeDTO, ...deposit }) => ({
    confirmScreenDetails: openingRows({ nomineeDTO, ...deposit }, termDepositDetails?.id),
    successMessage: nomineeDTO ? texts.createdWithNominee : texts.created,
    actions: termDepositDetails && [...depositFollowUps(termDepositDetails.id), nomineeDTO && toNominees("td-nominee-list")],
  }),
});
