import { switchPage } from "@/base-models/page";
import { readPhoneLogin } from "@/base-models/platform/phone-login";
import { PinPattern } from "@/base-models/plugins/shell";
import type { LoginMethod } from "@/components/security/security-landing/enrolment";
import { type ComponentParams, viewModel } from "@/framework/screen";

/** The first login, where this is one of its steps. */
interface Opener {
  loadNextComponent?(): void;
}

/** Offers to set up another way to sign in on this phone. */
export const loginOptions = ({ rootModel, dashboard }: ComponentParams<object, Opener>) =>
  viewModel({
    type: "" as LoginMethod,
    /** What this phone can do, once it has told. */
    methods: null as LoginMethod[] | null,
    /** The user is asked whether to take the phone over: it keeps the way of one user. */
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
