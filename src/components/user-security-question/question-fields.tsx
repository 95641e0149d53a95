import { observer } from "mobx-react-lite";
import { Fragment } from "react";
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { QuestionAnswer, SecurityQuestion } from "@/records/security-questions";

interface Props {
  questions: readonly SecurityQuestion[];
  /** Observable. One entry for each question to choose. */
  entries: readonly QuestionAnswer[];
  /** How many questions have to be answered. */
  least: number;
  texts: { securityQuestionNumber: string; answerNumber: string; select: string; repeated: string; noQuestion?: string; noAnswer?: string };
}

/** Fields in which the user chooses security questions, each only once, and answers them. */
export const QuestionFields = observer(({ questions, entries, least, texts }: Props) => {
  const isRepeated = (questionId: string) => entries.filter((entry) => entry.questionId === questionId).length > 1 && texts.repeated;
  return entries.map((entry, at) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a question that isn't chosen yet has no ID
    <Fragment key={at}>
      <SelectField
        label={format(texts.securityQuestionNumber, { number: at + 1 })}
        placeholder={texts.select}
        options={questions.map(({ questionId, question }) => ({ value: questionId, label: question }))}
        required={(at < least || !!entry.answer) && (texts.noQuestion ?? true)}
        rule={isRepeated}
        {...field(entry, "questionId")}
      />
      <TextField
        label={format(texts.answerNumber, { number: at + 1 })}
        maxLength={100}
        autoComplete="off"
        required={(at < least || !!entry.questionId) && (texts.noAnswer ?? true)}
        {...field(entry, "answer")}
      />
    </Fragment>
  ));
});
