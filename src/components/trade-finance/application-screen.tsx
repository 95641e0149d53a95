import { dayOf, getDate } from "@/base-models/dates";
import { localCurrency } from "@/base-models/money";
import type { DashboardContext } from "@/framework/dashboard-context";
import { Markup } from "@/framework/elements/api/display/markup";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TermsField } from "@/framework/elements/api/fields/terms-field";
import { FormWizard, type WizardStep } from "@/framework/elements/api/forms/form-wizard";
import { Progress } from "@/framework/elements/api/forms/progress";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import type { DraftStore } from "@/records/trade-applications";
import type { TradeApplication } from "@/records/trade-finance";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { SavingButtons } from "./saving";
import { keptOf } from "./shelf";

interface Application {
  opened(): void;
  /** All entries as one text, to find out whether something has changed. */
  entered: string;
}

interface Rules<Params extends object, Form extends TradeApplication, Entered extends Application> {
  heading: string;
  /**
   * Returns the record from which the form is filled in: a template, a draft or an application that was sent back. Undefined for an empty
   * form.
   */
  savedIn: (params: Params) => Partial<Form> | undefined;
  applicationOf: (currency: string, saved?: Partial<Form>) => Entered;
  stages: (application: Entered) => readonly WizardStep[];
  /** Returns the dates that become invalid with time, as pairs: the stage's ID and the last day on which the date is still valid. */
  days: (saved: Partial<Form>) => readonly [stage: string, last: string | null | undefined][];
  /** Returns the record to send. `saved` is true if it's only saved as a template or draft. */
  recordOf: (application: Entered, saved: boolean) => Form;
  /** Looks up the entered bank codes. Returns false if one of them is wrong or can't be checked. */
  verify: (application: Entered) => Promise<boolean>;
  shelf: DraftStore<Form>;
  /** True if templates can be shared with other users of the company. */
  shared?: boolean;
  /** The question after saving: whether the user wants to continue with the form. */
  question: string;
  terms: { text: string; required: string };
  /** Opens the review, which leads back to the form. */
  review: (dashboard: DashboardContext, data: Form, form: object) => unknown;
}

/** Creates the form for an application to the bank, in several stages. It can be saved as a template or a draft. */
export const applicationScreen = <Params extends object, Form extends TradeApplication, Entered extends Application>(
  rules: Rules<Params, Form, Entered>,
): Screen<Params> =>
  screen(
    ({ params, dashboard }: ComponentParams<Params>) => {
      const saved = rules.savedIn(params);
      const application = rules.applicationOf(localCurrency(), saved);
      const passed = saved ? rules.days(saved).flatMap(([stage, last]) => (last && dayOf(last) < getDate("ISO_DATE") ? stage : [])) : [];
      return viewModel({
        application,
        kept: keptOf(rules.shelf, saved),
        // Unless it's a draft, a saved record was valid, so its stages count as done. Those with a date that has since become invalid
        // don't.
        stages: new Progress(
          saved && saved.state !== "DRAFT"
            ? rules
                .stages(application)
                .map(({ id }) => id)
                .filter((id) => !passed.includes(id))
            : [],
        ),
        accepted: "",
        /** The entries, as text, when the form was opened or last saved. As long as they are the same, leaving the form loses nothing. */
        settled: "",
        settle(entered: string) {
          this.settled = entered;
        },
        opened() {
          application.opened();
          this.settled ||= application.entered;
          dashboard.beforeBack = () => (application.entered === this.settled ? undefined : errors.messages.cancelOperation);
        },
        review() {
          return rules.review(dashboard, rules.recordOf(application, false), this);
        },
      });
    },
    (vm) => (
      <FormWizard
        whole
        progress={vm.stages}
        steps={rules.stages(vm.application)}
        terms={
          <PageSection heading={common.tnc.tncLabel}>
            <TermsField label={common.tnc.tncLink} required={rules.terms.required} {...field(vm, "accepted")}>
              <Markup html={rules.terms.text} />
            </TermsField>
          </PageSection>
        }
        onSubmit={vm.review}
        more={
          <SavingButtons
            shelf={rules.shelf}
            kept={vm.kept}
            stages={vm.stages}
            record={() => rules.recordOf(vm.application, true)}
            verify={() => rules.verify(vm.application)}
            question={rules.question}
            shared={rules.shared}
            entered={() => vm.application.entered}
            onSettled={vm.settle}
          />
        }
      />
    ),
    { heading: rules.heading },
  );
