import { type User, users } from "./data/users";
import { one, where } from "./server/records";
import { by, get } from "./server/resource";

/** A user as administrators see one. */
const listed = (user: User) => ({
  username: user.userName,
  firstName: user.firstName,
  lastName: user.lastName,
  emailId: user.party.personalDetails.email,
  mobileNumber: user.party.personalDetails.mobileNumber,
  partyId: user.party.id,
  userType: { RETAIL: "retailuser", CORP: "corporateuser", CORPADMIN: "corporateadmin", ADMIN: "administrator" }[user.segment],
  lockStatus: user.locked ? "LOCK" : "UNLOCK",
  customer: user.segment !== "ADMIN",
  enrolledfor2fa: !!user.factor,
  accountAccessSetupDone: user.segment !== "ADMIN",
});

export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("users", ({ query }) => ({
      userDTOList: where(
        users.map(listed),
        query,
        "username~",
        "firstName~",
        "lastName~",
        "emailId~",
        "mobileNumber",
        "userType",
        "partyId",
      ),
    })),
    get("users?userGroup=Administrator", () => ({ userDTOList: users.filter(({ segment }) => segment === "ADMIN").map(listed) })),
    get("users/{userId}", ({ userId }) => ({ userDTO: listed(one(users, userId, "userName")) })),
  ],
);
