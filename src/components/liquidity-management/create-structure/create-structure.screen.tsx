/*
 * Puts the making or changing of a structure into a wizard with four steps: details, accounts,
 * links and instructions. The steps share one view model, so each works on what the earlier ones
 * left there, and submitting the wizard calls vm.review.
 */
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { screen } from "@/framework/screen";
import { oneStructure } from "../model";
import { AssembleStructure } from "./assemble-structure";
import { EditStructureInstructions } from "./edit-structure-instructions";
import { SetStructureDetails } from "./set-structure-details";
import { StructureAccountMapping } from "./structure-account-mapping";
import { nls } from "./texts";
import { createStructure } from "./view-model";

export default screen(
  createStructure,
  (vm) => (
    <>
      {vm.isEdit && <PendingApproval endpoint={[oneStructure, vm]} />}
      <FormWizard
        progress={vm.progress}
        entered={vm.entered}
        onSubmit={vm.review}
        steps={[
          { id: "details", label: nls.structureDetails, content: () => <SetStructureDetails vm={vm} />, keep: vm.keepDetails },
          { id: "accounts", label: nls.chooseAccounts, content: () => <StructureAccountMapping vm={vm} />, keep: vm.keepAccounts },
          {
            id: "links",
            label: nls.linkAccounts,
            content: () => <AssembleStructure vm={vm} />,
            // A tree that is already validated isn't validated again: if vm.validated is true,
            // that is the result, and vm.validate isn't called. Otherwise the result of
            // vm.validate counts.
            keep: () => vm.validated || vm.validate(),
          },
          {
            id: "instructions",
            label: nls.setInstrucions,
            // This step draws vm.instructedTree without a check for null, so the view model must
            // have that tree by the time the content is made.
            content: () => <EditStructureInstructions vm={vm} />,
            keep: vm.keepInstructions,
          },
        ]}
      />
    </>
  ),
  {
    // Takes the view model, since the same screen serves for creating and for editing.
    heading: ({ isEdit }) => (isEdit ? nls.editAccountStructure : nls.createAccountStructure),
    reads: ["accounts", "structureTypes", "interestMethods", "reallocationMethods", "types", "frequencies"],
  },
);
