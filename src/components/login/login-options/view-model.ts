import { switchPage } from "@/base-models/page";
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
    proceed() {
      return dashboard.loadComponent("security-landing", { type: this.type }, rootModel);
    },
    cancel() {
      if (rootModel.loadNextComponent) rootModel.loadNextComponent();
      else switchPage({}, true);
    },
  });
