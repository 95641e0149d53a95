import { Button, Group } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { reading } from "@/base-models/calls/reading";
import { askUser } from "@/base-models/questions";
import { baseService } from "@/base-models/service-base";
import { type Application, coApplicant, readApplication } from "@/components/origination/application";
import type { Stage } from "@/components/origination/flows";
import { createJourney, type Journey } from "@/components/origination/journey-model";
import { type OpenStep, StepRows } from "@/components/origination/step";
import { StepForm } from "@/components/origination/step-form";
import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { StepAccordion } from "@/framework/elements/api/forms/step-accordion";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import type { TrackedKeys } from "@/records/applications";
import { nls as common } from "@/resources/nls/user-management-common";
import { nls } from "./application-additional-details/texts";
import type { Tracked } from "./tracked";

interface FollowUp {
  /** Name of the document in `app-tracker` that lists the steps. */
  list: string;
  /** True if the steps can be filled in in any order. */
  free?: boolean;
  /** Reads further data before the first step opens. */
  prepare?: (application: Application) => Promise<unknown>;
  /** Returns what is shown instead of the steps if there is nothing to fill in. */
  settled?: (application: Application) => ReactNode;
  /** A text above the steps that says what happens once they are done. */
  ahead?: string;
  /** The text once the bank has completed the application. The entries can then only be read. */
  completed?: string;
  /** The button for the last action, which appears once all steps are done. */
  last?: { label: string; run: (application: Application) => Promise<unknown> };
}

async function fetchStages(list: string): Promise<Stage[]> {
  const { sections }: { sections: { component: string; name: string; family?: string; isComplete?: boolean }[] } =
    await baseService.fetchJSON({ url: "app-tracker/{list}" }, { list });
  const { findComponent } = await import("@/framework/registry");
  return sections
    .map(({ component, ...stage }) => ({ id: component, ...stage }))
    .filter(({ id, family = "origination" }) => findComponent(id, family));
}

/** True if the step has no unsaved changes, and the bank has it or the list of steps marks it as complete. */
const isFilledIn = ({ stage, done, changed }: OpenStep) => (stage.isComplete || done) && !changed;

const isPassed = (step: OpenStep) => step.passed || isFilledIn(step);

const isFollowUpDone = ({ completed }: FollowUp, { tracked }: Application) => !!completed && tracked?.progress === 100;

const followed = (
  { list, prepare, settled, completed }: FollowUp,
  { params, rootModel: tracked, dashboard }: ComponentParams<TrackedKeys, Tracked>,
) =>
  viewModel({
    opened() {
      const isTouched = () => !!this.details.value?.steps.some(({ touched }) => touched);
      dashboard.beforeBack = () => (isTouched() ? common.backMessage : undefined);
      if (!isTouched()) this.details.read(); // keeps what was entered while another page is shown
    },
    /** The application with its steps. */
    details: reading(async (): Promise<Journey> => {
      const submissionId = JSON.stringify({ value: params.submissionId });
      const [read, stages] = await Promise.all([readApplication({ submissionId }), fetchStages(list)]);
      const application = read!;
      Object.assign(application, { settings: { plain: true }, tracked });
      await prepare?.(application);
      const journey = createJourney(application, [{ id: "additional-info", name: nls.additionalInfo, stages }], { coApp: [], stages: [] });
      if (!coApplicant(application) && !settled?.(application)) await journey.show(0);
      const { steps } = journey;
      // Opens the first step that isn't done. If there is only one step, it opens even if it's done.
      [journey.current = null] = steps.length === 1 ? steps : steps.filter((step) => !isFilledIn(step));
      return journey;
    }),
    /**
     * Saves a step and opens the next one that isn't done, or else an earlier one. Steps that depend on the saved one are updated first.
     */
    async finish(step: OpenStep) {
      await step.save();
      const journey = this.details.value!;
      const next = journey.steps.indexOf(step) + 1;
      await journey.show(0);
      const { steps } = journey;
      journey.current = steps.slice(next).find((step) => !isFilledIn(step)) ?? steps.find((step) => !isPassed(step)) ?? null;
      if (completed) await tracked.renew(); // last, as the user can already continue with another step
    },
  });

/**
 * Creates a page that asks for what an application still needs after its submission, step by step. Only the primary applicant can fill it
 * in.
 */
export const followUp = (rules: FollowUp): Screen<TrackedKeys, Tracked> =>
  screen(
    (given: ComponentParams<TrackedKeys, Tracked>) => followed(rules, given),
    ({ details, finish }) => <Loaded reading={details}>{(journey) => <Details rules={rules} journey={journey} finish={finish} />}</Loaded>,
    { heading: nls.additionalInfo },
  );

/** Buttons that lead to the list of applications and back to this application. */
export const Return = () => {
  const dashboard = useDashboard();
  const leave = async () => {
    const question = dashboard.beforeBack?.();
    if (question && !(await askUser(nls.return, question))) return;
    await dashboard.returnTo("application-tracking-base");
  };
  return (
    <Group gap="sm">
      <Button variant="default" size="md" onClick={leave}>
        {nls.return}
      </Button>
      <Button variant="subtle" size="md" onClick={dashboard.hideDetails}>
        {nls.back}
      </Button>
    </Group>
  );
};

interface Props {
  rules: FollowUp;
  journey: Journey;
  finish: (step: OpenStep) => Promise<void>;
}

const Details = observer(({ rules, journey, finish }: Props) => {
  const { free, settled, last, ahead, completed } = rules;
  const { application, steps, current } = journey;
  const instead = settled?.(application);
  if (instead || coApplicant(application))
    return (
      <>
        {instead}
        <Return />
      </>
    );
  if (isFollowUpDone(rules, application))
    return (
      <>
        <p>{completed}</p>
        {steps.map((step) => (
          <section key={step.stage.id} aria-label={journey.headingOf(step)}>
            <h2>{journey.headingOf(step)}</h2>
            <StepRows step={step} />
          </section>
        ))}
        <Return />
      </>
    );
  const isReady = !current && steps.length > 0 && steps.every(isPassed);
  return (
    <>
      <p>{steps.length > 0 && steps.every(isFilledIn) ? nls.allThere : nls.fillAdditional}</p>
      {ahead && <p>{ahead}</p>}
      <StepAccordion
        free={free}
        current={current?.stage.id ?? ""}
        done={steps.filter(isFilledIn).map(({ stage }) => stage.id)}
        onChoose={(id) => {
          journey.current = steps.find(({ stage }) => stage.id === id) ?? null;
        }}
        steps={steps.map((step) => ({
          id: step.stage.id,
          label: journey.headingOf(step),
          content: () => <StepForm step={step} onSubmit={() => finish(step)} onCancel={null} />,
        }))}
      />
      {isReady && last ? (
        <FormPage submit={last.label} onSubmit={() => last.run(application)} onCancel={null} more={<Return />} />
      ) : (
        <Return />
      )}
    </>
  );
});
