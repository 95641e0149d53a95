/*
 * Has the user choose a passcode of seven digits, entered twice, and sends it encrypted to the
 * bank before going on to `login-method-ready`. The skip button takes the same way on, but sends
 * nothing. The rule of the second field compares both entries, so `proceed` doesn't check them
 * again.
 */
import { Button } from "@mantine/core";
import { encrypt } from "@/base-models/plugins/encrypt";
import { baseService } from "@/base-models/service-base";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Opener } from "../security-landing/enrolment";
import { PasscodeSection } from "./passcode-section";
import { nls } from "./texts";

/**
 * Must agree with the 7 digits that `ivalidTPinlen` and `tpinPolicy` spell out, as those texts
 * don't read this value.
 */
const length = 7;

const setTransactionPasscode = ({ rootModel, dashboard }: ComponentParams<object, Opener>) =>
  viewModel({
    passcode: "",
    again: "",

    opened() {
      dashboard.isConfirmScreenVisited = true; // prevents going back to the PIN, which is already set
    },
    closed() {
      // Neither entry is kept in the model once the screen has been left.
      this.passcode = "";
      this.again = "";
    },
    async proceed() {
      // The answer is a list, and its first item is what the bank gets as `tpin`.
      const [tpin] = await encrypt(this.passcode, "bare");
      await baseService.update({ url: "MobileAppRegistration/resettpin", version: "cz/v1", body: { tpin } });
      await this.goOn();
    },
    // Also called by the skip button, so it can't count on a passcode having been saved.
    goOn() {
      return dashboard.loadComponent("login-method-ready", { method: "pin" }, rootModel);
    },
  });

/** Sets the passcode for payments on the phone. Follows the setup of the login PIN, and can be skipped. */
export default screen(
  setTransactionPasscode,
  (vm) => (
    <FormPage
      submit={nls.proceed}
      onSubmit={vm.proceed}
      onCancel={null}
      more={
        <Button variant="default" size="md" onClick={vm.goOn}>
          {nls.skip}
        </Button>
      }
    >
      <PasscodeSection
        label={nls.setTpin}
        length={length}
        incomplete={nls.ivalidTPinlen}
        policy={nls.tpinPolicy}
        {...field(vm, "passcode")}
      >
        <CodeField
          label={nls.confirmTPin}
          length={length}
          secret
          incomplete={nls.ivalidTPinlen}
          rule={(code) => code !== vm.passcode && nls.passwordMatch}
          {...field(vm, "again")}
        />
      </PasscodeSection>
    </FormPage>
  ),
  { heading: nls.setTpin },
);
