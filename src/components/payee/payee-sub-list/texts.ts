/*
 * Holds the label of the button that adds an account.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("payee-sub-list", { newAccount: "Add Account" });
