/*
 * Lets staff choose a branch and generates a batch of PIN letters for it. The form only keeps the
 * branch's ID, so the branch is looked up again among those that were read, as the request needs
 * its name too. The answer then goes to the confirm screen with rows for the branch and the batch.
 */
import { reading } from "@/base-models/calls/reading";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { branchOptions, fetchBranches } from "@/records/branches";
import { generatePin, shortBatchId } from "../model";
import { ok } from "../ok";
import { nls } from "../pin-mailer.texts";

const generate = ({ dashboard }: ComponentParams) =>
  viewModel({
    branches: reading(() => fetchBranches()),
    branchId: "",
    async generate() {
      // Relies on the branches having been read and on a choice having been made. The field is
      // required and its options come from these same branches, so the ID is found.
      const branch = this.branches.value!.find(({ id }) => id === this.branchId)!;
      const answer = await generatePin(branch.id, branch.branchName);
      // The answer may lack any of these values. The chosen branch then fills in its ID and name,
      // while the batch ID stays empty. A number such as "000123" is shown as "123".
      const rows = [
        { label: nls.branchId, value: answer.branchId ?? branch.id },
        { label: nls.branchName, value: answer.branchName ?? branch.branchName },
        { label: nls.batchId, value: shortBatchId(answer.batchId) },
      ];
      await dashboard.loadComponent(
        "confirm-screen",
        confirmParams(answer, { transactionName: nls.generatePin, messages: nls.generated, confirmation: { actions: [ok] } }, rows),
      );
    },
  });

/** Generates a batch of letters with PINs for a branch. */
export default screen(
  generate,
  (vm) => (
    <FormPage submit={nls.generate} onSubmit={vm.generate}>
      <FormSection>
        <SelectField
          label={nls.branch}
          required={nls.chooseBranch}
          options={optionsFrom(vm.branches, branchOptions)}
          {...field(vm, "branchId")}
        />
      </FormSection>
    </FormPage>
  ),
  { heading: nls.generatePin, reads: "branches" },
);
