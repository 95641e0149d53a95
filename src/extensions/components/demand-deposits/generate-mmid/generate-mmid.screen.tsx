/*
 * Shows the MMID of the account the user selects, or offers to generate one if it has none.
 * Selecting an account calls selectAccount, which starts the read that Loaded waits for; without
 * an account nothing is shown below the field. Agreeing to the question doesn't generate anything
 * yet: vm.review opens the review screen, and the request is sent from there.
 */
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { generateMmid } from "./view-model";

export default screen(
  generateMmid,
  (vm) => (
    <>
      <FormSection>
        <AccountInput label={nls.selectedAccount} {...field(vm, "account", vm.selectAccount)} />
      </FormSection>
      {vm.account && (
        <Loaded reading={vm.details}>
          {({ mmid }) =>
            mmid ? (
              <PageSection>
                <Rows rows={[{ label: nls.mmid, value: mmid }]} />
              </PageSection>
            ) : (
              <EmptyState title={nls.notMmid}>
                <ConfirmAction label={nls.generateNewMMID} question={nls.popupMsg} variant="filled" onClick={vm.review} />
              </EmptyState>
            )
          }
        </Loaded>
      )}
    </>
  ),
  { heading: nls.heading },
);
