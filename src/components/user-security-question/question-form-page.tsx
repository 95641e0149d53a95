import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { Fragment } from "react";
import { format } from "@/framework/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as generic } from "@/resources/nls/generic";
import type { QuestionForm } from "./question-form";
import { nls } from "./user-security-question.texts";

const { labels, messages } = nls.userSecurityQuestion;

export const QuestionFormPage = observer(({ vm }: { vm: QuestionForm }) => (
  <Loaded reading={vm.form}>
    {({ questions, entries, least }) =>
      questions.length === 0 ? (
        <EmptyState title={labels.questionConfigErrorMsg} />
      ) : (
        <FormPage submit={generic.common.review} onSubmit={vm.review}>
          <FormSection>
            {entries.map((entry, at) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a question that isn't chosen yet has no name of its own
              <Fragment key={at}>
                <SelectField
                  label={format(labels.securityQuestionNumber, { number: at + 1 })}
                  placeholder={messages.pleaseSelect}
                  options={questions.map(({ questionId, question }) => ({ value: questionId, label: question }))}
                  required={at < least || !!entry.answer}
                  rule={vm.isRepeated}
                  {...field(entry, "questionId")}
                />
                <TextField
                  label={format(labels.answerNumber, { number: at + 1 })}
                  maxLength={100}
                  autoComplete="off"
                  required={at < least || !!entry.questionId}
                  {...field(entry, "answer")}
                />
              </Fragment>
            ))}
          </FormSection>
          {entries.length < questions.length && (
            <Button variant="default" onClick={vm.addMore}>
              {labels.addMore}
            </Button>
          )}
        </FormPage>
      )
    }
  </Loaded>
));
