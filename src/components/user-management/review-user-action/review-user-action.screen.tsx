import { optionsOf } from "@/framework/elements/api/display/options";
import { nls as common } from "@/resources/nls/user-management-common";
import { userDecision } from "../user-decision";
import { nls } from "../user-management.texts";
import { nls as userTexts } from "../user-search-list.texts";

/** The request itself, or the record of the user whom it is about. */
type Asked = { userIdList: [string] } | { username: string };

/** The review of a request that contains only the user's ID, such as a deletion. */
export default userDecision({
  transactionName: nls.info.deleted,
  userIdOf: (asked: Asked) => ("username" in asked ? asked.username : asked.userIdList[0]),
  rows: ({ userType, lockStatus }) => [
    { label: nls.fieldname.userType, value: userType.enterpriseRoleId, options: optionsOf(common.userTypes) },
    { label: nls.fieldname.lockstatus, value: lockStatus === "LOCK" ? userTexts.header.lock : userTexts.header.unlock },
  ],
});
