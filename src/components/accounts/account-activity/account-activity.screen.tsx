import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { MiniStatement } from "./mini-statement";
import { accountActivity } from "./view-model";

export default screen(accountActivity, (vm) => (
  <>
    <FormSection>
      <AccountInput required preselected={vm.id ?? "first"} {...field(vm, "account")} />
    </FormSection>
    {vm.account && <MiniStatement id={vm.account.id} />}
  </>
));
