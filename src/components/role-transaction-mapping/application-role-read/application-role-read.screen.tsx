import { reading } from "@/base-models/calls/reading";
import { beganWith } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchRolePolicy } from "@/records/roles";
import { nls } from "../authorization.texts";
import { RoleDetails } from "../role-details";

const applicationRoleRead = ({ params: { appRoleId } }: ComponentParams<{ appRoleId: string }>) =>
  viewModel({
    policy: reading(() => fetchRolePolicy(appRoleId)),
  });

export default screen(
  applicationRoleRead,
  (vm, dashboard) => (
    <Loaded reading={vm.policy}>
      {(policy) => (
        <RecordPage
          heading={nls.headings.applicationRoleView}
          rows={[]}
          editTitle={nls.labels.editTitle}
          onEdit={() => dashboard.loadComponent("role-transaction-update", { policy, began: beganWith(policy, vm.policy.again) })}
        >
          <RoleDetails policy={policy} />
        </RecordPage>
      )}
    </Loaded>
  ),
  { reads: "policy" },
);
