/*
 * Hands a drawn pattern to the login form's unlock and turns a refusal into a text. The form
 * belongs to the screen that opened this one, so it is kept as a plain reference.
 */
import { observable } from "mobx";
import { Preferences } from "@/framework/plugins/shell";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/pattern-login";
import type { LoginFormMobile } from "../login-form-mobile/view-model";

const refusals: Record<string, string> = { invalid: nls.invalidPin, locked: nls.maximumRetrysExceeded };

export const patternLogin = ({ rootModel: form }: ComponentParams<object, LoginFormMobile>) =>
  observable(
    {
      form,
      pattern: "",
      message: "",
      busy: false,
      /** The user doesn't want others to see the pattern. */
      hidden: true,

      async opened() {
        // With nothing stored, the pattern is shown while it is drawn.
        this.hidden = (await Preferences.get({ key: "alternate_preference" })).value === "pattern-invisible";
      },
      async draw(pattern: string) {
        // Drops a drawing made while the previous one is still being checked.
        if (this.busy) return;
        this.pattern = pattern;
        this.busy = true;
        this.message = "";
        this.message = refusals[(await form.unlock(pattern)) ?? ""] ?? "";
        this.pattern = "";
        this.busy = false;
      },
    },
    { form: false },
    { autoBind: true },
  );
