/*
 * Shows which security questions the user has answered, without the answers, and leads to setting
 * them up or editing them. The loaded value has three cases, each with its own display: null if
 * there are no questions to choose from, an empty list if the user has answered none, and
 * otherwise the texts of the questions.
 */
import { Button, Group } from "@mantine/core";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { screen } from "@/framework/screen";
import { nls } from "../user-security-question.texts";
import { viewUserSecurityQuestion } from "./view-model";

const { labels, fieldname } = nls.userSecurityQuestion;

export default screen(
  viewUserSecurityQuestion,
  (vm) => (
    <Loaded reading={vm.questions}>
      {(questions) => {
        // This has to come before the test of the length, as null has none.
        if (!questions) return <EmptyState title={labels.questionConfigErrorMsg} />;
        // Questions exist but none is answered, so the user can set them up now or skip it.
        if (!questions.length)
          return (
            <EmptyState title={labels.notMaintained} text={`${fieldname.securityText} ${fieldname.securityTextLine3}`}>
              <Group justify="center">
                <Button onClick={vm.create}>{labels.setUpNow}</Button>
                <Button variant="default" onClick={vm.skip}>
                  {labels.skip}
                </Button>
              </Group>
            </EmptyState>
          );
        return (
          <>
            <RowSections
              rows={questions.map((question, at) => ({
                label: format(labels.securityQuestionNumber, { number: at + 1 }),
                value: question,
              }))}
            />
            <Group mt="lg">
              <Button size="md" onClick={vm.edit}>
                {labels.edit}
              </Button>
            </Group>
          </>
        );
      }}
    </Loaded>
  ),
  { heading: nls.userSecurityQuestion.headers.userSecurityQuestion, reads: "questions" },
);
