import { type ComponentParams, viewModel } from "@/framework/screen";
import type { nls } from "@/resources/nls/user-login-configuration";
import type { LoginFlow } from "../configuration-base/view-model";

/** How long the terms wait before they open by themselves, in ms. */
const delay = 2000;

export type TermsAndConditions = ReturnType<ReturnType<typeof termsAndConditions>>;

/** The terms that a user has to accept at the first login. Each layer has its own texts. */
export const termsAndConditions =
  (texts: typeof nls) =>
  ({ rootModel: flow, dashboard }: ComponentParams<object, LoginFlow>) => {
    let timer: ReturnType<typeof setTimeout>;
    return viewModel({
      nls: texts,
      flow,
      agreement: "",
      /** True if the dialog with the terms is open. */
      tncTab: false,

      opened() {
        dashboard.headerName = texts.pageTitle.termsAndConditions;
        timer = setTimeout(this.openTncModal, delay);
      },
      closed() {
        clearTimeout(timer);
      },
      openTncModal() {
        this.tncTab = true;
      },
      closeModelWindow() {
        this.tncTab = false;
      },
    });
  };
