/*
 * Shows a step that asks the user to accept the terms and conditions. The view model keeps the
 * state: `agreement` is bound to the box, and `tncTab` decides whether the window with the clauses
 * is open. Accepting and skipping both go on through `flow.loadNextComponent`.
 */
import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { TermsAndConditions } from "@/components/user-login-configuration/terms-and-conditions/view-model";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Modal } from "@/framework/elements/api/display/modal";
import { AgreementField } from "@/framework/elements/api/fields/agreement-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { nls as terms } from "@/resources/nls/terms-and-conditions";

/**
 * Has to be an observer, as the window opens and closes only if a change of `vm.tncTab` renders
 * the page again.
 */
export default observer(({ vm }: { vm: TermsAndConditions }) => {
  // If there is no current step, `flow.step?.mandatory` is undefined, and the skip button appears
  // as for an optional step.
  const { nls, flow } = vm;
  return (
    <FormPage
      submit={nls.buttons.acceptButton}
      onSubmit={flow.loadNextComponent}
      onCancel={null}
      more={
        !flow.step?.mandatory && (
          <CallButton variant="default" size="md" onClick={flow.loadNextComponent}>
            {nls.buttons.skip}
          </CallButton>
        )
      }
    >
      <div>
        {nls.fieldname.line1}
        <br />
        {nls.fieldname.line2}
      </div>
      <div>
        <Anchor component="button" type="button" onClick={vm.openTncModal}>
          {terms.read}
        </Anchor>
      </div>
      <AgreementField label={nls.fieldname.agree} required={nls.messages.agreeButtonNotSelected} {...field(vm, "agreement")} />
      {vm.tncTab && (
        <Modal title={nls.pageTitle.termsAndConditions} size="lg" onClose={vm.closeModelWindow}>
          <ol>
            {Object.values(terms.clauses).map((clause) => (
              <li key={clause}>{clause}</li>
            ))}
          </ol>
        </Modal>
      )}
    </FormPage>
  );
});
