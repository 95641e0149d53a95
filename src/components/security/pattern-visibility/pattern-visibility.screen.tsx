import { shellDevice } from "@/base-models/device";
import { keepPhoneLogin, readPhoneLogin } from "@/base-models/platform/phone-login";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

const patternVisibility = () =>
  viewModel({
    /** Undefined until the phone has responded; null if the user doesn't sign in with a pattern on this phone. */
    patternVisible: undefined as boolean | null | undefined,

    async opened() {
      const value = shellDevice && (await readPhoneLogin());
      const [method, shown] = (value || "").split("-");
      this.patternVisible = method === "pattern" ? shown === "visible" : null;
    },
    store() {
      return keepPhoneLogin(this.patternVisible ? "pattern-visible" : "pattern-invisible");
    },
  });

/** The setting that shows or hides the login pattern while it's drawn on this phone. */
export default screen(
  patternVisibility,
  (vm) =>
    vm.patternVisible === null ? (
      <EmptyState title={nls.patternNotSetUp} />
    ) : (
      vm.patternVisible !== undefined && (
        <FormSection>
          <SwitchField
            label={nls.patternVisiblity}
            {...field(vm as { patternVisible: boolean; store(): void }, "patternVisible", vm.store)}
          />
          <small>{nls.Note}</small>
        </FormSection>
      )
    ),
  { heading: nls.header },
);
