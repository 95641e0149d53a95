/*
 * Shows a stored structure with its accounts and offers the actions that its status allows. The
 * model reads the structure by the ID in its params, and the page hands what was read back to the
 * model's methods. Editing, pausing, resuming and executing change nothing here: they open the
 * form or the review screen, which take over from there. Only the download runs on this page.
 */
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PasswordNote } from "@/framework/elements/api/display/password-note";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { canOpen } from "@/framework/elements/api/links/offered";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { StoredLiquidityStructure } from "@/records/liquidity";
import { InstructedStructure } from "../instructed-structure";
import { fetchPDF, fetchReallocationMethods, fetchWholeStructure, oneStructure, structureToChange } from "../model";
import { structureRows } from "../structure-rows";
import { statusChange } from "../structure-tree";
import { nls as details } from "../view-structure-details.texts";
import { nls } from "./texts";

const { labels } = details;

const viewStructureModel = ({ params, dashboard }: ComponentParams<{ structureId: string }>) =>
  viewModel({
    ...params,
    structure: reading(() => fetchWholeStructure(params.structureId)),
    methods: reading(fetchReallocationMethods),
    /** True while a note explains the password of the downloaded document. */
    showNote: false,
    // Passes the structure twice: as the content that the form starts with, and as the baseline,
    // which records the state before the edit.
    edit(structure: StoredLiquidityStructure) {
      return dashboard.loadComponent("create-structure", {
        mode: "edit",
        editStructureModel: { structureList: structure },
        baseline: structureToChange(structure),
      });
    },
    changeStatus(structure: StoredLiquidityStructure) {
      // The user's profile must be loaded by now; without it, this line throws.
      const data = statusChange(structure, dashboard.userData.userProfile!.partyId.value);
      // The present status decides the direction: a resumed structure is paused, one with any
      // other status is resumed. An expired one would be resumed too, so the page must leave out
      // the button for it.
      const taskCode = structure.structureStatus === "Resumed" ? "GR_M_MSP" : "GR_M_MSR";
      // Opens this page again with the same ID, so that the structure is read anew.
      const onConflict = () => dashboard.loadComponent("view-structure", params);
      return dashboard.loadComponent("review-structure", { data, taskCode, baseline: structureToChange(structure), onConflict });
    },
    // Passes the ID without a structureList, which is how the review screen recognizes an
    // execution.
    execute() {
      return dashboard.loadComponent("review-structure", { data: { structureId: params.structureId }, taskCode: "GR_M_IMS" });
    },
    download() {
      // The button gets this method without its object, so this must be bound to the model. The
      // note appears at once, without waiting for the file.
      this.showNote = true;
      return fetchPDF(params.structureId);
    },
  });

/** A structure with its actions. An expired one can only be viewed and downloaded. */
export default screen(
  viewStructureModel,
  (vm) => (
    <>
      <PendingApproval endpoint={[oneStructure, vm]} />
      <Loaded reading={vm.structure}>
        {(structure) => {
          const { structureStatus, structureType, accountlst } = structure;
          // Guards all the changes. A paused sweep structure, for example, can be edited and
          // resumed but not executed, as that also requires the status Resumed and a type other
          // than Pool. If this is false, only the download is left.
          const isOpen = structureStatus !== "Expired" && canOpen("create-structure");
          return (
            <RecordPage
              rows={structureRows(structure, vm.methods.value)}
              onEdit={isOpen ? () => vm.edit(structure) : undefined}
              edit={nls.editStructure}
              actions={[
                isOpen && {
                  label: structureStatus === "Resumed" ? labels.pausedStructure : labels.resumeStructure,
                  onClick: () => vm.changeStatus(structure),
                },
                isOpen &&
                  structureStatus === "Resumed" &&
                  structureType !== "Pool" && { label: labels.executeStructure, onClick: vm.execute },
                { label: nls.download, onClick: vm.download },
              ]}
            >
              <InstructedStructure structure={structure} tree={accountlst} />
            </RecordPage>
          );
        }}
      </Loaded>
      {vm.showNote && (
        <PasswordNote
          texts={nls}
          onClose={() => {
            // Hides the note until the next download sets the flag again.
            vm.showNote = false;
          }}
        />
      )}
    </>
  ),
  { heading: nls.header, reads: ["structure", "methods"] },
);
