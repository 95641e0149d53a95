import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { ComponentParams } from "@/framework/screen";
import { fetchAnsweredQuestions, fetchQuestions } from "@/records/security-questions";
import type { LoginFlow } from "../configuration-base/view-model";

/** Offers to set up security questions now. */
export const securityQuestionOption = ({ rootModel: flow, dashboard }: ComponentParams<object, LoginFlow>) => ({
  flow,
  /** Completes the step if the user's answers are already stored, or if the bank has no questions to answer. */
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
