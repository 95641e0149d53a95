import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { nls } from "./texts";
import type { resetPasscode } from "./view-model";

const { missing } = nls.messages;

/** The fields for a new passcode. The second one only appears once the first contains an acceptable passcode. */
export const PasscodeForm = observer(({ vm }: { vm: ReturnType<ReturnType<typeof resetPasscode>> }) => (
  <Loaded reading={vm.length}>
    {(length) => {
      // No message here, as the view model rejects an incomplete passcode and clears the fields.
      const boxes = { length, secret: true, autoFocus: true, required: missing, incomplete: "" };
      return (
        <FormPage key={vm.attempt} onSubmit={vm.confirmPinProceed}>
          <CodeField
            label={nls.newPasscode}
            help={format(nls.rule, { length })}
            {...boxes}
            onComplete={vm.setPinProceed}
            {...field(vm, "setPin", vm.typed)}
          />
          {vm.accepted && <CodeField label={nls.confirmPasscode} {...boxes} {...field(vm, "confirmPin")} />}
        </FormPage>
      );
    }}
  </Loaded>
));
