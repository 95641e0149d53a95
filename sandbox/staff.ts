import { by, get, put } from "./server/resource";

export default by(
  ["ADMIN"],
  [
    get("cz/v1/adminCreateMap/adminUserIdRead", { branchCode: "1004" }),
    /** Ends the session in which the help desk looks at a customer's screens. */
    put("helpDeskSession", "record", () => {}),
  ],
);
