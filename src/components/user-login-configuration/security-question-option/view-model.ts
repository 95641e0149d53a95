import { unlessFailed } from "@/base-models/calls/unless-failed";
import { fetchOnlyList } from "@/base-models/service-base";
import type { ComponentParams } from "@/framework/screen";
import type { LoginFlow } from "../configuration-base/view-model";

const fetchUserQuestions = (): Promise<object[]> => fetchOnlyList({ url: "me/securityQuestion", showMessage: false });

/** Offers to set up security questions now. */
export const securityQuestionOption = ({ rootModel: flow, dashboard }: ComponentParams<object, LoginFlow>) => ({
  flow,
  /** Who comes back with answers stored has done this step. */
  async opened() {
    if ((await unlessFailed(fetchUserQuestions, [])).length) await flow.loadNextComponent();
  },
  loadSecurtiyComponent() {
    dashboard.loadComponent("create-user-security-question", {}, this);
  },
});
