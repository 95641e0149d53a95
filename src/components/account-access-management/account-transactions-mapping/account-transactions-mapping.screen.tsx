/*
 * Shows the allowed transactions in a form and hands the result to the model it was opened with.
 * `Loaded` passes on the set-up that the model has read, the tabs work on that same object, and
 * submitting gives it to `access.save`. The chosen tab is kept in the model too, not in this
 * screen.
 */
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import type { AccessExclusion } from "../access-exclusion";
import { nls } from "../access-management.texts";
import { aboutSubject } from "../set-up";
import { headingOf, TransactionTabs } from "../transaction-tabs";

/**
 * Returns the given model under the name `access`, because both the content and the heading below
 * take it from there.
 */
const accountTransactionsMapping = ({ rootModel: access, dashboard }: ComponentParams<object, AccessExclusion>) => ({
  access,
  opened() {
    dashboard.cancelQuestion = nls.common.cancelConfirm;
  },
});

/** The transactions that are allowed on the chosen accounts. */
export default screen(
  accountTransactionsMapping,
  ({ access }, dashboard) => (
    <Loaded reading={access.setUp}>
      {(setUp) => (
        <FormPage sendsNothing submit={generic.common.save} onSubmit={() => access.save(setUp)} onBack={dashboard.hideDetails}>
          <PageSection>
            <Rows rows={aboutSubject(setUp)} />
          </PageSection>
          <PageSection>
            <TransactionTabs setUp={setUp} tab={field(access, "tab")} editable />
          </PageSection>
        </FormPage>
      )}
    </Loaded>
  ),
  { heading: ({ access }) => headingOf(access.subject) },
);
