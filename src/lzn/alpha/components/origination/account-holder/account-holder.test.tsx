/*
 * Tests the step in which account holders choose what comes with an offer: a debit card with its
 * design, name and picture, and answers to the offer's questions. The offer decides what is asked:
 * OF102 brings cards and questions, OF101 nothing. Where applicants join or leave on the way, the
 * requirements step runs first, as it settles their number. The results are read from the screen,
 * from the step's own value and from what the bank receives.
 */
import { act, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import type { OfferedPreferences } from "@/components/origination/account-holder/offered-model";
import { removeApplicant } from "@/components/origination/application";
import { bank, tell } from "@/test/bank";
import { pick, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

Object.assign(document.documentElement.dataset, { market: "alpha" });

test("each of two holders chooses a card", async () => {
  const given = { offer: { offerId: "OF102" }, requirements: { noOfCoApplicants: 1 } };
  await openStep("account-holder", { as: "retail", product: "PGSAV1", given });
  // One co-applicant makes two holders, so the heading names the person. For a single holder it is
  // just "Debit Card", as in the next test.
  expect(await screen.findByRole("heading", { name: "Debit Card of Asha Verma" })).toBeVisible();
  expect(screen.getAllByRole("combobox", { name: "Card Type" })).toHaveLength(2);
});

test("an applicant who joins later, or who replaces another, also chooses a card", async () => {
  const given = { offer: { offerId: "OF102" } };
  const { application, journey } = await openStages(["requirements", "account-holder"], { as: "retail", product: "PGSAV1", given });
  const card = { productIdent: "DCF01", backGroundImg: "C54P4", embossName: "VERMA" };
  // A holder's card before anything is chosen.
  const none = { productIdent: "", embossName: "" };
  // Checks that the step isn't passed and holds the expected cards, then fills in a card for each
  // applicant and saves. It writes into the step's value directly, without using the form.
  const choose = async (expected: object[]) => {
    const [step] = journey.steps;
    const { card: own, second } = step!.entered.value as OfferedPreferences;
    expect([step!.passed, own, second]).toMatchObject([false, ...expected]);
    // The value has room for two cards. With one applicant, the slice leaves out the second, which
    // has to stay empty.
    for (const one of [own, second].slice(0, application.applicants.length)) Object.assign(one, card);
    await step!.save();
  };
  await press("Continue");
  await screen.findByRole("heading", { name: "Debit Card" });
  // The value changes outside of any user event, so act is needed for React to render it before
  // the next query.
  await act(() => choose([none, none]));
  // Entries about the first holder are kept when another one joins.
  const name = () => screen.getAllByRole("textbox", { name: "Name on the Card" })[0]!;
  // The card reads VERMA since the call above, so this makes it VERMA A.
  await userEvent.type(name(), " A");
  await userEvent.type(screen.getByRole("textbox", { name: /mainly/ }), "Holidays");
  await press("Back");
  await pick("Joint");
  await press("Continue");
  await screen.findByRole("heading", { name: "Debit Card of Asha Verma" });
  expect(screen.getByRole("textbox", { name: /mainly/ })).toHaveValue("Holidays");
  expect(name()).toHaveValue("VERMA A");
  // The first holder's card is as he left it and the new one is empty, so the step is open again.
  // Saving then sets both names to plain VERMA.
  await act(() => choose([{ ...card, embossName: "VERMA A" }, none]));
  await act(async () => {
    await removeApplicant(application);
    await journey.show(1);
  });
  // The card of the applicant who was removed isn't passed on: the second one is empty again, and
  // the step has to be completed once more.
  await act(() => choose([card, none]));
});

test("the answers to an offer's questions are sent, and a card can have the holder's own picture", async () => {
  const given = { offer: { offerId: "OF102" } };
  const { application, step, done } = await openStep("account-holder", { as: "retail", product: "PGSAV1", given });
  await pick("Yes", /cash abroad/);
  await pick("No", /salary/);
  await userEvent.type(screen.getByRole("textbox", { name: /mainly/ }), "Holidays");
  const choose = async (label: string, option: string) => {
    await userEvent.click(screen.getByRole("combobox", { name: label }));
    await userEvent.click(await screen.findByRole("option", { name: option }));
  };
  await choose("Card Type", "Visa");
  await choose("Card Design", "Forest");
  // This name has 31 characters and a curly apostrophe. The bank gets a straight one, and only the
  // first 21 characters, up to "OF", with no part of the next word.
  await userEvent.type(screen.getByRole("textbox", { name: "Name on the Card" }), "ANNE-MARIE O’BRIEN OF LAKE VIEW");
  await userEvent.upload(screen.getByLabelText(/Picture for the Card/), new File(["."], "dog.png", { type: "image/png" }));
  expect(await screen.findByRole("dialog", { name: "Picture for the Card" })).toHaveTextContent("Your picture has been uploaded.");
  await press("Ok");
  await press("Continue");
  await waitFor(() => expect(done).toHaveBeenCalled());

  const [sent] = bank.sent(`POST submissions/${application.submissionId}/applicants/${step.about.applicantId}/accountConfiguration`);
  // Questions with yes or no are answered by booleans, the open one by text. The picture is sent
  // as a reference to the uploaded document.
  expect(sent).toMatchObject({
    accountHolderPreferenceDTO: [
      {
        productIdent: "DCF01",
        backGroundImg: "C54P4",
        embossName: "ANNE-MARIE O'BRIEN OF",
        documentContentRefId: { value: expect.any(String) },
      },
    ],
    activityProfileRequestDTO: {
      activityProfileDetails: {
        activityProfileQuestionList: [
          { questionId: "AP1", answer: true },
          { questionId: "AP2", answer: false },
          { questionId: "AP3", answer: "Holidays" },
        ],
      },
    },
  });
  const review = within(screen.getByRole("region", { name: "Review" }));
  for (const text of ["Holidays", "Forest", "dog.png"]) expect(review.getByText(text)).toBeVisible();
});

test("answers that the bank stores as text are still shown as yes or no", async () => {
  const answers: Record<string, string> = { AP1: "true", AP2: "false" };
  // The reviver sees each value of the bank's answer at any depth, and replaces the answer where
  // the questionId is in the table. For null and plain values without that property, the key
  // becomes "undefined", which the table lacks, so they pass unchanged.
  tell("GET submissions/", (told) =>
    JSON.parse(JSON.stringify(told), (_, value) =>
      value?.questionId in answers ? { ...value, answer: answers[value.questionId] } : value,
    ),
  );
  await openStep("account-holder", { as: "retail", product: "PGSAV1", given: { offer: { offerId: "OF102" } } });
  for (const [question, answer] of [
    [/cash abroad/, "Yes"],
    [/salary/, "No"],
  ] as const) {
    const choices = within(await screen.findByRole("radiogroup", { name: question }));
    // The stored text must not appear as a further choice beside Yes and No.
    expect(choices.getAllByRole("radio")).toHaveLength(2);
    expect(choices.getByRole("radio", { name: answer })).toBeChecked();
  }
});

test("if an offer has no options, the step says so and counts as done", async () => {
  const { step } = await openStep("account-holder", { as: "retail", product: "PGSAV1", given: { offer: { offerId: "OF101" } } });
  // Nothing has been entered or pressed by now, so the step can't hold up an application.
  expect(step.done).toBe(true);
  expect(await screen.findAllByText(/no options to choose/)).not.toHaveLength(0);
});
