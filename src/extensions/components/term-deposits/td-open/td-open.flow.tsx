/*
 * Adapts the shared flow for opening a term deposit: it adds a category that narrows down the
 * products, a choice of branch, and rules per product for instructions and tenures. The shared
 * initial values are extended with this state, and `opened` starts reading the rules, without
 * which no fields appear. The category leads to the product, and the product to the term, the
 * maturity instruction, the nominee and the figures. The branch travels inside the request, from
 * which the review reads it back.
 */
import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
import { closeNotificationMessages } from "@/base-models/messages";
import { MaturityFields } from "@/components/term-deposits/maturity-fields";
import { type DepositForm, productChanged } from "@/components/term-deposits/td-open/deposit-form";
import { DepositFigures } from "@/components/term-deposits/td-open/figures";
import { ProductField } from "@/components/term-deposits/td-open/product-field";
import { openingNames } from "@/components/term-deposits/td-open/rows";
import opening from "@/components/term-deposits/td-open/td-open.flow";
import { TermFields } from "@/components/term-deposits/td-open/term-fields";
import { nls as openingTexts } from "@/components/term-deposits/td-open/texts";
import { nls as payoutTexts } from "@/components/term-deposits/td-payout.texts";
import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { Account } from "@/records/accounts";
import type { DepositProductType } from "@/records/deposits";
import { BranchChoice, branchCodeOf, fetchBranchText, newBranch } from "../branch-choice";
import { fetchFixedDays, fetchInstructionRules } from "../configured-products";
import { inAnotherCurrency } from "../currency";
import { fetchMappedProducts, tellUnmapped } from "./model";
import { nls } from "./texts";

const texts = openingTexts.openTermDeposit;

/**
 * Extends the shared form, so the shared fields and `productChanged` can work on the same object
 * as the fields added here.
 */
interface BankOpening extends DepositForm {
  category: string;
  /** True while a dialog explains the chosen category. */
  noted: boolean;
}

/**
 * Returns an error message if the account has a foreign currency. Only deposits for customers who have returned from abroad (RFC) allow
 * that.
 */
const accountRule = (account: Account | null, productType: DepositProductType) => productType !== "RFC" && inAnotherCurrency(account);

/** The choice of the category, which determines the available products. */
const Category = observer(({ entered }: { entered: BankOpening }) => {
  const categories = useReading(() => enumeration("depositCategory"));
  // Discards what depended on the previous category. The product is removed before
  // `productChanged` runs, because that function receives the whole form and has to find it
  // without the old product.
  const changed = (category: string) => {
    closeNotificationMessages("error"); // the message that the previous category has no products
    entered.product = null;
    productChanged(entered);
    // One category has a note to explain. Any other sets this to false, which also removes a note
    // that is still open.
    entered.noted = category === "FDRTD";
  };
  // Closing the note only resets `noted`; the chosen category stays.
  return (
    <>
      <SelectField label={nls.category} required options={categories} {...field(entered, "category", changed)} />
      {entered.noted && (
        <InfoDialog title={nls.note.title} close={nls.note.ok} onClose={() => (entered.noted = false)}>
          {nls.note.text}
        </InfoDialog>
      )}
    </>
  );
});

/**
 * Opens a term deposit. At this bank, the available products depend on a category, and the customer chooses the branch that keeps the
 * deposit.
 */
export default flow({
  ...opening.rules,
  banner: nls.opensLater,
  // The default creates a new branch at each call, so two forms don't share one. The same object
  // goes into the form and is used by `more`, which is how the branch chosen in the fields reaches
  // the request. Replacing it in only one of the two places would break that link.
  initialValues: (_: object, branch = newBranch()) => ({
    ...opening.rules.initialValues({}),
    // Supplies the branch as a generic name and value. With the code `0042`, the result holds one
    // pair of `branchCode` and `0042`; without a code it is an empty object, so the request gets
    // no `dictionaryArray` from here.
    more(source: Account) {
      const value = branchCodeOf(branch, source);
      return value ? { dictionaryArray: [{ nameValuePairDTOArray: [{ genericName: "branchCode", value }] }] } : {};
    },
    sourceRule: accountRule,
    category: "",
    noted: false,
    branch,
    rules: reading(async () => {
      // The two sets of rules are independent and are fetched together. Both results are functions
      // that take a product's id.
      const [allows, daysOf] = await Promise.all([fetchInstructionRules(), fetchFixedDays()]);
      return { allows, daysOf };
    }),
  }),
  opened(entered) {
    // The shared step still has to run, since this method replaces it.
    opening.rules.opened!(entered);
    // Returned so that the caller can wait for the rules and learn of a failure.
    return entered.rules.read();
  },
  // The key of the product field joins the category and the deposit type, so React creates the
  // field anew when either changes, and products read for the old pair don't linger. Going from
  // `CON` to `RFC` within a category is enough. The account rule also receives the deposit type,
  // because an account in another currency is accepted for `RFC` alone.
  fields: (entered) => (
    <Loaded needed reading={entered.rules}>
      {({ allows, daysOf }) => (
        <>
          <FormSection heading={texts.depositDetails}>
            <Component name="deposit-type" family="term-deposits" rootModel={entered} />
            <Category entered={entered} />
            {entered.category && (
              <ProductField
                key={`${entered.category} ${entered.productType}`}
                opening={entered}
                read={() => fetchMappedProducts(entered.category, entered.productType)}
                onAnswer={tellUnmapped}
                daysOf={daysOf}
              />
            )}
            <Component name="view-interest-rate" family="term-deposits" params={{ product: entered.product }} />
            <Component name="account" family="term-deposits" rootModel={entered} />
            {entered.product && <TermFields opening={entered} amount={nls.depositAmount} days={daysOf(entered.product.productId)} />}
          </FormSection>
          {entered.source?.holdingPattern === "JOINT" && (
            <PageSection heading={nls.declaration.heading}>
              <p>{nls.declaration.joint}</p>
            </PageSection>
          )}
          <FormSection heading={nls.branch.heading}>
            <BranchChoice branch={entered.branch} source={entered.source} />
          </FormSection>
          {entered.product && (
            <>
              <FormSection heading={payoutTexts.payoutInstructions.header}>
                <MaturityFields
                  maturity={entered.maturity}
                  module={entered.product.module}
                  currency={entered.currency}
                  allowed={allows(entered.product.productId)}
                  accountRule={(account) => accountRule(account, entered.productType)}
                />
              </FormSection>
              <Component name="nominee" family="term-deposits" rootModel={entered} />
              <DepositFigures opening={entered} figures={entered.figures} />
            </>
          )}
        </>
      )}
    </Loaded>
  ),
  async reviewData(deposit, entered, facts) {
    // Taken from the request and not from the form, so the review names the branch that is sent.
    // The path has to match what `more` builds. If there is no such entry, the code is undefined.
    const code = deposit.dictionaryArray?.[0]?.nameValuePairDTOArray[0]?.value;
    // The names and the branch's text don't depend on each other, so they are fetched at the same
    // time.
    const [names, branch] = await Promise.all([openingNames(deposit, entered, facts), fetchBranchText(code)]);
    // The branch's text is added to the shared names for the review and would replace a `branch`
    // among them.
    return { ...names, branch };
  },
});
