import { observable } from "mobx";
import type { ComponentParams } from "@/framework/screen";
import { nls } from "@/resources/nls/set-pattern";
import { enroll, type Opener } from "../security-landing/enrolment";

/** Fewer joined dots than these are no pattern. */
const fewest = 4;

export const setPattern = ({ params: { JWTToken }, rootModel, dashboard }: ComponentParams<{ JWTToken: string }, Opener>) =>
  observable(
    {
      setPattern: "",
      message: "",

      opened() {
        dashboard.headerName = nls.patternLock;
        this.undo();
      },
      draw(pattern: string) {
        this.setPattern = pattern;
        this.message = "";
      },
      undo() {
        this.draw("");
      },
      proceed() {
        this.message = this.setPattern.length < fewest ? nls.pleaseEnterPattern : "";
        if (this.message) return;
        const { setPattern, enrollUser } = this;
        return dashboard.loadComponent("confirm-pattern", { setPattern, JWTToken, enrollUser }, this);
      },
      /** The confirmation calls this once the pattern was drawn a second time. */
      async enrollUser(token: string) {
        const done = await enroll("pattern", { dashboard, token, secret: this.setPattern, failure: () => nls.couldntSetupPattern });
        if (done) await dashboard.loadComponent("login-method-ready", { method: "pattern" }, rootModel);
      },
    },
    {},
    { autoBind: true },
  );
