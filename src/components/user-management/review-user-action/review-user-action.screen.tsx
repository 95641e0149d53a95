import { optionsOf } from "@/framework/elements/api/display/options";
import { nls as common } from "@/resources/nls/user-management-common";
import { userDecision } from "../user-decision";
import { nls } from "../user-management.texts";
import { nls as list } from "../user-search-list.texts";

/** Whom a waiting deletion is about. */
export default userDecision({
  transactionName: nls.info.deleted,
  userIdOf: ({ userIdList }: { userIdList: [string] }) => userIdList[0],
  rows: ({ userType, lockStatus }) => [
    { label: nls.fieldname.userType, value: userType.enterpriseRoleId, options: optionsOf(common.userTypes) },
    { label: nls.fieldname.lockstatus, value: lockStatus === "LOCK" ? list.header.lock : list.header.unlock },
  ],
});
