import { nls } from "@/extensions/resources/nls/block-unblock-mb";
import { EmptyState } from "@/framework/elements/api/empty-state";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { FormSection } from "@/framework/elements/api/form-section";
import { Loaded } from "@/framework/elements/api/loaded";
import { Question } from "@/framework/elements/api/question";
import { RadioField } from "@/framework/elements/api/radio-field";
import { ReadOnly } from "@/framework/elements/api/read-only";
import { TextField } from "@/framework/elements/api/text-field";
import { screen } from "@/framework/screen";
import { blockUnblock } from "./view-model";

const { label: labels } = nls;

export const actions = [
  { value: "BLOCK", label: labels.block },
  { value: "UNBLOCK", label: labels.unblock },
] as const;

export default screen(blockUnblock, (vm) => (
  <Loaded reading={vm.registration}>
    {({ mobileNumber }) =>
      mobileNumber ? (
        <>
          <FormPage submit={labels.submit} onSubmit={vm.submit}>
            <FormSection>
              <ReadOnly label={labels.mobile} value={mobileNumber} />
              <RadioField label={labels.action} required={labels.error.err1} options={actions} {...field(vm.request, "action")} />
              <TextField
                label={labels.revokelblsel}
                required={labels.error.err2}
                autoCapitalize="none"
                spellCheck={false}
                {...field(vm.request, "userName")}
              />
            </FormSection>
          </FormPage>
          {vm.asking && <Question title={labels.cardHeading} text={labels.popupMsg} onYes={vm.review} onClose={vm.closeQuestion} />}
        </>
      ) : (
        <EmptyState title={labels.error.noMobileError} />
      )
    }
  </Loaded>
));
