/*
 * Lets administrators manage user groups through a generic collection, which is given the records,
 * the shape of a group and the filters for the list.
 */
import { userGroups } from "./data/user-groups";
import { collection } from "./server/collection";
import { by, task } from "./server/resource";
import { listOf, oneOf } from "./server/shape";

export default by(
  ["ADMIN", "CORPADMIN"],
  task(
    "AP_M_UG",
    "User Group",
    collection("userGroups", {
      records: userGroups,
      many: "userGroupDTOs",
      takes: {
        "id?": "text",
        name: "text",
        description: "text",
        type: oneOf("ADMIN", "CUSTOMER"),
        "partyId?": "text",
        unary: "flag",
        "version?": "number",
        users: listOf({ userId: "text" }),
      },
      filters: [
        "partyId",
        "description~",
        {
          // The query calls this `userGroupType`, while the record calls it `type`, so it needs a
          // function of its own.
          userGroupType: ({ type }, wanted) => type === wanted,
          // Matches any part of the name, whatever the case.
          userGroupName: ({ name }, wanted) => name.toLowerCase().includes(wanted.toLowerCase()),
          // Finds the groups that have this user among their members.
          userId: ({ users }, wanted) => users.some(({ userId }) => userId === wanted),
        },
      ],
    }),
  ),
);
