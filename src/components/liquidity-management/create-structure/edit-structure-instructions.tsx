/*
 * Draws the linked structure and lets the user open the instruction of an account pair. The open
 * pair lives in vm.pair: opening a link sets it, and the cashCCMethod of its account decides
 * between the dialog for a sweep and the one for a pool. Either dialog hands its result to the
 * view model together with the pair, and cancelling clears vm.pair.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { Modal } from "@/framework/elements/api/display/modal";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { SetInstructionDetails } from "../set-instruction-details";
import { SetPoolInstructions } from "../set-pool-instructions";
import { StructureView } from "../structure-view";
import { nls } from "./edit-structure-instructions.texts";
import { nls as steps } from "./texts";
import type { CreateStructure } from "./view-model";

const texts = nls.structure;

/** The structure with the instruction between each account and its parent. The user can change each instruction. */
export const EditStructureInstructions = observer(({ vm }: { vm: CreateStructure }) => {
  // Local state, as only the note about the connector lines depends on it.
  const [informed, inform] = useState(false);
  // A pair is stored as the place of the lower account; the upper one is reached through
  // pair.parent.
  const { pair, types, frequencies, reallocationMethods } = vm;
  const close = () => {
    vm.pair = null;
  };
  // The tree must exist here, as it is passed on without a check. The lists may still be loading:
  // until they have a value, the reallocation text is undefined and the sweep dialog gets empty
  // lists. The pool dialog begins with the method looked up for the parent, not for the pair, so
  // pairs below the same parent begin with the same one.
  return (
    <PageSection
      heading={steps.setInstrucions}
      aside={
        <Button variant="subtle" onClick={() => inform(true)}>
          {texts.instructionInfo}
        </Button>
      }
    >
      <StructureView
        tree={vm.instructedTree!}
        types={types.value}
        reallocation={(parent) => reallocationMethods.value?.find(({ code }) => code === vm.reallocationBelow(parent))?.description}
        link={{
          label: texts.instructionDetails,
          onOpen: (place) => {
            // Setting the pair is enough to open a dialog, because the observer redraws. An
            // account whose method is neither "Sweep" nor "Pool" opens none.
            vm.pair = place;
          },
        }}
      />
      {informed && (
        <InfoDialog title={texts.instructionInfo} onClose={() => inform(false)}>
          {texts.instructionInfoMessage}
        </InfoDialog>
      )}
      {pair?.account.cashCCMethod === "Sweep" && (
        <Modal title={texts.instructionDetails} size="lg" onClose={close}>
          <SetInstructionDetails
            place={pair}
            types={types.value ?? []}
            frequencies={frequencies.value ?? []}
            onUpdate={(instruction) => vm.setInstruction(pair, instruction)}
            onCancel={close}
          />
        </Modal>
      )}
      {pair?.account.cashCCMethod === "Pool" && (
        <Modal title={texts.reallocationMethod} size="lg" onClose={close}>
          <SetPoolInstructions
            place={pair}
            methods={reallocationMethods}
            accounts={vm.accounts}
            begin={{ reallocationMethod: vm.reallocationBelow(pair.parent!), centralAccount: vm.details.centralAccount }}
            onUpdate={(entered) => vm.setReallocation(pair, entered)}
            onCancel={close}
          />
        </Modal>
      )}
    </PageSection>
  );
});
