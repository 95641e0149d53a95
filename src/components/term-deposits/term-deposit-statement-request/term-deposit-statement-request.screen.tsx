/*
 * Shows the general statement request for accounts, with deposits of CON and ISL.
 */
import type { AccountParams } from "@/framework/elements/api/accounts/account-inquiry";
import { wrappedComponent } from "@/framework/wrapped-component";

export default wrappedComponent<AccountParams>("statement-request", "accounts", { moduleURL: "deposit?module=CON&module=ISL" });
