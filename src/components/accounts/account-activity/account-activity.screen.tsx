/*
 * Lets the user choose an account and shows its mini statement with links to two further services.
 * The view model starts with a null account, so at first only the account field is drawn. Once the
 * field has set an account, its id goes to the statement and to the params of both links, so all
 * three follow the choice.
 */
import { IconFileText, IconListDetails } from "@tabler/icons-react";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { Services } from "@/framework/elements/api/links/services";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/account-activity";
import { MiniStatement } from "./mini-statement";
import { accountActivity } from "./view-model";

/**
 * `vm.id` only serves to preselect an account. If the screen was opened without one, "first" is
 * passed instead.
 */
export default screen(
  accountActivity,
  (vm) => (
    <>
      <FormSection>
        <AccountInput required preselected={vm.id ?? "first"} {...field(vm, "account")} />
      </FormSection>
      {vm.account && (
        <>
          <MiniStatement id={vm.account.id} />
          <PageSection>
            <Services
              label={nls.moreDetails}
              services={[
                { name: "physical-statement", label: nls.Statement, Icon: IconFileText, params: { id: vm.account.id } },
                { name: "account-details", label: nls.accountInfo, Icon: IconListDetails, params: { id: vm.account.id } },
              ]}
            />
          </PageSection>
        </>
      )}
    </>
  ),
  { heading: nls.miniStatement },
);
