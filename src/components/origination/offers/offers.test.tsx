/*
 * Follows an applicant through requirements, offers and review, and checks that the screen, the
 * bank and `application.offer` agree about the choice. The loan amount is raised twice on the way,
 * so that the offers change and finally run out.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, enter, press } from "@/test/open";
import { openStages } from "@/test/open-step";

/**
 * Waits for a card in the given state. As a card is marked after its choice has been saved,
 * waiting for `pressed` also waits for the bank.
 */
const offer = (name: RegExp, pressed: boolean) => screen.findByRole("button", { name, pressed });

test("the offers depend on the requested loan, and the application gets the name of the chosen one", async () => {
  const { application, journey } = await openStages(["requirements", "offers", "review"]);
  await enter("Loan Amount", "250000");
  await choose("Years", /^1$/);
  await choose("Loan Purpose", "Travel");
  await choose("Repayment Frequency", "Monthly");
  await press("Continue");

  expect(await offer(/Fixed Rate Loan.*11\.25%/, false)).toBeVisible();
  expect(await offer(/Quick Loan.*10\.5%/, false)).toBeVisible();
  const goOn = () => screen.getByRole("button", { name: "Continue" });
  expect(goOn()).toBeDisabled();
  (await offer(/Quick Loan/, false)).click();
  await offer(/Quick Loan/, true);
  expect(goOn()).toBeEnabled();
  expect(journey.steps[0]!.touched).toBe(false); // the choice is already saved
  const place = `submissions/${application.submissionId}/products/1/selectedOffer`;
  expect(bank.sent(`POST ${place}`)).toEqual([{ offerId: "OF502" }]);
  expect(application.offer?.offerName).toBe("Quick Loan"); // shown in the heading
  (await offer(/Quick Loan/, true)).click(); // undoes the choice
  await offer(/Quick Loan/, false);
  expect(goOn()).toBeDisabled();
  // Undoing sends the offer's ID once more, so the count goes from 1 to 2.
  expect(bank.sent(`POST ${place}`)).toHaveLength(2);
  (await offer(/Quick Loan/, false)).click();
  await offer(/Quick Loan/, true);
  await press("Continue");
  await waitFor(() => expect(journey.at).toBe(2));
  // Some banks only return the offer's ID.
  tell<{ offerDetails?: { offerId: string }[] }>(`GET ${place}`, ({ offerDetails = [] }) => ({
    offerDetails: offerDetails.map(({ offerId }) => ({ offerId })),
  }));
  await journey.show(1);
  // Reads the selection again, now from an answer that has just the ID. The name and the rate of
  // 10.5 must therefore come from the list of offers.
  await journey.steps[0]!.refresh();
  expect(application.offer).toMatchObject({ offerName: "Quick Loan", interestRate: 10.5 });
  (await offer(/Quick Loan/, true)).click();
  await offer(/Quick Loan/, false);
  // Undoing the choice also takes back the step's completion, even though it was passed before.
  expect(journey.steps[0]!.passed).toBe(false);
  (await offer(/Quick Loan/, false)).click();
  await offer(/Quick Loan/, true);
  await press("Continue");
  expect(await screen.findByText(/Interest Rate : 10.5%/)).toBeVisible();

  await press("Click here to edit requirements");
  await enter("Loan Amount", "500000");
  await press("Continue");
  expect(await offer(/Fixed Rate Loan/, false)).toBeVisible();
  expect(screen.queryByRole("button", { name: /Quick Loan/ })).toBeNull();
  // "Quick Loan" isn't offered for 500000, so the earlier choice must disappear from the
  // application as well, and not just from the cards.
  expect(application.offer).toBeNull();

  await journey.show(0);
  // No offer exists for this amount. The message may appear more than once, hence `getAllByText`.
  await enter("Loan Amount", "1500000");
  await press("Continue");
  await waitFor(() =>
    expect(screen.getAllByText("There are no eligible offers available for the input loan requirements")[0]).toBeVisible(),
  );
});
