/*
 * Leads through the two steps of creating or changing a structure, with the state in the view
 * model from `createStructure`. `Loaded` makes both steps wait for `known`, whose arrival also
 * fills in the details and the tree. The `keep` function of a step can refuse to go on: `keepTree`
 * does so if nothing is linked below the header. Submitting opens the review screen with the
 * collected data.
 */
import { device } from "@/base-models/device";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { FormWizard } from "@/framework/elements/api/forms/form-wizard";
import { PendingApproval } from "@/framework/elements/api/forms/pending-approval";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { oneStructure } from "../structures";
import { nls } from "../virtual-structure-create.texts";
import { AssembleAccountStructure } from "./assemble-account-structure";
import { StructureHeader } from "./structure-header";
import { createStructure } from "./view-model";

/** Creates or changes a structure of virtual accounts. */
export default screen(
  createStructure,
  (vm) => (
    <Loaded reading={vm.known}>
      {({ stored }) => (
        <>
          {!vm.isNew && <PendingApproval endpoint={[oneStructure, { id: stored.structureCode }]} />}
          {vm.isNew && !device.small && (
            <ScreenLink mb="md" to="file-upload">
              {nls.clickToUploadFile}
            </ScreenLink>
          )}
          <FormWizard
            progress={vm.progress}
            entered={vm.entered}
            steps={[
              {
                id: "header",
                label: nls.title,
                next: nls.buildStructure,
                // The accounts step needs a tree, and `keepDetails` provides it. An existing tree
                // is retained if it has the chosen header and all its accounts are still
                // candidates.
                content: () => <StructureHeader vm={vm} />,
                keep: vm.keepDetails,
              },
              { id: "accounts", label: nls.buildStructure, content: () => <AssembleAccountStructure vm={vm} />, keep: vm.keepTree },
            ]}
            submit={generic.common.submit}
            onSubmit={vm.review}
          />
        </>
      )}
    </Loaded>
  ),
  { heading: nls.title, readsOnce: "known" },
);
