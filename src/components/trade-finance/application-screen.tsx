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
  /** All that was entered, as text to compare. */
  entered: string;
}

interface Rules<Params extends object, Form extends TradeApplication, Entered extends Application> {
  heading: string;
  /** What the form begins with: a template, a draft, or an application that was sent back. */
  savedIn: (params: Params) => Partial<Form> | undefined;
  applicationOf: (currency: string, saved?: Partial<Form>) => Entered;
  stages: (application: Entered) => readonly WizardStep[];
  /** The days that it names, each with its stage, until when they are right. */
  days: (saved: Partial<Form>) => readonly [stage: string, last: string | null | undefined][];
  /** What is sent, to be saved or to be reviewed. */
  recordOf: (application: Entered, saved: boolean) => Form;
  /** Looks up the bank codes that were entered. */
  verify: (application: Entered) => Promise<boolean>;
  shelf: DraftStore<Form>;
  /** Templates can be shared with others of the company. */
  shared?: boolean;
  /** Asked when it is saved: whether to go on. */
  question: string;
  terms: { text: string; required: string };
  /** Opens the review, which leads back to the form. */
  review: (dashboard: DashboardContext, data: Form, form: object) => unknown;
}

/** An application to the bank, in stages. It can be kept as a template or a draft at any time. */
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
        // Whatever isn't a draft was right when it was saved, but for a day that has passed.
        stages: new Progress(
          saved && saved.state !== "DRAFT"
            ? rules
                .stages(application)
                .map(({ id }) => id)
                .filter((id) => !passed.includes(id))
            : [],
        ),
        accepted: "",
        /** What was saved last, or what the form began with. */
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
