/*
 * Draws the form that adds or edits a payee, on top of a view model that holds the entered values
 * and the steps. The form appears once `vm.known` has been read. Its first section has the account
 * type and names, the second the fields of the chosen type, and the third the access type and
 * photo. The child screens get `entered` itself as their model, so the network chosen in one of
 * them decides which cooling period is shown below. A response from the view model is shown in a
 * dialog outside of `Loaded`, independently of the form.
 */
import { withLimits } from "@/base-models/bank-limits";
import { PayOnce } from "@/components/payments/payments-money-transfer/pay-once";
import { Component } from "@/framework/component";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { screen } from "@/framework/screen";
import { nls as messages } from "@/resources/nls/messages-payments";
import { AccessType } from "../access-type";
import { nls } from "../bank-account-payee.texts";
import { AccountNumber } from "./account-number";
import { CoolingPeriod } from "./cooling-period";
import { bankAccountPayee } from "./view-model";

const { payments: texts } = nls;

/**
 * The type can be chosen only for a new payee. When `isEdit` is set, the field is read-only.
 */
const accountTypes = optionsOf(texts.accountTypes);

/** Adds a person or company with an account as a payee, or changes one. */
export default screen(bankAccountPayee, (vm) => {
  const { entered, isEdit, tracker } = vm;
  // Part of the key of the second section, together with `vm.emptied`. When either changes, React
  // builds the section anew, so that state kept inside its fields doesn't carry over to another
  // type.
  const { currentAccountType: type } = entered;
  // Both functions are passed on without `vm`, so they must not depend on being called as its
  // methods.
  const steps = [
    { label: texts.validate, take: vm.validate },
    { label: texts.save, take: vm.save },
  ];
  // The first step is the form's submit button, and the other one is a second button that is there
  // only if `vm.isCheckable`. Before `vm.proceed`, the submit button validates and the second one
  // saves; afterwards it's the other way round. `reverse` changes the array in place, which
  // affects nothing else, as `steps` is made anew for each rendering.
  const [next, other] = vm.proceed ? steps.reverse() : steps;
  return (
    <>
      <Loaded reading={vm.known}>
        {() => (
          <FormPage
            sendsNothing
            submit={next!.label}
            onSubmit={next!.take}
            tracker={tracker}
            more={
              // The two buttons keep their places when the next step changes, so that a double click doesn't hit the other one.
              vm.isCheckable && (
                <CallButton variant="default" size="md" style={{ order: vm.proceed ? -1 : undefined }} onClick={other!.take}>
                  {other!.label}
                </CallButton>
              )
            }
          >
            <FormSection
              help={
                !isEdit && (
                  <>
                    {withLimits(texts.newPayeeNote)} <PayOnce />
                  </>
                )
              }
            >
              <RadioField
                label={texts.accountTypeLabel}
                options={accountTypes}
                readOnly={isEdit}
                {...field(entered, "currentAccountType", vm.chooseType)}
              />
              <TextField
                label={texts.payeeName}
                required={messages.payeeInternal.accountname}
                maxLength={40}
                {...field(entered, "payeeName")}
              />
              <TextField
                label={texts.nickName}
                required={messages.payeeInternal.accountnickname}
                maxLength={20}
                {...field(entered, "payeeNickName")}
              />
            </FormSection>
            <FormSection key={`${type} ${vm.emptied}`}>
              {type === "INTERNAL" && <AccountNumber payee={entered} />}
              {type === "DOMESTIC" && <Component name="domestic-payee" rootModel={entered} />}
              {type === "IMPS_MMID" && <Component name="imps-mmid-payee" rootModel={entered} />}
              {type === "INTERNATIONAL" && <Component name="international-payee" rootModel={entered} />}
              {vm.isCheckable && <AccountInput label={texts.transferFrom} required preselected="first" {...field(vm, "remitter")} />}
            </FormSection>
            <FormSection>
              <AccessType payee={entered} />
              <FileInput label={texts.photo} types={["jpg", "jpeg", "png", "gif"]} maxSize={MB} {...field(vm, "photo")} />
              {(entered.contentId || vm.groupPhoto) && (
                <Portrait name={entered.payeeName} picture={[{ value: entered.contentId, displayValue: "" }, vm.groupPhoto]} size="lg" />
              )}
            </FormSection>
            <CoolingPeriod network={entered.network} isEdit={isEdit} />
          </FormPage>
        )}
      </Loaded>
      {vm.responseDisplay && (
        <InfoDialog title={texts.note} close={texts.okay} onClose={vm.closeResponse}>
          {vm.responseDisplay}
        </InfoDialog>
      )}
    </>
  );
});
