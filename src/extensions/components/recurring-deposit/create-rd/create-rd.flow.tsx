import type { OpenRd, ReviewedRecurring } from "@/components/recurring-deposit/create-rd/model";
import { recurringRules } from "@/components/recurring-deposit/create-rd/rules";
import { baseService } from "@/framework/base-models/service-base";
import { extended } from "@/framework/elements/api/forms/extended";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BranchChoice, codeOf, fetchBranchText, newBranch } from "../../term-deposits/branch-choice";
import { nls } from "../../term-deposits/td-open/texts";

const openRd: OpenRd = (deposit, validateOnly) =>
  baseService.add({
    url: "tddetails/rdOpen",
    version: "cz/v1",
    data: JSON.stringify(deposit),
    headers: validateOnly ? { "X-Validate-Only": "Y" } : undefined,
    repeatable: validateOnly,
  });

const product = { rules: recurringRules(openRd) };

/** The bank keeps the deposit at the branch of the account that pays it, or at another of the customer's choice. */
export default flow({
  ...extended(product, {
    start: () => ({ branch: newBranch() }),
    fields: ({ branch, source }) =>
      source && (
        <FormSection heading={nls.branch.heading}>
          <BranchChoice branch={branch} source={source} />
        </FormSection>
      ),
  }),
  async request(entered): Promise<ReviewedRecurring> {
    const code = codeOf(entered.branch, entered.source!);
    const [{ payoutInstructions, ...deposit }, branch] = await Promise.all([product.rules.request(entered), fetchBranchText(code)]);
    const { place, branchCode } = entered.branch;
    return {
      ...deposit,
      branch,
      payoutInstructions: payoutInstructions!.map((one) => ({ ...one, branchId: place === "HOME" ? "" : branchCode })),
    };
  },
  kept: async (deposit) => ({
    ...deposit,
    branch: await fetchBranchText(deposit.payoutInstructions?.[0]?.branchId || deposit.payInInstruction[0]?.branchId),
  }),
});
