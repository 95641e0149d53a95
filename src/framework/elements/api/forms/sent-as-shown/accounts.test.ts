/*
 * Passes "accounts" to `followForms` and waits for it at module level.
 */
import { followForms } from "@/test/sent-as-shown";

await followForms("accounts");
