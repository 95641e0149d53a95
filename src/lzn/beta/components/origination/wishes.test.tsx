/*
 * Follows an application from its requirements to its submission, with a test bank that records
 * the requests. The first test fills in a step, while the other two open the review and check what
 * must happen before the application may be sent. They compare the number of requests to the
 * application's address, so a submission that comes too early shows up there.
 */
import { act, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { skipReadCache } from "@/base-models/service-base";
import { bank } from "@/test/bank";
import { choose, enter, pick, press, tick } from "@/test/open";
import { openReview, openStep } from "@/test/open-step";

Object.assign(document.documentElement.dataset, { market: "beta" });

test("for a joint account, applicants enter their relationship and whether they serve in the armed forces", async () => {
  const { application, step, done } = await openStep("requirements", { as: "texan", product: "PGSAV1", given: { state: "TX" } });
  await pick("Joint");
  expect(screen.getByText(/must have the co-applicant's consent/)).toBeVisible();
  await choose("Specify relationship with primary applicant", "Spouse");
  await pick("No", /existing user/);
  await enter("Promo Code", "SPRING");
  // The question about the armed forces is still open, so the first attempt must end with a
  // message.
  await press("Continue");
  expect(await screen.findByText("Please choose an option.")).toBeVisible();
  await pick(/^I am neither/);
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  expect(bank.sent(`POST submissions/${application.submissionId}/loanApplications`)).toMatchObject([
    { state: "TX", noOfCoApplicants: 1, coApplicantsRelation: ["SPOUSE"], promoCode: "SPRING" },
  ]);
  // The answer about service goes to the applicant's own address, separately from the requirements
  // of the submission.
  expect(bank.sent(`POST submissions/${application.submissionId}/applicants/${step.about.applicantId}/otherDetails`)).toMatchObject([
    { militaryDisclosureDTO: { protected: false } },
  ]);
});

test("an application can only be submitted with all consents of all applicants, and a consent can be withdrawn", async () => {
  const consents = ["ACCOUNTAGREEMENT", "ESIGNACTDISCLOSURE", "CONSUMERPRIVACYNOTICE"];
  const given = { state: "TX", settings: { consents, plain: true, ofApplicants: true } };
  const { address, application } = await openReview({ as: "texan", product: "PGSAV1", applicants: ["Grace", "Vikas"], given });
  // Each pair of applicant and document has its own box, whose name starts with the applicant's
  // and goes on to the title.
  const box = (name: string, title: string) => screen.getByRole("checkbox", { name: new RegExp(`^${name} .*the ${title} and accepts`) });
  await press("Read the Account Agreement");
  const ownerId = application.applicants[0]!.applicantId;
  await waitFor(() =>
    expect(bank.calls.map(({ address }) => address)).toContainEqual(expect.stringMatching(`^GET contents/.*ownerId=${ownerId}`)),
  );
  // Three documents and two applicants make six boxes.
  for (const title of ["Account Agreement", "E-Sign Act Disclosure", "Consumer Privacy Notice"])
    for (const name of ["Grace", "Vikas"]) await userEvent.click(box(name, title));
  const last = () => box("Vikas", "Consumer Privacy Notice");
  const submit = () => screen.getByRole("button", { name: "Submit Application" });
  // The second click on the same box withdraws that consent. With five of six left, the button
  // must be disabled until the box is ticked again.
  await userEvent.click(last());
  expect(submit()).toBeDisabled();
  await userEvent.click(last());
  expect(submit()).toBeEnabled();
  await press("Submit Application");
  await waitFor(() => expect(bank.sent(`PUT ${address}`)).toHaveLength(1));

  await press("Send Link");
  const { applicantId } = application.applicants[1]!;
  await waitFor(() => expect(bank.sent("POST registration/prospect/notification")).toMatchObject([{ applicantId }]));
  // The co-applicant is the second one to be added, so their request is at index 1.
  expect(bank.sent(`POST ${address}/applicants`)[1]).toMatchObject({ applicantRelationshipType: "CO_APPLICANT", applicantType: "IND" });
});

test("a card's terms can only be accepted after they were loaded", async () => {
  // No other consents are asked for, which leaves the card's terms as the one thing to accept.
  const given = { state: "TX", offer: { offerId: "OF401" }, settings: { consents: [], plain: true, ofApplicants: true } };
  const { address, journey } = await openReview({ as: "texan", product: "PGCC1", given });
  await act(() => journey.back());
  skipReadCache(); // otherwise, the response from a moment ago would be used
  // Has to be set before the review is opened again, as that is when the offer is requested.
  bank.fail("GET offers/OF401");
  await press("Continue");
  await press("Submit Application");
  expect(await screen.findByText("We couldn't load this.")).toBeVisible();
  expect(screen.queryByRole("checkbox", { name: /above terms/ })).toBeNull();
  // Submit was pressed, but nothing may be sent while the terms are missing.
  expect(bank.sent(`PUT ${address}`)).toEqual([]);
  await press("Try again");
  await tick(/above terms/);
  await press("Submit Application");
  await waitFor(() => expect(bank.sent(`PUT ${address}`)).toHaveLength(1));
});
