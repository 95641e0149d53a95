/*
 * Defines the form for the bank's single set of security questions, used both to set it up and to
 * change it. The set as it was read is kept in the form's values beside the editable questions,
 * and decides whether the request describes a new set or an existing one. Each question is a row
 * of its own, and rows that differ only in upper and lower case count as duplicates.
 */
import { nls } from "@/framework/elements/2fa/security-questions/texts";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as generic } from "@/resources/nls/generic";
import { fetchQuestionSet, oneSet, type QuestionSet, type SetQuestion, saveQuestionSet } from "../model";

const { labels, headers, messages } = nls.securityQuestion;

/** Creates or changes the security questions that customers can choose from. */
export default flow({
  transactionName: headers.securityQuestion,
  banner: messages.reviewHeader1,
  buttons: { review: generic.common.save },
  read: () => async () => ({ set: await fetchQuestionSet() }),
  // If there is no set yet, known is null and the form starts without questions.
  initialValues: ({ set }: { set: QuestionSet | null }) => ({ known: set, questions: set?.secQueMapping ?? [] }),
  // Only a stored set has an ID to fill into the URL, so a new one gives no endpoint here.
  endpoint: ({ known }) => known?.id && [oneSet, { maintenanceId: known.id }],
  fields: (entered) => (
    <FormSection>
      <RowsField<SetQuestion>
        label={labels.questions}
        add={labels.addMore}
        required={messages.questionsNotEntered}
        unique={({ question }) => question.toLowerCase()}
        newRow={() => ({ question: "" })}
        summary={({ question }, at) => `${at + 1}. ${question}`}
        openIndex={entered.known ? undefined : 0}
        {...field(entered, "questions")}
      >
        {(row) => (
          <TextField
            label={labels.securityQuestion}
            required={messages.emptyQuestion}
            maxLength={100}
            placeholder={messages.sec_que_placeHolder}
            {...field(row, "question")}
          />
        )}
      </RowsField>
    </FormSection>
  ),
  // A stored set keeps its ID and version, a new one gets null and "1". Each question is spread
  // after the default language, so its own languageId wins if it has one, and its questionId is
  // passed on.
  request: ({ known, questions }): QuestionSet => ({
    id: known?.id ?? null,
    version: known?.version ?? "1",
    secQueMapping: questions.map((question) => ({ languageId: "en_US", ...question, ...(known?.id && { maintenanceId: known.id }) })),
  }),
  // Reads the set anew instead of using known, which may be older.
  before: () => fetchQuestionSet(),
  rows: ({ secQueMapping }) => [{ label: labels.questions, value: (secQueMapping ?? []).map(({ question }) => question) }],
  send: saveQuestionSet,
  confirmation: { transactionName: labels.maintenance },
});
