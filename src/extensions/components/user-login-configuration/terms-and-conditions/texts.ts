import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";
import { nls as base } from "@/resources/nls/user-login-configuration";

export const nls = bundle("bank-user-login-configuration", {
  ...base,
  fieldname: { ...base.fieldname, line1: `Thank You for choosing ${bank.name} as your Banking needs partner.` },
});
