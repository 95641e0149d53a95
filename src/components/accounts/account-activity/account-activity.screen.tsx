import { AccountInput } from "@/framework/elements/api/account-input";
import { field } from "@/framework/elements/api/field";
import { screen } from "@/framework/screen";
import { MiniStatement } from "./mini-statement";
import { accountActivity } from "./view-model";

export default screen(accountActivity, (vm) => (
  <>
    <AccountInput required preselected={vm.id ?? "first"} {...field(vm, "account")} />
    {vm.account && <MiniStatement id={vm.account.id} />}
  </>
));
