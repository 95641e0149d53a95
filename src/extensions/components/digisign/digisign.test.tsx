/*
 * Runs the enrolment and removal screens against a test bank, from the first button to the
 * confirmation. It covers repeated requests and users without a certificate, and compares the
 * exact bodies sent.
 */
import { screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { bank, tell } from "@/test/bank";
import { open, press } from "@/test/open";

// Each row gives the screen, the user, the first button, the call expected, its body and the final
// heading.
it.each([
  [
    "digital-signature-enrol",
    "maker",
    "Submit",
    "POST cz/v1/digisign/enroll",
    { customer: expect.any(String), serialNumber: "4C1F09B27A" },
    "Digital Certificate Enrolment Confirmation",
  ],
  [
    "digital-signature-deenrol",
    "director",
    "De-Enroll",
    "PATCH cz/v1/digisign/deEnroll",
    { idUser: "director" },
    "Digital Certificate De-Enrolment Request",
  ],
])("%s sends the request, and reports if the bank already has one", async (component, as, button, address, body, confirmed) => {
  const dashboard = await open(component, { as });
  await press(button);
  await screen.findByText("Sandbox Certifying Authority");
  // Only the enrolment body has a serial number. It comes from the key.
  if ("serialNumber" in body) await screen.findByText(body.serialNumber);
  await press("Proceed");
  await screen.findByText(/Request is Successfully Initiated/);
  expect(bank.sent(address)).toEqual([body]);
  expect(dashboard.headerName).toBe(confirmed);

  // The same bank still holds the first request, so this second one is refused.
  dashboard.loadNamed(component);
  await press(button);
  await press("Proceed");
  await screen.findByText("Request already Initiated");
  // The repeated request was sent too: the refusal comes from the bank, not from the page.
  expect(bank.sent(address)).toHaveLength(2);
});

it("a user can enrol a key if the bank has no certificate of theirs yet", async () => {
  // The view model turns this failure into empty details, so the form still appears.
  bank.fail("GET cz/v1/digisign/digiSignDetails", 400, "There is no certificate.");
  await open("digital-signature-enrol", { as: "maker" });
  await press("Submit");
  expect(await screen.findByText("4C1F09B27A")).toBeVisible();
  await press("Proceed");
  expect(await screen.findByText(/Request is Successfully Initiated/)).toBeVisible();
});

it("a certificate can only be removed if there is one", async () => {
  // An answer without idUser counts as no certificate.
  tell("GET digisign/digiSignDetails", () => ({}));
  await open("digital-signature-deenrol", { as: "maker" });
  expect(await screen.findByText("You have no digital certificate with the bank.")).toBeVisible();
  expect(screen.queryByRole("button", { name: "De-Enroll" })).toBeNull();
});

// Here the certificate details exist, so the form is offered, and the refusal follows the
// confirmation.
it("the bank only says that no certificate is enrolled once the user asks to remove it", async () => {
  await open("digital-signature-deenrol", { as: "maker" });
  await press("De-Enroll");
  await press("Proceed");
  expect(await screen.findByText("You have no enrolled certificate.")).toBeVisible();
});
