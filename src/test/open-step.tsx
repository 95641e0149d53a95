import { MantineProvider } from "@mantine/core";
import { inr } from "@sandbox/data/amounts";
import { productGroups } from "@sandbox/products/data/product-catalogue";
import { act, render } from "@testing-library/react";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { vi } from "vitest";
import { saveHandoff } from "@/base-models/page";
import { questions } from "@/base-models/questions";
import { baseService } from "@/base-models/service-base";
import { type Application, type HandOff, readApplication } from "@/components/origination/application";
import { readOffer } from "@/components/origination/chosen-offer";
import { saveEmployments } from "@/components/origination/employments";
import type { Stage } from "@/components/origination/flows";
import { Stages } from "@/components/origination/journey";
import { createJourney } from "@/components/origination/journey-model";
import { type OpenStep, StepRows } from "@/components/origination/step";
import { StepForm } from "@/components/origination/step-form";
import { Dashboard } from "@/framework/component";
import { createDashboard, type DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import Question from "@/framework/elements/core/dashboard/question";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { publicModel } from "@/framework/view-model/public-model";
import type { ProductClass } from "@/records/products";
import { signIn } from "./bank";

interface Settings {
  /** The customer who applies. Without a name, it's a visitor. */
  as?: string;
  /** The product group that is applied for. */
  product?: string;
  /** The entries of earlier steps, such as the requirements. */
  given?: Partial<Application>;
  /** Opens the step for the second applicant. */
  second?: boolean;
  /** The part of the finances that the step asks for, as its flow names it. */
  type?: string;
  /** The type of employment that its applicant has stated. */
  employed?: string;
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

/** Signs in and starts an application for a product, with what was entered before. */
async function choose({ as, product = "PGPL1", given }: Settings) {
  signIn(as);
  saveHandoff(); // otherwise, an application that another test has left open would be ended first
  publicModel.init();
  const dashboard = createDashboard(publicModel);
  await act(() => dashboard.begin());
  if (!as) await baseService.add({ url: "session" });
  const { id, description, allowedProductClassName, productTypeConstants } = productGroups.find((group) => group.id === product)!;
  const handOff: HandOff = {
    productCode: id,
    productDescription: description,
    productClassName: allowedProductClassName as ProductClass,
    productType: productTypeConstants,
  };
  const application = (await readApplication(handOff))!;
  Object.assign(application, given);
  await readOffer(application);
  return { dashboard, application };
}

const show = (dashboard: DashboardModel, children: ReactNode) =>
  act(async () => {
    render(
      <MantineProvider env="test">
        <Dashboard value={dashboard}>
          <MessageBox />
          {children}
          <Questions />
        </Dashboard>
      </MantineProvider>,
    );
  });

/**
 * Opens one step of an application with everything that it needs: the session, the submission and its applicants. When the step has been
 * saved, `done` is called and the rows of the review appear below it. `bank.sent` returns what it has sent, below
 * `submissions/${application.submissionId}`.
 */
export async function openStep(name: string, { second, type, employed, ...settings }: Settings = {}) {
  const { dashboard, application } = await choose(settings);
  if (second) application.requirements = { ...application.requirements, noOfCoApplicants: 1 };
  const stage = { id: name, name: "", type };
  const journey = createJourney(application, [{ id: "form", name: "", stages: [stage] }], { coApp: [stage], stages: [] });
  await journey.show(0);
  if (employed) {
    const { submissionId, applicant } = journey.steps[second ? 1 : 0]!.about;
    await saveEmployments({ submissionId, applicantId: applicant.applicantId }, [
      { type: employed, primary: true, profileStatus: "CURRENT" },
    ]);
    applicant.employments = undefined;
    await journey.show(0);
  }
  const step = journey.steps[second ? 1 : 0]!;
  const done = vi.fn();
  const onSubmit = async () => {
    await step.save();
    done();
  };
  await show(
    dashboard,
    <>
      <StepForm step={step} onSubmit={onSubmit} />
      <Reviewed step={step} />
    </>,
  );
  return { application, journey, step, done };
}

/** Opens several steps as consecutive stages, for steps that depend on each other's entries. Each applicant fills in those of `each`. */
export async function openStages(
  names: readonly (string | Stage)[],
  { each = [], ...settings }: Settings & { each?: readonly Stage[] } = {},
) {
  const { dashboard, application } = await choose(settings);
  const stages = names.map((stage) => (typeof stage === "string" ? { id: stage, name: stage } : stage));
  const journey = createJourney(application, stages, { coApp: [...each], stages: stages.map(({ id }) => id) });
  await journey.show(0);
  await show(dashboard, <Stages journey={journey} />);
  return { application, journey };
}

/**
 * Opens an application at its review, after a form with one step. The bank already has the data that it requires. `applicants` are first
 * names.
 */
export async function openReview({ applicants = ["Vikas"], ...settings }: Settings & { applicants?: readonly string[] } = {}) {
  const { dashboard, application } = await choose(settings);
  application.requirements = { requestedAmount: inr(50_000), noOfCoApplicants: applicants.length - 1 };
  const steps = [{ id: "account-holder", name: "featuresAndSpecifications" }];
  const stages = [
    { id: "form", name: "", stages: steps },
    { id: "review", name: "review" },
    { id: "submission-confirmation", name: "submissionConfirmation" },
  ];
  const journey = createJourney(application, stages, { coApp: [], stages: ["review", "submission-confirmation"] });
  await journey.show(0);
  await journey.steps[0]!.save();
  const { submissionId, requirements } = application;
  await baseService.add({ url: "submissions/{submissionId}/loanApplications", body: requirements }, { submissionId });
  for (const [at, applicant] of application.applicants.entries()) {
    const [firstName, email] = [applicants[at]!, `${applicants[at]!.toLowerCase()}@example.com`];
    Object.assign(applicant, { firstName, email });
    const url = `submissions/${submissionId}/applicants/${applicant.applicantId}`;
    await baseService.update({ url, body: { personalInfo: { firstName, lastName: "Rao", email } } });
    const postalAddress = { country: "IN", city: "Pune", line1: "3 Hill Road" };
    const body = { applicantAddressDTOs: [{ type: "RES", postalAddress }] };
    await baseService.add({ url: `${url}/addresses`, body });
  }
  await journey.show(1);
  await show(dashboard, <Stages journey={journey} />);
  return { application, journey, address: `submissions/${submissionId}` };
}
