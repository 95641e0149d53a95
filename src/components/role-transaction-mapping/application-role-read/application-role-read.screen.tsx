/*
 * Shows a stored role and lets the user go on to edit it. The policy is fetched by the ID from the
 * parameters and turned into details for display. Editing passes on the policy inside those
 * details, together with a baseline made from it.
 */
import { reading } from "@/base-models/calls/reading";
import { baselineOf } from "@/base-models/service/changes";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchRolePolicy } from "@/records/roles";
import { nls } from "../authorization.texts";
import { RoleDetails, readDetails } from "../role-details";

const applicationRoleRead = ({ params: { appRoleId } }: ComponentParams<{ appRoleId: string }>) => {
  // Kept apart from the `role` reading because it's needed twice: to load the details, and by
  // `baselineOf`, which receives it along with the policy on display.
  const fetchPolicy = () => fetchRolePolicy(appRoleId);
  return viewModel({
    fetchPolicy,
    role: reading(async () => readDetails(await fetchPolicy())),
  });
};

export default screen(
  applicationRoleRead,
  (vm, dashboard) => (
    <Loaded reading={vm.role}>
      {(role) => (
        <RecordPage
          heading={nls.headings.applicationRoleView}
          rows={[]}
          editTitle={nls.labels.editTitle}
          onEdit={() =>
            dashboard.loadComponent("role-transaction-update", { policy: role.policy, baseline: baselineOf(role.policy, vm.fetchPolicy) })
          }
        >
          <RoleDetails of={role} />
        </RecordPage>
      )}
    </Loaded>
  ),
  { reads: "role" },
);
