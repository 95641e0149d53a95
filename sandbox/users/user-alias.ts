import { fullNameOf, type User, users } from "../data/users";
import { by, get } from "../server/resource";

/** What users called themselves before they had their present names. */
const aliasOf = (user: User) => fullNameOf(user).replaceAll(" ", ".").toLowerCase();

export default by(
  ["ADMIN", "CORPADMIN"],
  get("cz/v1/users/alias?alias={alias}", ({ alias }) => ({
    mappings: users.filter((user) => aliasOf(user) === alias.toLowerCase()).map((user) => ({ alias, userName: user.userName })),
  })),
);
