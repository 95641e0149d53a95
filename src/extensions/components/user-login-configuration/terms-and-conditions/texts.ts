/*
 * Adds the bank's own thank-you line to the shared login texts.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";
import { nls as loginSteps } from "@/resources/nls/user-login-configuration";

const own = bundle("bank-user-login-configuration", { line1: `Thank You for choosing ${bank.name} as your Banking needs partner.` });

/**
 * Copies fieldname separately, as replacing it would drop its other entries.
 */
export const nls = { ...loginSteps, fieldname: { ...loginSteps.fieldname, ...own } };
