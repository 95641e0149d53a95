/*
 * Shows the chosen questions with their answers for a last check and sends them when the user
 * confirms. The entries carry just the IDs of the questions, so the page waits for the list of
 * questions and looks up each text in it. After confirmation, a link to further security settings
 * is offered unless the user is still in the first login.
 */
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Review } from "@/framework/elements/api/forms/review";
import { screen } from "@/framework/screen";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { nls } from "../user-security-question.texts";
import { reviewUserSecurityQuestion } from "./view-model";

const { headers, labels, messages } = nls.userSecurityQuestion;

/**
 * Each entry gives two rows, numbered by its place among the entries passed here: the one at index
 * 1 becomes Question 2 and Answer 2. An ID that isn't in the list gives a row without a text.
 */
export default screen(
  reviewUserSecurityQuestion,
  (vm, dashboard) => (
    <Loaded reading={vm.questionList}>
      {(questions) => (
        <Review
          transactionName={headers.userSecurityQuestion}
          banner={messages.reviewHeader1}
          rows={vm.userQuestionList.flatMap(({ questionId, answer }, at) => [
            {
              label: format(labels.securityQuestionNumber, { number: at + 1 }),
              value: questions.find((one) => one.questionId === questionId)?.question,
            },
            { label: format(labels.answerNumber, { number: at + 1 }), value: answer },
          ])}
          confirmation={{ confirmScreenDetails: [] }} // the answers are secrets and needn't be seen twice
          followUps={[
            dashboard.userData.firstLoginFlowDone !== false && {
              // during the first login, its next step follows instead
              label: confirmTexts.confirm.actions.moreSecuritySetting,
              opens: "security-menu",
            },
          ]}
          onConfirm={vm.confirm}
        />
      )}
    </Loaded>
  ),
  { reads: "questionList" },
);
