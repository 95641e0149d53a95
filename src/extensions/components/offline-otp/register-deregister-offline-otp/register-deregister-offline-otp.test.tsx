import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { open, press } from "@/test/open";

test("a customer gets the code that activates the app, and can only give it back afterwards", async () => {
  const dashboard = await open("register-deregister-offline-otp");
  await press("Review");
  await press("Proceed");
  expect((await screen.findByText("Account Activation Code")).nextSibling).toHaveTextContent(/^\d{8}$/);
  await dashboard.loadComponent("register-deregister-offline-otp");
  expect(await screen.findByRole("radio", { name: "De-Registration" })).toBeChecked();
});
