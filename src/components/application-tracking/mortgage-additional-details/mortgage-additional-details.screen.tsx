import { Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { coApplicant } from "@/components/origination/application";
import type { Journey } from "@/components/origination/journey-model";
import type { OpenStep } from "@/components/origination/step";
import { StepForm } from "@/components/origination/step-form";
import { Component, useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { StepAccordion } from "@/framework/elements/api/forms/step-accordion";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { additionalDetails } from "./view-model";

/** What a home loan still needs once it was applied for: offer and account, which the applicant then confirms. */
export default screen(
  additionalDetails,
  ({ details, isConfirmed, finish, confirm }) => (
    <Loaded reading={details}>
      {(journey) => {
        const { application } = journey;
        if (isConfirmed || application.loanAccount?.confirmed || coApplicant(application))
          return <Settled journey={journey} isConfirmed={isConfirmed || !!application.loanAccount?.confirmed} />;
        return <Steps journey={journey} finish={finish} confirm={confirm} />;
      }}
    </Loaded>
  ),
  { heading: nls.additionalInfo, reads: "details" },
);

const Return = () => {
  const dashboard = useDashboard();
  return (
    <Button variant="default" size="md" onClick={dashboard.hideDetails}>
      {nls.return}
    </Button>
  );
};

const Settled = ({ journey: { application }, isConfirmed }: { journey: Journey; isConfirmed: boolean }) => (
  <>
    {isConfirmed && <p>{nls.confirmed}</p>}
    <Component
      name="account-summary"
      params={{ submissionId: application.submissionId, applicationId: application.applicants[0]!.applicantId }}
    />
    <Return />
  </>
);

interface StepsProps {
  journey: Journey;
  finish: (step: OpenStep) => Promise<void>;
  confirm: () => Promise<void>;
}

const Steps = observer(({ journey, finish, confirm }: StepsProps) => {
  const { steps, current } = journey;
  const isReady = !current && steps.every(({ passed }) => passed);
  return (
    <>
      <p>{nls.fillAdditional}</p>
      <StepAccordion
        current={current?.stage.id ?? ""}
        done={steps.filter(({ done }) => done).map(({ stage }) => stage.id)}
        onChoose={(id) => {
          journey.current = steps.find(({ stage }) => stage.id === id) ?? null;
        }}
        steps={steps.map((step) => ({
          id: step.stage.id,
          label: journey.headingOf(step),
          content: () => <StepForm step={step} onSubmit={() => finish(step)} onCancel={null} />,
        }))}
      />
      {isReady ? <FormPage submit={nls.confirmText} onSubmit={confirm} onCancel={null} more={<Return />} /> : <Return />}
    </>
  );
});
