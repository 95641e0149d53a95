/*
 * Draws the page on which users choose security questions and answer them, once the form's reading
 * has loaded. If no questions are on offer, a message takes the form's place. Otherwise the fields
 * edit the loaded entries directly, so submitting needs no values passed along: the view model
 * reviews the entries it already holds.
 */
import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as generic } from "@/resources/nls/generic";
import { QuestionFields } from "./question-fields";
import type { QuestionForm } from "./question-form";
import { nls } from "./user-security-question.texts";

const { labels, messages } = nls.userSecurityQuestion;
const texts = { ...labels, select: messages.pleaseSelect, repeated: messages.duplicateQuestions };

/**
 * Another entry can be added while there are fewer entries than questions, because no question may
 * be chosen twice. With 3 questions, the button shows at 2 entries and is gone at 3.
 */
export const QuestionFormPage = observer(({ vm }: { vm: QuestionForm }) => (
  <Loaded reading={vm.form}>
    {({ questions, entries, least }) =>
      questions.length === 0 ? (
        <EmptyState title={labels.questionConfigErrorMsg} />
      ) : (
        <FormPage submit={generic.common.review} onSubmit={vm.review}>
          <FormSection>
            <QuestionFields {...{ questions, entries, least, texts }} />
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
