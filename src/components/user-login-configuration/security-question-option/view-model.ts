import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { ComponentParams } from "@/framework/screen";
import { fetchAnsweredQuestions } from "@/records/security-questions";
import type { LoginFlow } from "../configuration-base/view-model";

/** Offers to set up security questions now. */
export const securityQuestionOption = ({ rootModel: flow, dashboard }: ComponentParams<object, LoginFlow>) => ({
  flow,
  /** Whoever comes back with answers stored has done this step. */
  async opened() {
    if ((await unlessFailed(() => fetchAnsweredQuestions(false), [])).length) await flow.loadNextComponent();
  },
  loadSecurtiyComponent() {
    dashboard.loadComponent("create-user-security-question", {}, this);
  },
});
