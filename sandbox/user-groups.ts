import { collection } from "./server/collection";
import { by, task } from "./server/resource";
import { listOf, oneOf } from "./server/shape";
import { stored } from "./server/state";

interface UserGroup {
  id: string;
  name: string;
  description: string;
  type: "ADMIN" | "CUSTOMER";
  partyId?: string;
  unary: boolean;
  version?: number;
  users: { userId: string }[];
}

const userGroups = stored((): UserGroup[] => [
  {
    id: "1",
    name: "CHECKERS",
    description: "Approvers of head office",
    type: "ADMIN",
    unary: false,
    version: 1,
    users: [{ userId: "adminapprover" }],
  },
  {
    id: "2",
    name: "DIRECTORS",
    description: "Directors",
    type: "CUSTOMER",
    partyId: "000900",
    unary: false,
    version: 1,
    users: [{ userId: "approver" }, { userId: "director" }],
  },
]);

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
          userGroupType: ({ type }, wanted) => type === wanted,
          userGroupName: ({ name }, wanted) => name.toLowerCase().includes(wanted.toLowerCase()),
          userId: ({ users }, wanted) => users.some(({ userId }) => userId === wanted),
        },
      ],
    }),
  ),
);
