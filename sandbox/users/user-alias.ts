import { fullNameOf, type User, users } from "../data/users";
import { by, get } from "../server/resource";

/** The ID that a user had before the current one. In the sandbox, it's the full name, e.g. `asha.verma`. */
const aliasOf = (user: User) => fullNameOf(user).replaceAll(" ", ".").toLowerCase();

export default by(
  ["ADMIN", "CORPADMIN"],
  get("cz/v1/users/alias?alias={alias}", ({ alias }) => ({
    mappings: users.filter((user) => aliasOf(user) === alias.toLowerCase()).map((user) => ({ alias, userName: user.userName })),
  })),
);
