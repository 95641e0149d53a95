/*
 * Opens the shared account-transactions component from accounts as the loan statement, with
 * agriloan/getloans as its list.
 */
import type { AccountChoice } from "@/framework/elements/api/accounts/account-inquiry";
import { wrappedComponent } from "@/framework/wrapped-component";

export default wrappedComponent<AccountChoice>("account-transactions", "accounts", { moduleURL: "loan", list: "agriloan/getloans" });
