/*
 * Keeps the pattern between its first drawing and the confirmation, then makes it the phone's
 * login.
 */
import { showMessages } from "@/base-models/messages";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { enroll, type Opener } from "../security-landing/enrolment";
import { nls } from "./texts";

export const setPattern = ({ params: { JWTToken }, rootModel, dashboard }: ComponentParams<{ JWTToken: string }, Opener>) =>
  viewModel({
    setPattern: "",

    // Returning to this screen starts with an empty pattern.
    opened() {
      this.setPattern = "";
    },
    draw(pattern: string) {
      this.setPattern = pattern;
    },
    undo() {
      this.setPattern = "";
    },
    proceed() {
      if (!this.setPattern) return showMessages(null, [nls.pleaseEnterPattern]);
      // enrollUser can be handed over on its own because it uses only the outer parameters, not
      // "this".
      const { setPattern, enrollUser } = this;
      return dashboard.loadComponent("confirm-pattern", { setPattern, JWTToken, enrollUser }, this);
    },
    /** Called by the confirmation screen after the pattern has been drawn a second time. */
    async enrollUser(token: string, secret: string) {
      // Whatever the phone's error code, the user sees the same message.
      const done = await enroll("pattern", { dashboard, token, secret, failure: () => nls.couldntSetupPattern });
      if (done) await dashboard.loadComponent("login-method-ready", { method: "pattern" }, rootModel);
    },
  });
