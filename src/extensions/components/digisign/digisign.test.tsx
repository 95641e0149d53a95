import { screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { bank } from "@/test/bank";
import { open, press } from "@/test/open";

it.each([
  [
    "digital-signature-enrol",
    "maker",
    "Submit",
    "POST cz/v1/digisign/enroll",
    expect.objectContaining({ serialNumber: expect.any(String) }),
  ],
  ["digital-signature-deenrol", "director", "De-Enroll", "PATCH cz/v1/digisign/deEnroll", { idUser: "director" }],
])("asks once for %s", async (component, as, button, address, body) => {
  const dashboard = await open(component, { as });
  await press(button);
  await screen.findByText("Sandbox Certifying Authority");
  await press("Proceed");
  await screen.findByText(/Request is Succefully Initiated/);
  expect(bank.sent(address)).toEqual([body]);

  dashboard.loadNamed(component);
  await screen.findByText("Request already Initiated");
  expect(screen.queryByRole("button", { name: button })).toBeNull();
});
