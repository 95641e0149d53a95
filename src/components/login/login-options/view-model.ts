import { switchPage } from "@/base-models/page";
import { readPhoneLogin } from "@/base-models/platform/phone-login";
import { PinPattern } from "@/base-models/plugins/shell";
import type { LoginMethod } from "@/components/security/security-landing/enrolment";
import { type ComponentParams, viewModel } from "@/framework/screen";

/** The screen for the first login, if this is one of its steps. */
interface Opener {
  loadNextComponent?(): void;
}

/** Lets the user set up another way to log in on this phone. */
export const loginOptions = ({ rootModel, dashboard }: ComponentParams<object, Opener>) =>
  viewModel({
    type: "" as LoginMethod,
    /** The ways that this phone supports. Null until they have been read. */
    methods: null as LoginMethod[] | null,
    /** True while the user is asked whether to replace another user's login, as the phone stores only one. */
    asking: false,

    async opened() {
      const { method } = await PinPattern.getBody();
      this.methods = ["pin", "pattern", ...(method ? [method] : [])];
    },
    async proceed() {
      const [{ owner }, inUse] = await Promise.all([PinPattern.getOwner(), readPhoneLogin()]);
      if (inUse && owner && owner !== dashboard.userData.userProfile!.userName) this.asking = true;
      else await this.setUp();
    },
    setUp() {
      return dashboard.loadComponent("security-landing", { type: this.type }, rootModel);
    },
    close() {
      this.asking = false;
    },
    cancel() {
      if (rootModel.loadNextComponent) rootModel.loadNextComponent();
      else switchPage({}, true);
    },
  });
