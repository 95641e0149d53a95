import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";
import { nls as base } from "@/resources/nls/user-login-configuration";

const own = bundle("bank-user-login-configuration", { line1: `Thank You for choosing ${bank.name} as your Banking needs partner.` });

export const nls = { ...base, fieldname: { ...base.fieldname, ...own } };
