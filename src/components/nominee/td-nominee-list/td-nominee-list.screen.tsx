/*
 * Sets up the shared nominee list for deposits of module CON.
 */
import { fetchList } from "@/base-models/service-base";
import { nomineeList } from "../nominee-list";

export default nomineeList({
  read: () => fetchList("accounts", { url: "accounts/deposit?module=CON" }),
  type: "TRD",
});
