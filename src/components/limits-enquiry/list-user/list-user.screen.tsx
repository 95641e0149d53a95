/*
 * Shows the users of one party and opens the limits of the chosen one. A corporate administrator's
 * party comes from the signed-in profile; if there's no such party, an input for picking one is
 * shown instead. The list appears once partyId has a value, and choosing a user loads
 * bank-custom-limits with the username as userId.
 */
import { configuration } from "@/base-models/constants/constants";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { UserListDetails } from "@/framework/elements/api/people/user-list-details";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Party } from "@/records/parties";
import { nls } from "../user-limit.texts";

const listUser = ({ dashboard }: ComponentParams) => {
  /** A company's administrator sees only the company's own users. */
  const ownParty = configuration.userSegment === "CORPADMIN" ? dashboard.userData.userProfile?.partyId.value : undefined;
  return viewModel({
    ownParty,
    party: null as Party | null,
    // The user's own party takes precedence over a picked one. As a getter, it follows each new
    // pick.
    get partyId(): string | undefined {
      return ownParty ?? this.party?.id.value;
    },
  });
};

/** Lets an administrator choose the user whose limits they want to see and revise. */
export default screen(
  listUser,
  (vm, dashboard) => (
    <>
      {!vm.ownParty && (
        <FormSection>
          <PartyInput {...field(vm, "party")} />
        </FormSection>
      )}
      {vm.partyId && (
        <UserListDetails
          partyId={vm.partyId}
          onChoose={({ username }) => dashboard.loadComponent("bank-custom-limits", { userId: username })}
        />
      )}
    </>
  ),
  { heading: nls.limitsInquiry.messages.tableheader },
);
