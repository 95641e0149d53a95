/*
 * Searches for a branch's batches of PIN letters and prints those that staff select. The branches
 * fill the field and also supply the name that the search needs, so they have to be read first.
 * The selection is kept in `chosen`, from where `print` sends it to the bank and then lists it on
 * the confirm screen. The Print button only appears once a search has found something.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { showMessages } from "@/base-models/messages";
import { confirmParams } from "@/framework/elements/api/confirm-screen/confirm-params";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { branchOptions, fetchBranches } from "@/records/branches";
import type { PinBatch } from "@/records/password-kits";
import { fetchBatches, printBatches, shortBatchId } from "../model";
import { ok } from "../ok";
import { nls } from "../pin-mailer.texts";

const printPin = ({ dashboard }: ComponentParams) => {
  // Created before the model, so that the search for batches can use it too: its function only
  // gets the criteria, which contain the ID but not the name.
  const branches = reading(() => fetchBranches());
  return viewModel({
    branches,
    criteria: observable({ branchId: "" }),
    batches: reading(({ branchId }: { branchId: string }) =>
      fetchBatches(branchId, branches.value!.find(({ id }) => id === branchId)!.branchName),
    ),
    chosen: [] as PinBatch[],
    // Receives the whole selection and not just the batch that was clicked, so it replaces the old
    // one.
    choose(batches: PinBatch[]) {
      this.chosen = batches;
    },
    async print() {
      // Holds on to the selection as it was when printing began. As `choose` puts a new array in
      // place, the confirmation lists what was sent, even if the selection changes during the
      // request.
      const batches = this.chosen;
      // The button is there even while nothing is selected, so an empty selection ends here with a
      // message and without a request.
      if (!batches.length) return showMessages(null, [nls.chooseBatch]);
      const answer = await printBatches(batches);
      // Shortens the numbers on copies, for display only. The request above has to carry them as
      // the bank gave them: "000045" is sent, "45" is shown.
      const generatedDataTable = batches.map((batch) => ({ ...batch, batchId: shortBatchId(batch.batchId) }));
      const confirmation = { template: "confirm-screen/confirm-screen-print-pin", customFields: { generatedDataTable }, actions: [ok] };
      await dashboard.loadComponent(
        "confirm-screen",
        confirmParams(answer, { transactionName: nls.printPin, messages: nls.printed, confirmation }),
      );
    },
  });
};

/** Prints a branch's letters with PINs. */
export default screen(
  printPin,
  (vm) => (
    <>
      <SearchPage
        label={nls.printPin}
        criteria={vm.criteria}
        results={vm.batches}
        columns={[
          { key: "batchId", label: nls.batchId, value: ({ batchId }) => shortBatchId(batchId) },
          { key: "branchId", label: nls.branchId },
          { key: "branchName", label: nls.branchName },
          { key: "createdBy", label: nls.createdBy },
        ]}
        cancels
        selected={vm.chosen}
        onSelect={vm.choose}
      >
        <SelectField
          label={nls.branch}
          required={nls.chooseBranch}
          options={optionsFrom(vm.branches, branchOptions)}
          {...field(vm.criteria, "branchId")}
        />
      </SearchPage>
      {!!vm.batches.value?.length && <FormPage submit={nls.print} onSubmit={vm.print} onCancel={null} />}
    </>
  ),
  { heading: nls.printPin, reads: "branches" },
);
