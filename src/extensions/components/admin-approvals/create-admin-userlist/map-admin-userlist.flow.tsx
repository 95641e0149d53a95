/*
 * Edits the staff list of one branch and sends it for saving. It starts from the list passed by
 * the search screen, but can fetch it again by its branch code. The user works on a copy, and the
 * request made from it contains only the branch code and the user IDs.
 */
import { observable } from "mobx";
import { Members, MembersField } from "@/components/admin-approvals/admin-user-group-view/members-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as generic } from "@/resources/nls/generic";
import { fetchUserList, oneUserList, saveUserList, type UserList } from "./model";
import { nls } from "./texts";

/** Adds staff to a branch's list, or removes them. */
export default flow({
  transactionName: nls.heading,
  // Only the branch code of the passed list is used here, so the fresh list replaces one that may
  // be out of date.
  read:
    ({ list }: { list: UserList }) =>
    async () => ({ list: await fetchUserList(list.branchCode) }),
  // The deep copy keeps edits away from the search screen's list, and observable lets the fields
  // follow changes. The members field works with groups that can have a partyId, and a branch list
  // has none.
  initialValues: ({ list }: { list: UserList }) => observable({ partyId: null, ...structuredClone(list) }),
  endpoint: ({ branchCode }) => [oneUserList, { branchCode }],
  fields: (list) => (
    <FormSection heading={`${nls.branchCode} ${list.branchCode}`}>
      <MembersField group={list} />
    </FormSection>
  ),
  // Drops names and other details, so each user becomes just { userId }. A missing list becomes an
  // empty one.
  request: ({ branchCode, users }): UserList => ({ branchCode, users: (users ?? []).map(({ userId }) => ({ userId })) }),
  // Fetches the list as the bank has it now, for comparison with the request.
  before: ({ branchCode }) => fetchUserList(branchCode),
  rows: ({ branchCode }) => [{ label: nls.branchCode, value: branchCode }],
  buttons: { review: generic.common.save },
  // The default applies if users is undefined, but not if it's null.
  details: ({ users = [] }) => <Members users={users} nameLabel={nls.name} />,
  send: saveUserList,
});
