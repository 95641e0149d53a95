import { MantineProvider } from "@mantine/core";
import { act, render } from "@testing-library/react";
import { observer } from "mobx-react-lite";
import { vi } from "vitest";
import { type Application, type HandOff, readApplication } from "@/components/origination/application";
import { createJourney } from "@/components/origination/journey-model";
import { type OpenStep, StepRows } from "@/components/origination/step";
import { StepForm } from "@/components/origination/step-form";
import { questions } from "@/framework/base-models/questions";
import { baseService } from "@/framework/base-models/service-base";
import { Dashboard } from "@/framework/component";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import Question from "@/framework/elements/core/dashboard/question";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { publicModel } from "@/framework/view-model/public-model";
import { signIn } from "./bank";

interface Settings {
  /** A customer. Without a name, a visitor applies. */
  as?: string;
  /** The product group that is applied for. */
  product?: string;
  /** What was entered before, such as the requirements. */
  given?: Partial<Application>;
  /** Opens it for the second applicant. */
  second?: boolean;
  /** The part of the finances that it asks for, as its flow names it. */
  type?: string;
}

const Reviewed = observer(
  ({ step }: { step: OpenStep }) =>
    step.done && (
      <section aria-label="Review">
        <StepRows step={step} />
      </section>
    ),
);

const Questions = observer(() => questions[0] && <Question {...questions[0]} />);

/**
 * Opens one step of an application with all that it stands on: the session, the submission, its applicants. Once it was saved, `done` is called
 * and the review's rows stand below it; what it sent is found by `bank.sent`, below `submissions/${application.submissionId}`.
 */
export async function openStep(name: string, { as, product = "PGPL1", given, second, type }: Settings = {}) {
  signIn(as);
  publicModel.init();
  const dashboard = createDashboard(publicModel);
  await act(() => dashboard.begin());
  if (!as) await baseService.add({ url: "session" });
  const application = (await readApplication({ productCode: product } satisfies HandOff))!;
  Object.assign(application, given, second && { requirements: { ...given?.requirements, noOfCoApplicants: 1 } });
  const stage = { id: name, name: "", type };
  const journey = createJourney(application, [{ id: "form", name: "", stages: [stage] }], { coApp: [stage], stages: [] });
  await journey.show(0);
  const step = journey.steps[second ? 1 : 0]!;
  const done = vi.fn();
  const onSubmit = async () => {
    await step.save();
    done();
  };
  await act(async () => {
    render(
      <MantineProvider env="test">
        <Dashboard value={dashboard}>
          <MessageBox />
          <StepForm step={step} onSubmit={onSubmit} />
          <Questions />
          <Reviewed step={step} />
        </Dashboard>
      </MantineProvider>,
    );
  });
  return { application, step, done };
}
