/*
 * Shows the `account-transactions` component of `accounts`, which takes `AccountParams`.
 */
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { wrappedComponent } from "@/framework/wrapped-component";

export default wrappedComponent<AccountParams>("account-transactions", "accounts");
