import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { baseService } from "@/base-models/service-base";
import { bank, signIn } from "@/test/bank";
import { open } from "@/test/open";

const switchOf = (name: string) => screen.getByRole("switch", { name });

test("the watches of a system are withdrawn together, once", async () => {
  signIn("retail");
  await baseService.add({ url: "mobileClient/wearable", body: { os: "ANDROID" } });
  await open("wearable-device-unbinding");
  await waitFor(() => expect(switchOf("Android Devices")).toBeChecked());
  expect(switchOf("iOS Devices")).toBeDisabled();

  const address = "DELETE mobileClient/wearable/os/ANDROID";
  bank.fail(address);
  await userEvent.click(switchOf("Android Devices"));
  expect(await screen.findByRole("alert")).toBeVisible();
  expect(switchOf("Android Devices")).toBeEnabled();

  await userEvent.click(switchOf("Android Devices")); // on again, which sends nothing
  const release = bank.hold(address);
  await userEvent.click(switchOf("Android Devices"));
  await userEvent.click(switchOf("Android Devices")); // on again, which is too late
  release();
  await waitFor(() => expect(switchOf("Android Devices")).toBeDisabled());
  expect(switchOf("Android Devices")).not.toBeChecked();
  expect(bank.sent(address)).toHaveLength(2);
});
