import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { screen } from "@/framework/screen";
import { ChallengeForm } from "../challenge-form";
import { nls } from "./texts";
import { securityQuestions } from "./view-model";

export default screen(securityQuestions, (vm) => (
  <ChallengeForm
    authentication={vm.authentication}
    heading={nls.securityQuestion.headers.securityQuestion}
    typed={vm.answers}
    onSubmit={vm.submitAnswers}
  >
    {vm.questions.map(({ questionId, question }, at) => (
      <TextField key={questionId} label={question} autoComplete="off" autoFocus={at === 0} {...field(vm.answers, questionId)} />
    ))}
  </ChallengeForm>
));
