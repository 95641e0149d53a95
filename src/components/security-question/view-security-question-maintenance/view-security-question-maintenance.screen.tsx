/*
 * Shows the bank's security questions with a way to edit them, or an invitation to set them up if
 * there are none. The reading yields a set or null, and this decides between the two views. Both
 * lead to the same form, which gets that set or null.
 */
import { Button } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { nls } from "@/framework/elements/2fa/security-questions/texts";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { fetchQuestionSet, type QuestionSet } from "../model";

const { labels, headers } = nls.securityQuestion;

const view = ({ dashboard }: ComponentParams) => ({
  set: reading(fetchQuestionSet),
  // The key must stay "set", as the form's initial values are taken from a property of that name.
  edit: (set: QuestionSet | null) => dashboard.loadComponent("create-security-question-maintenance", { set }),
});

export default screen(
  view,
  ({ set, edit }) => (
    <Loaded reading={set}>
      {(known) =>
        known ? (
          <RecordPage
            rows={[{ label: labels.questions, value: (known.secQueMapping ?? []).map(({ question }) => question) }]}
            onEdit={() => edit(known)}
          />
        ) : (
          <EmptyState title={labels.notMaintained}>
            <Button onClick={() => edit(null)}>{labels.setUpNow}</Button>
          </EmptyState>
        )
      }
    </Loaded>
  ),
  { heading: headers.securityQuestion, reads: "set" },
);
