import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { ComponentParams } from "@/framework/screen";
import { fetchAnsweredQuestions, fetchQuestions } from "@/records/security-questions";
import type { LoginFlow } from "../configuration-base/view-model";

/** Offers to set up security questions now. */
export const securityQuestionOption = ({ rootModel: flow, dashboard }: ComponentParams<object, LoginFlow>) => ({
  flow,
  /** Whoever comes back with answers stored has done this step. Where the bank has no questions, nobody could: it must not keep him out. */
  async opened() {
    const [answered, questions] = await Promise.all([
      unlessFailed(() => fetchAnsweredQuestions({ showMessage: false }), []),
      unlessFailed(fetchQuestions),
    ]);
    if (answered.length || questions?.length === 0) await flow.loadNextComponent();
  },
  loadSecurtiyComponent() {
    dashboard.loadComponent("create-user-security-question", {}, this);
  },
});
