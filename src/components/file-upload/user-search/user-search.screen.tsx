import { UserListDetails } from "@/framework/elements/api/people/user-list-details";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../file-identifier.texts";

/** Lists the users of a party. Each leads to the kinds of files that they may send. */
export default screen(
  ({ params, dashboard }: ComponentParams<{ partyId?: string }>) => ({
    partyId: params.partyId ?? dashboard.userData.userProfile!.partyId.value,
  }),
  ({ partyId }, dashboard) => (
    <>
      <p>{nls.createDescription}</p>
      <UserListDetails
        partyId={partyId}
        withAccess={false}
        choose={nls.viewlist}
        contact={nls.number}
        onChoose={({ username }) => dashboard.loadComponent("user-map", { partyId, userName: username })}
      />
    </>
  ),
  { heading: nls.userfimap },
);
