/*
 * Opens applications from the tracker's list and checks their sections, their cancellation and the
 * text for missing documents. Each test starts from the list, since opening an entry there is what
 * passes the keys and the market's settings on to the application's screen.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { open, press } from "@/test/open";

test("without a market, the fees and documents of an application can be read, and there are no pending actions", async () => {
  await open("application-tracking-base");
  await press("Payday Loan");
  await screen.findByRole("heading", { name: "Payday Loan" });
  // The sections are still collapsed at this point, so looking for buttons that aren't expanded
  // finds their headings in the order of the page.
  const sections = screen.getAllByRole("button", { expanded: false }).map(({ textContent }) => textContent);
  expect(sections).toEqual(["Application Fees", "Documents"]);
  expect(screen.queryByText("Action Required")).toBeNull();
  await press("Application Fees");
  expect(await screen.findByText(/950\.00/)).toBeVisible(); // 1 % of 20,000, and a documentation fee of 750
});

test("the primary applicant can cancel an application that is waiting for a co-applicant", async () => {
  await open("application-tracking-base");
  await press("Used Car Loan");
  expect(await screen.findByText("Joint Applicant Pending")).toBeVisible();
  await press("Cancel Application");
  // Answers the question that the button asks first; the application is cancelled only after that.
  await press("Yes");
  expect(await screen.findByText("Your Used Car Loan application has been cancelled")).toBeVisible();
});

test("if an application has no documents, its section says so", async () => {
  await open("application-tracking-base");
  await press("2"); // the second page of the list
  await press("Fixed Deposits");
  await press("Documents");
  expect(await screen.findByText("No data to display.")).toBeVisible();
});
