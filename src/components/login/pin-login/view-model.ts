/*
 * Keeps the state of a PIN entry: `typed` ignores fewer than five characters, has the parent form
 * check the rest and turns the answer into a message.
 */
import { observable } from "mobx";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/pin-login";
import type { LoginFormMobile } from "../login-form-mobile/view-model";

export const length = 5;

const refusals: Record<string, string> = { invalid: nls.invalidPin, locked: nls.maximumRetrysExceeded };

export const pinLogin = ({ rootModel: form }: ComponentParams<object, LoginFormMobile>) =>
  observable(
    {
      form,
      pin: "",
      message: "",
      busy: false,

      async typed(pin: string) {
        if (pin.length < length || this.busy) return;
        this.busy = true;
        this.message = "";
        // No answer becomes "", which has no entry in `refusals`, so the message stays empty.
        this.message = refusals[(await form.unlock(pin)) ?? ""] ?? "";
        this.pin = "";
        this.busy = false;
      },
    },
    { form: false },
    { autoBind: true },
  );
