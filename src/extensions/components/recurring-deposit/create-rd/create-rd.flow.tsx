/*
 * Adapts the general form for opening a recurring deposit by adding a choice of branch. The branch
 * is kept with the entered values, written into the payout instructions by `request`, and read
 * back from there by `reviewData`. The rest is delegated to `product`.
 */
import { depositOf } from "@/components/recurring-deposit/create-rd/entry";
import { type NewRecurringDeposit, openingAt } from "@/components/recurring-deposit/create-rd/model";
import { checkedBy, type RecurringDepositParams, recurringRules } from "@/components/recurring-deposit/create-rd/rules";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BranchChoice, fetchBranchText, newBranch } from "../../term-deposits/branch-choice";
import { nls } from "../../term-deposits/td-open/texts";
import { nls as texts } from "./texts";

const opening = openingAt({ url: "tddetails/rdOpen", version: "cz/v1" });

/**
 * The name must match exactly for the note about senior staff; other products get the general one.
 */
const product = recurringRules(opening, ({ name }) => (name === "RD BRIMORA RUPELLIA EX STF SR CTZN" ? texts.staffSeniors : texts.tenure));

/** Opens a recurring deposit. This bank keeps it at the branch of the paying account, or at another one that the customer chooses. */
export default flow({
  ...product,
  // `fields` and `request` both read `branch`, so it has to be there from the start.
  initialValues: (params: RecurringDepositParams) => ({ ...product.initialValues(params), branch: newBranch() }),
  fields: (entered) => (
    <>
      {product.fields(entered)}
      <FormSection heading={nls.branch.heading}>
        <BranchChoice branch={entered.branch} source={entered.source} />
      </FormSection>
    </>
  ),
  request(entered): Promise<NewRecurringDeposit> {
    // Taken out of the deposit because each instruction is rebuilt below with the branch.
    const { payoutInstructions, ...deposit } = depositOf(entered);
    const { place, branchCode } = entered.branch;
    const branchId = place === "HOME" ? "" : branchCode;
    return checkedBy(opening, { ...deposit, payoutInstructions: payoutInstructions!.map((one) => ({ ...one, branchId })) });
  },
  async reviewData(deposit, entered, facts) {
    const { payoutInstructions, payInInstruction } = deposit;
    // Neither result depends on the other, so both are fetched at once.
    const [known, branch] = await Promise.all([
      product.reviewData(deposit, entered, facts),
      fetchBranchText(payoutInstructions?.[0]?.branchId || payInInstruction[0]?.branchId),
    ]);
    return { ...known, branch };
  },
});
